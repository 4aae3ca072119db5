#pragma once
// Requests of the farm slots.
#include "game/net/net_service.h"

class NetStack : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetStack>(); }

  void addStack(int openType, int position, const Reply& done, const Refused& refused = {}) {
    request("stackService/stackOpen", {{"openType", openType}, {"position", position}}, done, refused, {"stack"});
  }
  // Sends [{itemId, stackId}]. `done` gets [{stackId, monster}].
  void pushEgg(const Value& pushs, const Reply& done, const Refused& refused = {}) {
    request("stackService/stackAddMonster", {{"eggs", pushs}}, done, refused, {"monsters"});
  }
  // Sends [{roomId, monsterId: [ids]}].
  void moveMonster(const Value& datas, const Callback<>& done, const Refused& refused = {}) {
    request("stackService/stackTransferMonster", {{"datas", datas}}, done, refused);
  }
  // `done` gets new stages, final growth values, and the experience that the keeper gains for them.
  void checkGrowth(const Callback<const Value&, const Value&, int>& done, const Refused& refused = {}) {
    request("stackService/stackCheckProcess", {}, done, refused, {"datas", "stackMonsterInfos", "allExp"},
            {.once = true});
  }
  // `done` gets the new start time of the growth. The server sends this time in seconds, but all others in
  // milliseconds.
  void speedMonsters(int64_t monsterId, int num, const Callback<int64_t>& done, const Refused& refused = {}) {
    if (!countIn(num, 1, 1000)) return;
    request("stackService/stackSpeedUp", {{"monsterId", monsterId}, {"num", num}}, done, refused, {"startTime"});
  }
  void addQuality(int stackId, const std::string& addPara, const Reply& done, const Refused& refused = {}) {
    request("stackService/stackGrowthNumber", {{"stackId", stackId}, {"name", addPara + "Num"}}, done, refused,
            {REPLY});
  }
};
