#pragma once
// Notices of battles.
#include "game/net/net_requests.h"

class NetBattle : public NetService<NetBattle> {
 public:
  static constexpr const char *BATTLE_START = "battleService/battleStart",
                              *BATTLE_RECORD = "battleService/recordBattleResult";

  // Of a stage ("stage"), or of a step of a quest ("task"), which has no level.
  void startBattle(const std::string& battleType, const Value& id, const std::string& level,
                   const Callback<>& onComplete, const OnFail& onFail = {}) {
    post(BATTLE_START,
         battleType == "task" ? Body{{"battleType", battleType}, {"taskTypeId", id}}
                              : Body{{"battleType", battleType}, {"stageTypeId", id}, {"stageLevel", level}},
         give(onComplete), onFail);
  }
  // Nobody reads the reply. The second character of a stage's id is its city.
  void battleResult(const std::string& stageId, bool win) {
    post(BATTLE_RECORD,
         {{"stageId", stageId}, {"cityId", stageId.size() > 1 ? stageId.substr(1, 1) : ""}, {"result", int(win)}}, {},
         {}, {.waiting = false});
  }
};
