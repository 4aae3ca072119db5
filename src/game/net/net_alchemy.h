#pragma once
// Requests of the forging stations. The server spells the id of a station differently in each request.
#include "game/net/net_service.h"

class NetAlchemy : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetAlchemy>(); }

  void addAlchemyStack(const Reply& done, const Refused& refused = {}) {
    request("alchemyStackService/alchemyOpen", {}, done, refused, {"alchemyStack"});
  }
  // Sends [{itemId, num}]. `done` gets the time at which the forging ends, in seconds, and the price.
  void startAlchemy(int alchemyStackId, const Value& materialDic, const Callback<double, int>& done,
                    const Refused& refused = {}) {
    for (auto& material : materialDic.list())
      if (!countIn(material["num"].whole(), 1, 4)) return;
    request("alchemyStackService/alchemyStart", {{"alChemyStackId", alchemyStackId}, {"materialDic", materialDic}},
            done, refused, {seconds("endTime"), "cost"});
  }
  void speedAlchemy(int alchemyStackId, int num, int64_t itemId, const Callback<double>& done,
                    const Refused& refused = {}) {
    if (!countIn(num, 1, 100)) return;
    request("alchemyStackService/alchemySpeed", {{"stackId", alchemyStackId}, {"num", num}, {"itemId", itemId}}, done,
            refused, {seconds("endTime")});
  }
  void finishAlchemy(int alchemyStackId, const Reply& done, const Refused& refused = {}) {
    request("alchemyStackService/alchemyComplete", {{"alchemyStackId", alchemyStackId}}, done, refused, {"item"});
  }
};
