#include "game/centers/adventure/battle_center.h"

#include "game/centers/farm/monster_center.h"
#include "game/centers/farm/team_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/model/game_math.h"
#include "game/model/monster_vo.h"
#include "game/tables/table.h"

Ref<BattleCenter> BattleCenter::getIns() { return getInstanceOrCreate<BattleCenter>(); }

Value BattleCenter::getBattleMonVoDataByNetUserMonData(const Value& mondata, int teamPos) const {
  std::vector<int> ornaments;
  for (int slot = 1; slot <= MonsterVo::EQUIP_SLOTS; ++slot)
    if (int type = mondata["equip" + std::to_string(slot) + "TypeId"].whole(); type > 0) ornaments.push_back(type);

  auto mon = make<MonsterVo>(mondata["typeId"].whole());
  mon->level = mondata["monLevel"].whole();
  mon->tplevel = mondata["monTpLevel"].whole();
  mon->buildSkill();
  mon->skin = mondata["skin"].whole();

  auto bag = BagCenter::getIns();
  int dex = mondata["dex"].whole();
  auto unit = Value::object({{"setOScale", 0},
                             {"nicname", mondata["nicName"]},
                             {"level", mon->level},
                             {"type", mon->skinShowType()},
                             {"mode", 2},
                             {"teamPos", TeamCenter::teamPos2battleTeamPos(teamPos)},
                             {"atk_dis", mon->atk_dis()},
                             {"spd_mov", mon->spd_move() + GameMath::addMovSpdByDex(dex)},
                             {"spd_atk", mon->spd_atk() + GameMath::addAtkSpdByDex(dex)},
                             {"autoValue", false},
                             {"ai", MonsterCenter::getAiByAiType(mondata["aiType"].whole())},
                             {"ai_search", MonsterCenter::getAiSearchByAiType(mondata["aiType"].whole())},
                             {"mid", mondata["monsterId"]},
                             {"skill_1", mon->skill_1},
                             {"skill_1_lv", mon->skill_1_lv()},
                             {"skill_2", mon->skill_2},
                             {"skill_2_lv", mon->skill_2_lv()},
                             {"ornaments", Value::List(ornaments.begin(), ornaments.end())},
                             {"apRecovery", true},
                             {"defStunType", bag->equipTypeByTypes("defStun", "defStunType", ornaments)},
                             {"atkStunType", bag->equipTypeByTypes("atkStun", "atkStunType", ornaments)}});
  for (auto& one : Abilities::EQUIP_PARAS) (*unit.sharedMap())[std::string(one.name)] = mondata[std::string(one.name)];
  return unit;
}
