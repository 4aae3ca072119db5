#pragma once
// Requests of the farm slots.
#include "game/net/net_service.h"

class NetStack : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetStack>(); }

  void addStack(int openType, int position, const Callback<const Value&>& done, const Refused& refused = {});
  // [{itemId, stackId}] → [{stackId, monster}]
  void pushEgg(const Value& pushs, const Callback<const Value&>& done, const Refused& refused = {});
  // [{roomId, monsterId: [ids]}]
  void moveMonster(const Value& datas, const Callback<>& done, const Refused& refused = {});
  // New stages, final growth values, and the keeper's experience for them.
  void checkGrowth(const Callback<const Value&, const Value&, int>& done, const Refused& refused = {});
  // The new start of its growth: the one time that the server sends in seconds.
  void speedMonsters(int64_t monsterId, int num, const Callback<int64_t>& done, const Refused& refused = {});
  void addQuality(int stackId, const std::string& addPara, const Callback<const Value&>& done,
                  const Refused& refused = {});
};
