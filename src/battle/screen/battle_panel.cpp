// Setup of the battle screen, the start of the battle, and pauses.
#include "battle/screen/battle_panel.h"

#include "battle/field/battle_ground.h"
#include "battle/screen/battle_ground_ui.h"
#include "battle/screen/battle_pause_panel.h"
#include "battle/screen/battle_start_tip_ui.h"
#include "framework/device/mobi_event.h"
#include "framework/display/stage_driver.h"
#include "framework/drivers/activity_driver.h"
#include "framework/drivers/scope.h"
#include "framework/frames/ff.h"
#include "game/centers/session/guide_center.h"
#include "game/model/boss_vo.h"
#include "game/model/game_setting.h"
#include "game/model/game_sound.h"
#include "game/model/img_center.h"
#include "runtime/display/clip.h"
#include "runtime/time/tween.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/alert.h"
#include "ui/popups/pop_center.h"
#include "ui/popups/yes_no_panel.h"
#include "ui/sound/sound_center.h"

// Registers during static initialization, so that code which opens a battle needs the hook alone
// and not this class. The field and the bars are built before popIn(), and done() follows when the
// panel is open.
static const bool showBattleHooked = showBattle.shownBy([](const BattleStart& start, const Callback<>& done) {
  BattlePanel::getIns()->startBuild(start);
  BattlePanel::getIns()->popIn();
  done();
});

void BattlePanel::created() {
  TRELPopPanel::created();
  buffMode = false;
}

void BattlePanel::startBuild(const BattleStart& start) {
  start_ = start;
  // Holds back messages for the battle. battleOver() resumes them, or dispose() if the battle
  // didn't get that far.
  Alert::pauseMsg();
  battleData = make<BattleData>();
  battleData->battlePosition = start.battlePosition;
  // Notes the ids of units marked FROM_MASTER; other units on the player's side are left out.
  for (auto& unit : start.battle->getTeam(BattleTeamVo::PLAYER)->mons)
    if (unit->from == BattleMonVo::FROM_MASTER) battleData->battleMonIds.push_back(unit->mid);

  ground = make<BattleGround>();
  ground->init(start.battle);
  ground->loadMovies();
  addChild(ground);
  ui = make<BattleGroundUI>(ground);
  // The points display stays hidden unless there's a boss with HP left.
  if (start.boss && start.boss->currentHp > 0) ui->countBossPoints(start.boss->pointName());
  ui->btn_pause->onClick(on<&BattlePanel::btnPauseHandler>(this));
  addChild(ui);
  ImgCenter::addFsMask(*this, BattleGroundUI::AREA);
}

void BattlePanel::init() {
  dim(0);
  closeOnBack();
  // Checks each frame, because a dialog can be opened by code that knows nothing of this battle.
  whileShown(StageDriver::stage(), Event::ENTER_FRAME, on<&BattlePanel::checkDialogs>(this));
}

void BattlePanel::battleStartReady() {
  SoundCenter::getIns()->bgmPlay(start_.battle->battleBgm());
  startMov_ = FF::getMC("ui.BattleStartMov");
  startMov_->x = StageDriver::stageWidth() / 2.0;
  startMov_->y = StageDriver::stageHeight() / 2.0;
  startMov_->addEventListener("showTip", on<&BattlePanel::showTip>(this));
  startMov_->addEventListener(Event::COMPLETE, on<&BattlePanel::begin>(this));
  // Each sound path is captured by value, since the callbacks run long after the loop's variables
  // are gone.
  for (auto [signal, sound] : {std::pair{"clash", "hit_sword"}, std::pair{"call", "battle_start"}})
    startMov_->addEventListener(signal,
                                on(this, [path = GameSound::soundName(sound)] { SoundCenter::getIns()->play(path); }));
  startMov_->gotoAndPlay(2);  // frame 1 would stop the movie
  addChild(startMov_);

  StageDriver::stage()->addEventListener(MobiEvent::CLICK(), on<&BattlePanel::playOn>(this));
  ActivityDriver::getIns()->regist(on<&BattlePanel::setInBackground>(this, false),
                                   on<&BattlePanel::setInBackground>(this, true));
  secondsToStart_ = GameSetting::BattleStartCD;
  scope().eachSecond(on<&BattlePanel::countDown>(this));
  // Counts at once instead of after a second. With a setting of 10, the counter is already 9 when
  // the first second begins.
  countDown();
}

