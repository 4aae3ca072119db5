/*
 * Answers for an egg from the row of the monster it contains, and creates that monster.
 */
#include "game/model/egg_vo.h"

#include "game/model/img_center.h"
#include "game/model/lib_vo.h"
#include "game/model/monster_vo.h"
#include "game/tables/monster_row.h"
#include "game/tables/table.h"
#include "ui/texts/lang.h"

int EggVo::timeTotal() const {
  auto& row = Table::monster_info[type];
  return row.time_1 + row.time_2;
}
int EggVo::star() const { return Table::monster_info[type].star; }
int EggVo::element() const { return Table::monster_info[type].element; }
// Hides which monster is inside until the library knows it; desName doesn't.
std::string EggVo::name() const { return unlock() ? desName() : lang("未知的蛋"); }
std::string EggVo::desName() const { return lang("{0}的蛋", Table::monster_info[type].name); }
std::string EggVo::imgsrc() const { return ImgCenter::getMonQImg(type, 0); }
// Key 0 matches the 0 that imgsrc passes for the picture.
const Value& EggVo::imgFix() const { return Table::monster_info[type].imgFix["0"]; }
bool EggVo::unlock() const { return LibTypeVo::isKnown(type); }

Ref<MonsterVo> EggVo::buildMonster() const {
  auto mon = make<MonsterVo>(type);
  mon->process = 0;
  mon->buildRandom();
  // Hands the egg's own time on to the monster.
  mon->timeGet = timeGet;
  return mon;
}
