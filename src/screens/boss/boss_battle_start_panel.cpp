#include "screens/boss/boss_battle_start_panel.h"

#include "game/centers/adventure/battle_center.h"
#include "game/centers/adventure/boss_center.h"
#include "game/model/battle/battle_data.h"
#include "game/model/boss_vo.h"
#include "ui/popups/trel_pop_panel.h"

static constexpr int BLACK_TIME = 100;  // ms before the black cover is lifted from the battle

void BossBattleStartPanel::startBattle(const Ref<BossVo>& boss, const Ref<TRELPopPanel>& from) {
  boss_ = boss;
  BossCenter::getIns()->startBoss(boss->bossId, on<&BossBattleStartPanel::started>(this, Weak<TRELPopPanel>(from)));
}

void BossBattleStartPanel::started(const Weak<TRELPopPanel>& from) {
  BattleFlow::go({.start = on<&BossBattleStartPanel::build>(this),
                  .from = from,
                  .won = on<&BossBattleStartPanel::battleWin>(this),
                  .blackTime = BLACK_TIME});
}

void BossBattleStartPanel::build(const BattleFlow::Over& over) { BattleCenter::getIns()->startBossBattle(boss_, over); }

void BossBattleStartPanel::battleWin(const BattleData& data, const BattleFlow::Accepted& accepted,
                                     const Callback<>& refused) {
  BossCenter::getIns()->endBoss(boss_->bossId, data.bossDamage, data.getObj(),
                                on(this, [accepted](const Ref<RewardResultVo>& won) { accepted(won, Value::List()); }),
                                refused);
}
