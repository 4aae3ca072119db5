#pragma once
// Requests around a battle: its start, and the outcome of one that was fought on a stage.
#include "game/net/net_service.h"

class NetBattle : public NetService {
 public:
  static Ref<NetBattle> getIns();

  // Of type "stage" with a stage's id and level, or "task" with a quest's type id.
  void startBattle(const std::string& battleType, const std::string& id, const std::string& level,
                   const Callback<>& done, const Refused& refused = {});
  void battleResult(const std::string& stageId, bool win);  // for the statistics; nobody waits for it
};
