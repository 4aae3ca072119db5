#pragma once
// Requests that raise a monster's potential.
#include "game/net/net_service.h"

class NetPotential : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetPotential>(); }

  // `done` gets all four new values, named as in the monster's row. `traceInfo` is for the server's statistics.
  void addPotential(int64_t mid, int64_t itemId, const std::string& ability = "atk", const Reply& done = {},
                    const Value& traceInfo = {}, const Refused& refused = {}) {
    request("monsterService/monsterPotentialUpgrade",
            {{"traceInfo", traceInfo}, {"monId", mid}, {"itemId", itemId}, {"monsterAttr", ability}}, done, refused,
            {REPLY});
  }
  void potentialLevelUp(int64_t mid, const std::vector<int64_t>& itemIds, const Callback<int>& done,
                        const Refused& refused = {}) {
    request("monsterService/monsterPotentialLevelUpgrade", {{"monId", mid}, {"itemIds", listOf(itemIds)}}, done,
            refused, {"potentailLevel"});
  }
};
