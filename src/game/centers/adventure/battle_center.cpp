#include "game/centers/adventure/battle_center.h"

#include "framework/data/object_util.h"
#include "framework/maths/random.h"
#include "game/centers/adventure/pve_center.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/farm/team_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/model/battle/battle_vo.h"
#include "game/model/boss_vo.h"
#include "game/model/game_math.h"
#include "game/model/monster_vo.h"
#include "game/model/pve_info_vo.h"
#include "game/model/reward_vo.h"
#include "game/tables/table.h"
#include "ui/sound/sound_center.h"

static void show(const BattleStart& start) {
  SoundCenter::getIns()->bgmStop();
  showBattle(start);
}

Ref<BattleCenter> BattleCenter::getIns() { return getInstanceOrCreate<BattleCenter>(); }

Ref<BattleVo> BattleCenter::assemble(const Value& record, const std::string& teamName) {
  auto battle = make<BattleVo>();
  battle->buildByObject(record);
  if (!battle->teams.empty()) {
    auto& enemy = battle->teams.front();
    if (battle->getTeam(enemy->team) == enemy) battle->teamDic.erase(enemy->team);
    battle->teamDic[enemy->team = BattleTeamVo::ENEMY] = enemy;
  }
  auto own = TeamCenter::getIns()->getBattleTeamVo(teamName);
  if (battle->hideTeamMon) own->mons.clear();
  battle->addTeam(own);
  return battle;
}

void BattleCenter::startBattle(const Ref<BattlePosition>& battlePosition, const Value& battleObj,
                               const Value& rewardObj, const Over& onComplete, const Over& onBattleOver) const {
  auto battle = assemble(battleObj);
  battle->reward = make<RewardVo>();
  battle->reward->setByObject(rewardObj);
  show({battle, battlePosition, nullptr, onComplete, onBattleOver});
}

void BattleCenter::startPveBattle(const PveAreaInfoVo& area, const PveCharaDataVo& enemyPveData, const Over& onComplete,
                                  const Over& onBattleOver) const {
  auto field = Random::element(Table::pve_info["areaBattle"][area.pveAreaType].list());
  auto opponent = Value::object({{"teams", Value::List{PveCenter::getIns()->getPveBattleTeamVo(enemyPveData)}}});
  auto battle = assemble(ObjectUtil::combineObject({field, opponent}), area.pveAreaType);
  battle->battleMode = BattleModeType::PVE;
  battle->initPve();
  show({battle, nullptr, nullptr, onComplete, onBattleOver});
}

void BattleCenter::startBossBattle(const Ref<BossVo>& bossvo, const Over& onComplete, const Over& onBattleOver) const {
  auto battle = assemble(bossvo->getCurBattle());
  battle->battleMode = BattleModeType::BOSS;
  battle->reward = make<RewardVo>();
  show({battle, nullptr, bossvo, onComplete, onBattleOver});
}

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
