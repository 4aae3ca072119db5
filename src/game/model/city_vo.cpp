#include "game/model/city_vo.h"

#include "framework/maths/random.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/tables/table.h"

const Value& CityVo::table() const { return Table::city_info[cid]; }
std::string CityVo::name() const { return table()["name"].text(); }
std::string CityVo::des() const { return table()["des"].text(); }
std::string CityVo::wildDes() const { return table()["wild"].text(); }
std::string CityVo::barDes() const { return table()["bar"].text(); }
std::string CityVo::marketDes() const { return table()["market"].text(); }
std::string CityVo::alchemyDes() const { return table()["alchemy"].text(); }
std::string CityVo::xiehuiDes() const { return table()["xiehui"].text(); }
int CityVo::country() const { return table()["country"].whole(); }
bool CityVo::stageOpens(const char* key) const {
  auto stage = table()[key].text();
  return stage.empty() || Master->history->isStagePass(stage);
}
bool CityVo::openHardModeOpen() const { return stageOpens("openHardModeStage"); }
bool CityVo::openExtraModeOpen() const { return stageOpens("openExtraModeStage"); }
bool CityVo::hasMine() const { return !Table::mine_info["cityMine"][cid].none(); }
std::string CityVo::imgSrc() const { return "data/img/bg/bg_city_" + std::to_string(cid) + ".jpg"; }
std::string CityVo::imgTitle() const { return "data/img/city/title_city" + std::to_string(cid) + ".png"; }
std::string CityVo::marketOpenSnd() const { return table()["marketOpenSnd"].text("marketOpen"); }
std::string CityVo::marketBuyStory() const {
  return table()["marketBuyStory"].text("sys_market_" + std::to_string(Random::integer(1, 2)));
}
std::string CityVo::cityShadowImg() const { return table()["cityShadowImg"].text(); }
int CityVo::cityShadowImgFloatX() const { return table()["cityShadowImgFloatX"].whole(); }
int CityVo::cityShadowImgFloatY() const { return table()["cityShadowImgFloatY"].whole(); }
std::string CityVo::xiehuiImg() const { return table()["xiehuiImg"].text(); }
int CityVo::xiehuiImgFloatX() const { return table()["xiehuiImgFloatX"].whole(); }
int CityVo::xiehuiImgFloatY() const { return table()["xiehuiImgFloatY"].whole(); }
std::string CityVo::xiehuiBgImg() const { return table()["xiehuiBgImg"].text("data/img/bg/bg_3.jpg"); }

bool CityVo::checkUnlock(int city) {
  return !Table::city_info[city]["hide"].flag() && Master->history->unlockCity.contains(city);
}
