/*
 * Both lookups go through getCity(), which asks the town table first, so curCity() is null while
 * the keeper's curCityId has no row there.
 */
#include "game/centers/session/city_center.h"

#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/tables/home_rows.h"
#include "game/tables/table.h"

Ref<CityCenter> CityCenter::getIns() { return getInstanceOrCreate<CityCenter>(); }

Ref<CityVo> CityCenter::getCity(int id) const { return Table::city_info.has(id) ? make<CityVo>(id) : nullptr; }
Ref<CityVo> CityCenter::curCity() const { return getCity(Master->curCityId); }
// A town that is already unlocked stays as it is, and `cid` isn't checked against the table.
void CityCenter::unlockCity(int cid) { Master->history->unlockCity.insert(cid); }
