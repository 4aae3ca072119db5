#pragma once
// Requests for the start of a battle and for its result.
#include "game/net/net_service.h"

class NetBattle : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetBattle>(); }

  // battleType is "stage" with a stage's id and level, or "task" with the type id of a quest.
  void startBattle(const std::string& battleType, const std::string& id, const std::string& level,
                   const Callback<>& done, const Refused& refused = {}) {
    constexpr auto path = "battleService/battleStart";
    if (battleType == "stage")
      request(path, {{"battleType", battleType}, {"stageTypeId", id}, {"stageLevel", level}}, done, refused);
    else
      request(path, {{"battleType", battleType}, {"taskTypeId", id}}, done, refused);
  }
  // Reports a result for the server's statistics. Doesn't block touches, and the reply isn't read.
  void battleResult(const std::string& stageId, bool win) {
    auto cityId = stageId.empty() ? "" : stageId.substr(1, 1);
    notify("battleService/recordBattleResult", {{"stageId", stageId}, {"cityId", cityId}, {"result", win ? 1 : 0}},
           {.waiting = false});
  }
};