void BattlePanel::countDown() {
  // If the time runs out before the tip is there, playOn() does nothing and the counter goes on
  // below zero. The first tick after the tip appears then starts the fight.
  if (--secondsToStart_ <= 0) return playOn();
  if (tip_) tip_->text_countDown->text(std::to_string(secondsToStart_));
}

void BattlePanel::showTip() {
  tip_ = make<BattleStartTipUI>();
  tip_->showType(*start_.battle);
  // The counter may already be zero or less if the movie was slow to reach this point; the tip
  // then shows 1.
  tip_->text_countDown->text(std::to_string(std::max(secondsToStart_, 1)));
  addChild(tip_);
  tween(tip_, 0.4, {To::alpha(0)}, {.from = true});
}

void BattlePanel::playOn() {
  // Without a tip the movie hasn't reached its waiting point, or has already left it. So an early
  // tap has no effect, and a tap and the countdown can't both continue the movie.
  if (!tip_) return;
  std::exchange(tip_, nullptr)->dispose();
  StageDriver::stage()->removeEventListener(MobiEvent::CLICK(), on<&BattlePanel::playOn>(this));
  scope().stop(on<&BattlePanel::countDown>(this));
  startMov_->play();
}

void BattlePanel::begin() {
  removeChild(std::exchange(startMov_, nullptr));
  ground->battleStart(on<&BattlePanel::battleOver>(this));
  // The first-battle lesson takes precedence. The lesson "2" needs a rollmap battle and is skipped
  // once finished. In other cases the fight simply runs on.
  auto guide = GuideCenter::getIns();
  bool first = guide->checkCur(GMain::battleTeach);
  if (!first && (!start_.battle->rollmapMode() || guide->checkFin(GMain::battleTeach2))) return;
  ui->btn_pause->enabled(false);
  // The battle has already started, so it's held here until the lesson calls back with false.
  setPopupPause(true);
  showBattleGuide(first ? "" : "2", on<&BattlePanel::setPopupPause>(this, false));
}

void BattlePanel::btnPauseHandler() {
  // closeHandler() leads here too, so the button's state must be tested: a disabled button then
  // blocks the back action as well. The field can also refuse the pause.
  if (!ui->btn_pause->enabled() || !ground->battlePauseHandler()) return;
  setPopupPause(true);
  BattlePausePanel::getIns()->open(ground, on<&BattlePanel::setPopupPause>(this, false));
}

void BattlePanel::setPopupPause(bool on) {
  popupPause_ = on;
  updatePaused();
}

void BattlePanel::setInBackground(bool on) {
  inBackground_ = on;
  ui->dropTouch();  // cancels a dragged order, because the release of the touch may never arrive
  updatePaused();
}

void BattlePanel::checkDialogs() {
  bool open = bool(std::dynamic_pointer_cast<TRELYesNoPanel>(PopCenter::getIns()->topPanel()));
  // Goes on only when a dialog has just opened or closed. Otherwise the pause state would be set
  // again in every frame.
  if (std::exchange(dialogOpen_, open) == open) return;
  ui->dropTouch();
  updatePaused();
}

// The three reasons are independent, and the field resumes only when none is left. If the game
// returns from the background while the pause popup is open, `inBackground_` is false but
// `popupPause_` keeps the field paused.
void BattlePanel::updatePaused() { popupPause_ || inBackground_ || dialogOpen_ ? ground->pause() : ground->resume(); }

void BattlePanel::dispose() {
  // Must name the same two callbacks in the same order as regist(), or the driver would go on
  // calling a disposed panel.
  ActivityDriver::getIns()->remove(on<&BattlePanel::setInBackground>(this, false),
                                   on<&BattlePanel::setInBackground>(this, true));
  // Messages are paused during a battle. Resumes them if the panel closes before the battle's end, as at a logout.
  if (ground && !ground->stop) Alert::resumeMsg();
  TRELPopPanel::dispose();
}
