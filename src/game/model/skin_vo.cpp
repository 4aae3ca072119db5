/*
 * Describes a costume from its table row, with replacements for the original look. Ids of 0 or
 * below get fixed texts, count as unlocked and share card image 0. The large image and its
 * adjustment go by showType(), which is then the monster type.
 */
#include "game/model/skin_vo.h"

#include <algorithm>

#include "game/model/equip_vo.h"
#include "game/model/history_vo.h"
#include "game/model/img_center.h"
#include "game/model/master.h"
#include "game/model/monster_vo.h"
#include "game/tables/monster_row.h"
#include "game/tables/table.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

// Negative ids use row 0 as well.
const SkinRow& SkinVo::row() const { return Table::skin_info.get(std::max(0, typeId)); }

std::string SkinVo::name() const { return typeId > 0 ? row().name : lang("初始形象"); }
std::string SkinVo::des() const { return typeId > 0 ? row().des : lang("魔物没有穿戴时装时的初始形象。"); }

bool SkinVo::unlock() const { return typeId <= 0 || Master->history->ownsSkin(typeId); }

std::string SkinVo::cardImg() const {
  return "data/img/monster/skincard/skincard_" + std::to_string(std::max(0, typeId)) + ".png";
}
std::string SkinVo::cgImg() const { return ImgCenter::getMonsterCGImg(showType()); }
const Value& SkinVo::cgImgFix() const { return Table::monster_info[showType()].imgFix["l"]; }

std::string SkinVo::getAbilityDes() const {
  // The bonuses go through a MonsterAdd so that costumes can share the effect texts of equipment.
  MonsterAdd bonuses;
  bonuses.update(ability());
  auto lines = EquipVo::getAbilityEffectDes(bonuses, {.atkStunTime = 2, .defStunTime = 2, .atkPoiType = 2});
  return lines.empty() ? lang("无") : Paster::join(listOf(lines), "<br/>");
}
