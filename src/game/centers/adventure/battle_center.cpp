/*
 * Builds the battle for each kind of fight and hands it to the screen through one common path.
 * assemble does the shared work of joining the record with the keeper's team. The start methods
 * prepare the record, add what is special to their kind, such as the mode or the reward, and end
 * in show, which stops the background music before the screen opens.
 */
#include "game/centers/adventure/battle_center.h"

#include "framework/data/object_util.h"
#include "framework/maths/random.h"
#include "game/centers/adventure/pve_center.h"
#include "game/centers/farm/team_center.h"
#include "game/model/battle/battle_vo.h"
#include "game/model/boss_vo.h"
#include "game/model/pve_chara_data_vo.h"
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
  // A record without teams is accepted; the battle then only has the keeper's team.
  if (!battle->teams.empty()) {
    auto& enemy = battle->teams.front();
    // The old key is erased only if it still leads to this team, because another team may be filed
    // under the same one. If the first team was filed under 2, that entry goes and one under ENEMY
    // replaces it, while the team's own field changes to match.
    if (battle->getTeam(enemy->team) == enemy) battle->teamDic.erase(enemy->team);
    battle->teamDic[enemy->team = BattleTeamVo::ENEMY] = enemy;
  }
  auto own = TeamCenter::getIns()->getBattleTeamVo(teamName);
  // The keeper's team is emptied but still added, so the battle has a team for the keeper even
  // without monsters.
  if (battle->hideTeamMon) own->mons.clear();
  battle->addTeam(own);
  return battle;
}

void BattleCenter::startBattle(const Ref<BattlePosition>& battlePosition, const Value& battleObj,
                               const Value& rewardObj, const Over& onComplete, const Over& onBattleOver) const {
  auto battle = assemble(battleObj);
  battle->reward = make<RewardVo>(rewardObj);
  show({battle, battlePosition, nullptr, onComplete, onBattleOver});
}

void BattleCenter::startPveBattle(const PveAreaInfoVo& area, const PveCharaDataVo& enemyPveData, const Over& onComplete,
                                  const Over& onBattleOver) const {
  // The ends of the list come up half as often: of three fields, the middle one is chosen in half
  // of the battles and the others in a quarter each.
  auto field = Random::element(Table::pve_info.areaBattle[area.pveAreaType].list());
  auto mode = Value::object({{"battleMode", BattleModeType::PVE}});
  auto opponent = Value::object({{"teams", Value::List{PveCenter::getIns()->getPveBattleTeamVo(enemyPveData)}}});
  // The area type has two uses: it selects the list of fields above, and here it names the
  // keeper's team.
  auto battle = assemble(ObjectUtil::combineObject({mode, field, opponent}), area.pveAreaType);
  battle->initPve();
  show({battle, nullptr, nullptr, onComplete, onBattleOver});
}

void BattleCenter::startBossBattle(const Ref<BossVo>& bossvo, const Over& onComplete, const Over& onBattleOver) const {
  auto& forms = bossvo->table().battle;
  // getCurBattle() returns null if the boss is beaten and has no form for that state. The battle then uses the boss's
  // last form.
  auto& current = bossvo->getCurBattle();
  // The fallback needs at least one form in the table, as it takes the last index, which is 2 for
  // three forms.
  auto battle = assemble(current.none() ? forms.get(forms.size() - 1).battle : current);
  // Set after assemble, so it replaces any mode that came from the record.
  battle->battleMode = BattleModeType::BOSS;
  battle->reward = make<RewardVo>();
  show({battle, nullptr, bossvo, onComplete, onBattleOver});
}

Value BattleCenter::getBattleMonVoDataByNetUserMonData(const Value& mondata, int teamPos) const {
  return PveBattleDataVo::unitOf(mondata, teamPos);
}
