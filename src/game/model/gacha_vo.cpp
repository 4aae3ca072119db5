#include "game/model/gacha_vo.h"

#include "game/tables/table.h"

const Value& GachaVo::table() const { return Table::gacha_machine[id]; }
std::string GachaVo::name() const { return table()["name"].text(); }
std::string GachaVo::des() const { return table()["des"].text(); }
int GachaVo::type() const { return table()["type"].whole(); }
int GachaVo::money() const { return table()["money"].whole(); }
int GachaVo::ke() const { return table()["ke"].whole(); }
int GachaVo::getMoney() const { return table()["getMoney"].whole(); }
int GachaVo::item() const { return table()["item"].whole(-1); }
int GachaVo::max() const { return table()["max"].whole(10); }
std::string GachaVo::replace() const { return table()["replace"].text(); }
const Value& GachaVo::eggs() const { return table()["eggs"]; }
const Value& GachaVo::chance() const {
  auto& other = table()["chanceTarget"];
  return other.none() ? table()["chance"] : Table::gacha_machine[other]["chance"];
}
std::string GachaVo::img() const { return table()["img"].text(); }
std::string GachaVo::img_bg() const { return table()["img_bg"].text(); }
int GachaVo::freegift() const { return table()["freegift"].whole(); }
bool GachaVo::hideImg() const { return table()["hideImg"].flag(); }
bool GachaVo::hideText() const { return table()["hideText"].flag(); }
std::string GachaVo::getImgSrc() const { return "data/img/gacha/" + img() + ".png"; }
std::string GachaVo::getImgBgSrc() const { return "data/img/gacha/" + img_bg() + ".png"; }
