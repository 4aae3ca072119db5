/*
 * Combines a town's row with Master's history to decide which modes and towns are open.
 */
#include "game/model/city_vo.h"

#include "framework/maths/random.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/tables/table.h"

const CityRow& CityVo::table() const { return Table::city_info[cid]; }
// A mode whose row names no stage is open from the start.
static bool opened(const std::string& stage) { return stage.empty() || Master->history->isStagePass(stage); }
bool CityVo::openHardModeOpen() const { return opened(table().openHardModeStage); }
bool CityVo::openExtraModeOpen() const { return opened(table().openExtraModeStage); }
bool CityVo::hasMine() const { return !Table::mine_info.cityMine[cid].none(); }
std::string CityVo::marketBuyStory() const {
  auto& own = table().marketBuyStory;
  // The shared story is drawn again on each call, so callers that need the same one twice must
  // keep it.
  return own.empty() ? "sys_market_" + std::to_string(Random::integer(1, 2)) : own;
}

bool CityVo::checkUnlock(int city) {
  // The row is tested before `hide` is read, because the city may be unknown. A hidden town stays
  // locked even if the history contains it.
  auto row = Table::city_info.find(city);
  return row && !row->hide && Master->history->unlockCity.contains(city);
}
