#include "game/centers/session/city_center.h"

#include "game/centers/session/game.h"
#include "game/model/history_vo.h"
#include "game/tables/home_rows.h"
#include "game/tables/table.h"

Ref<CityCenter> CityCenter::getIns() { return getInstanceOrCreate<CityCenter>(); }

Ref<CityVo> CityCenter::getCity(int id) {
  if (!Table::city_info.has(id)) return nullptr;
  auto& city = citys_[id];
  if (!city) city = make<CityVo>(id);
  return city;
}

Ref<CityVo> CityCenter::curCity() { return getCity(Master->curCityId); }
void CityCenter::unlockCity(int cid) { Master->history->unlockCity.insert(cid); }
