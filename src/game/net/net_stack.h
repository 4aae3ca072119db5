#pragma once
// The slots of the farm, in which eggs hatch and monsters grow.
#include "game/net/net_requests.h"

class NetStack : public NetService<NetStack> {
 public:
  static constexpr const char *ADD_STACK = "stackService/stackOpen", *PUSH_EGG = "stackService/stackAddMonster",
                              *MOVE_MONSTER = "stackService/stackTransferMonster",
                              *CHECK_GROWTH = "stackService/stackCheckProcess",
                              *SPEED_MONSTER = "stackService/stackSpeedUp",
                              *ADD_QUALITY = "stackService/stackGrowthNumber";

  // Paid with gold (1) or ke (2); the new slot comes back.
  void addStack(int openType, int position, const Callback<const Value&>& onComplete, const OnFail& onFail = {}) {
    post(ADD_STACK, {{"openType", openType}, {"position", position}}, give(onComplete, "stack"), onFail);
  }
  // One {itemId, stackId} for each egg; one {stackId, monster} comes back for each slot.
  void pushEgg(const Value::List& pushs, const Callback<const Value&>& onComplete, const OnFail& onFail = {}) {
    post(PUSH_EGG, {{"eggs", pushs}}, give(onComplete, "monsters"), onFail);
  }
  // One {roomId, monsterId: [ids]} for each room.
  void moveMonster(const Value::List& datas, const Callback<>& onComplete, const OnFail& onFail = {}) {
    post(MOVE_MONSTER, {{"datas", datas}}, give(onComplete), onFail);
  }
  // The server settles all that is due: datas, stackMonsterInfos, allExp.
  void checkGrowth(const Callback<const Value&, const Value&, int>& onComplete, const OnFail& onFail = {}) {
    post(CHECK_GROWTH, {}, give(onComplete, "datas", "stackMonsterInfos", "allExp"), onFail);
  }
  // When the monster began to hatch, by the new count; in seconds already.
  void speedMonsters(int64_t monsterId, int num, const Callback<double>& onComplete, const OnFail& onFail = {}) {
    if (allowed(num, 1, 1000))
      post(SPEED_MONSTER, {{"monsterId", monsterId}, {"num", num}}, give(onComplete, "startTime"), onFail);
  }
  // `addPara` is "atk", "def", "hp" or "dex".
  void addQuality(int64_t stackId, const std::string& addPara, const OnReply& onComplete, const OnFail& onFail = {}) {
    post(ADD_QUALITY, {{"stackId", stackId}, {"name", addPara + "Num"}}, give(onComplete), onFail);
  }
};
