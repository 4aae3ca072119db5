/*
 * Answers questions about an area from its table row and the keeper's history, and puts the
 * keeper's name into its texts.
 */
#include "screens/stages/area_vo.h"

#include "game/centers/session/game.h"
#include "game/model/history_vo.h"
#include "game/tables/table.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

static std::string withKeeper(const std::string& text) { return Paster::replaceFirst(text, "{name}", Master->name); }

const Value& AreaVo::table() const { return Table::area_info["areaInfo"][area]; }
std::string AreaVo::name() const { return withKeeper(lang(table()["name"].text())); }
std::string AreaVo::des() const { return withKeeper(lang(table()["des"].text())); }
bool AreaVo::isOpen() const { return Master->history->unlockStage.contains(openStage()); }

// Needs an explore entry and a passed stage, not just an unlocked one. An empty exploreOpenStage
// asks for no stage.
bool AreaVo::canExplore() const {
  auto stage = table()["exploreOpenStage"].text();
  return !table()["explore"].none() && (stage.empty() || Master->history->passStage.contains(stage));
}
