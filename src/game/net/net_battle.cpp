#include "game/net/net_battle.h"

Ref<NetBattle> NetBattle::getIns() { return getInstanceOrCreate<NetBattle>(); }

void NetBattle::startBattle(const std::string& battleType, const std::string& id, const std::string& level,
                            const Callback<>& done, const Refused& refused) {
  constexpr auto path = "battleService/battleStart";
  if (battleType == "stage")
    ask(path, {{"battleType", battleType}, {"stageTypeId", id}, {"stageLevel", level}}, done, refused);
  else
    ask(path, {{"battleType", battleType}, {"taskTypeId", id}}, done, refused);
}

void NetBattle::battleResult(const std::string& stageId, bool win) {
  auto cityId = stageId.empty() ? "" : stageId.substr(1, 1);
  tell("battleService/recordBattleResult", {{"stageId", stageId}, {"cityId", cityId}, {"result", win ? 1 : 0}},
       {.waiting = false});
}
