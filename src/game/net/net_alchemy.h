#pragma once
// Requests of the forging stations. The server spells a station's id differently in each.
#include "game/net/net_service.h"

class NetAlchemy : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetAlchemy>(); }

  void addAlchemyStack(const Callback<const Value&>& done, const Refused& refused = {});
  // [{itemId, num}] → the end in seconds, and the price.
  void startAlchemy(int alchemyStackId, const Value& materialDic, const Callback<double, int>& done,
                    const Refused& refused = {});
  void speedAlchemy(int alchemyStackId, int num, int64_t itemId, const Callback<double>& done,
                    const Refused& refused = {});
  void finishAlchemy(int alchemyStackId, const Callback<const Value&>& done, const Refused& refused = {});
};
