/*
 * Takes a battle from the closing cover to the return. go() stores the plan and closes the cover,
 * build() starts the battle behind it, and reveal() lifts the cover after blackTime. Later
 * report() passes the result to the plan, and over() ends the course.
 */
#include "screens/shared/places/battle_flow.h"

#include "battle/screen/battle_panel.h"
#include "framework/drivers/caller.h"
#include "game/model/game_sound.h"
#include "ui/popups/blacker.h"
#include "ui/sound/sound_center.h"

void BattleFlow::go(Plan plan) {
  auto flow = getInstanceOrCreate<BattleFlow>();
  flow->plan_ = std::move(plan);
  Blacker::getIns()->show(on<&BattleFlow::build>(flow.get()));
}

void BattleFlow::build() {
  if (auto from = plan_.from.lock(); from && from->showing()) from->showOut();
  plan_.start(on<&BattleFlow::over>(this));
  auto screen = BattlePanel::getIns();
  if (plan_.won) screen->onWinCallBack = on<&BattleFlow::report>(this, true);
  if (plan_.lost) screen->onLoseCallBack = on<&BattleFlow::report>(this, false);
  Caller::delayCall(on<&BattleFlow::reveal>(this), plan_.blackTime);
}

void BattleFlow::reveal() { Blacker::getIns()->hide(on<&BattlePanel::battleStartReady>(BattlePanel::getIns().get())); }

void BattleFlow::report(bool won, const Ref<BattleData>& data) {
  auto screen = BattlePanel::getIns().get();
  Callback<> refused = on<&BattlePanel::abandon>(screen);
  if (won)
    plan_.won(*data, on<&BattlePanel::showWin>(screen), refused);
  else
    plan_.lost(*data, on<&BattlePanel::showLose>(screen), refused);
}

void BattleFlow::over(bool won) {
  // Takes the plan out before anything else is called. If reopen() or plan.over() starts another
  // battle through go(), the new plan in plan_ isn't cleared here.
  auto plan = std::exchange(plan_, {});
  if (plan.farmMusic) SoundCenter::getIns()->bgmPlay(GameSound::bgm_farm);
  if (auto from = plan.from.lock()) from->reopen();
  plan.over(won);
}
