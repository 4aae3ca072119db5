#pragma once
// Raising a monster's potential, and the level of it.
#include "game/net/net_requests.h"

class NetPotential : public NetService<NetPotential> {
 public:
  static constexpr const char *ADD_POTENTIAL = "monsterService/monsterPotentialUpgrade",
                              *POTENTIAL_LEVELUP = "monsterService/monsterPotentialLevelUpgrade";

  // `ability` is "atk", "def", "hp" or "dex"; all four come back: pAtk, pDef, pHp, pDex. `traceInfo` is for the
  // server's records.
  void addPotential(int64_t mid, int64_t itemId, const std::string& ability,
                    const Callback<int, int, int, int>& onComplete, const Value& traceInfo = {},
                    const OnFail& onFail = {}) {
    post(ADD_POTENTIAL, {{"traceInfo", traceInfo}, {"monId", mid}, {"itemId", itemId}, {"monsterAttr", ability}},
         give(onComplete, "pAtk", "pDef", "pHp", "pDex"), onFail);
  }
  void potentialLevelUp(int64_t mid, const Ids& itemIds, const Callback<int>& onComplete, const OnFail& onFail = {}) {
    post(POTENTIAL_LEVELUP, {{"monId", mid}, {"itemIds", list(itemIds)}},
         give(onComplete, "potentailLevel"),  // the server's spelling
         onFail);
  }
};
