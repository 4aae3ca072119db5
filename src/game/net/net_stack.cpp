#include "game/net/net_stack.h"

void NetStack::addStack(int openType, int position, const Callback<const Value&>& done, const Refused& refused) {
  ask("stackService/stackOpen", {{"openType", openType}, {"position", position}}, done, refused, {"stack"});
}

void NetStack::pushEgg(const Value& pushs, const Callback<const Value&>& done, const Refused& refused) {
  ask("stackService/stackAddMonster", {{"eggs", pushs}}, done, refused, {"monsters"});
}

void NetStack::moveMonster(const Value& datas, const Callback<>& done, const Refused& refused) {
  ask("stackService/stackTransferMonster", {{"datas", datas}}, done, refused);
}

void NetStack::checkGrowth(const Callback<const Value&, const Value&, int>& done, const Refused& refused) {
  ask("stackService/stackCheckProcess", {}, done, refused, {"datas", "stackMonsterInfos", "allExp"});
}

void NetStack::speedMonsters(int64_t monsterId, int num, const Callback<int64_t>& done, const Refused& refused) {
  if (!countIn(num, 1, 1000)) return;
  ask("stackService/stackSpeedUp", {{"monsterId", monsterId}, {"num", num}}, done, refused, {"startTime"});
}

void NetStack::addQuality(int stackId, const std::string& addPara, const Callback<const Value&>& done,
                          const Refused& refused) {
  ask("stackService/stackGrowthNumber", {{"stackId", stackId}, {"name", addPara + "Num"}}, done, refused, {REPLY});
}
