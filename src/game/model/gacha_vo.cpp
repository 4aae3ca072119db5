#include "game/model/gacha_vo.h"

#include "game/tables/table.h"
#include "game/tables/trade_rows.h"

const GachaRow& GachaVo::table() const { return Table::gacha_machine[id]; }
std::string GachaVo::name() const { return table().name; }
std::string GachaVo::des() const { return table().des; }
int GachaVo::type() const { return table().type; }
int GachaVo::money() const { return table().money; }
int GachaVo::ke() const { return table().ke; }
int GachaVo::getMoney() const { return table().getMoney; }
int GachaVo::item() const { return table().item; }
int GachaVo::max() const { return table().max; }
std::string GachaVo::replace() const { return table().replace; }
const Value& GachaVo::eggs() const { return table().eggs; }
const Value& GachaVo::chance() const {
  auto& other = table().chanceTarget;
  return other.empty() ? table().chance : Table::gacha_machine[other].chance;
}
std::string GachaVo::img() const { return table().img; }
std::string GachaVo::img_bg() const { return table().img_bg; }
int GachaVo::freegift() const { return table().freegift; }
bool GachaVo::hideImg() const { return table().hideImg; }
bool GachaVo::hideText() const { return table().hideText; }
std::string GachaVo::getImgSrc() const { return "data/img/gacha/" + img() + ".png"; }
std::string GachaVo::getImgBgSrc() const { return "data/img/gacha/" + img_bg() + ".png"; }
