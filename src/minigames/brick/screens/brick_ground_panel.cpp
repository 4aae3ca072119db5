/*
 * Runs one match and keeps its pause state and its clock in step with what lies on top of the
 * screen. created() builds the match from the chosen stage and hero, and init() connects the
 * events before it starts the loop and the game. On each frame runWhilePlayed() compares the top
 * panel with this one, then pauses or resumes the match. HIDE_OUT leads to showResult(), which
 * hands the result to the game over panel.
 */
#include "minigames/brick/screens/brick_ground_panel.h"

#include "framework/device/mobi_event.h"
#include "framework/maths/random.h"
#include "game/centers/session/time_center.h"
#include "game/model/game_sound.h"
#include "minigames/brick/brick_event.h"
#include "minigames/brick/brick_ground_center.h"
#include "minigames/brick/match/brick_ground.h"
#include "minigames/brick/match/brick_ground_ui.h"
#include "minigames/brick/screens/brick_game_over_panel.h"
#include "minigames/brick/screens/brick_gaming_menu_panel.h"
#include "runtime/core/random_source.h"
#include "runtime/display/stage.h"
#include "runtime/system/application.h"
#include "runtime/time/inner_loop.h"
#include "ui/popups/alert.h"
#include "ui/popups/pop_center.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/lang.h"

void BrickGroundPanel::created() {
  BrickScreen::created();
  buffMode = false;
  auto picked = BrickGroundCenter::getInstance();
  addChild(ground = make<BrickGround>(picked->selectStage, picked->p1, drawSeed()));
  // These buttons accept any touch, not only the first one, because the player is steering with a thumb.
  ground->ui->btn_back->addEventListener(MobiEvent::CLICK(), on<&BrickGroundPanel::backHandler>(this));
  ground->ui->btn_menu->addEventListener(MobiEvent::CLICK(), on<&BrickGroundPanel::menuHandler>(this));
}

void BrickGroundPanel::init() {
  BrickScreen::init();
  whileShown(BrickEvent::HIDE_OUT, on<&BrickGroundPanel::showResult>(this));
  whileShown(BrickEvent::LEVEL_BACK, on<&BrickGround::backGame>(ground.get()));
  // A restart replaces the whole screen with a new one, so the new match gets its own ground, seed
  // and clock.
  whileShown(BrickEvent::LEVEL_REPLAY, on(this, [this] { goTo(make<BrickGroundPanel>()); }));
  whileShown(Application::getIns(), Event::DEACTIVATE, on<&BrickGroundPanel::menuHandler>(this));
  whileShown(Stage::getIns(), Event::ENTER_FRAME, on<&BrickGroundPanel::runWhilePlayed>(this));
  SoundCenter::getIns()->bgmStop();
  SoundCenter::getIns()->bgmPlay(Random::direction() > 0 ? GameSound::bgm_brickBattle : GameSound::bgm_brickStart);
  ground->loop->run();
  // clock_ needs the current time before the first frame. With its initial 0, the first difference
  // would be the whole timestamp.
  clock_ = TimeCenter::timestamp();
  ground->startGame();
}

bool BrickGroundPanel::played() const { return PopCenter::getIns()->topPanel().get() == this; }

void BrickGroundPanel::runWhilePlayed() {
  // The clock moves on while the match is covered too, so that covered time is dropped and not
  // added later. With stamps of 100, 103 and 104 and a menu on top at 103, only the last second
  // counts.
  auto before = std::exchange(clock_, TimeCenter::timestamp());
  if (played()) seconds_ += clock_ - before;
  // "Played" and "paused" are opposites, so if they differ, the match is already in the right
  // state. A decided match is left alone.
  if (ground->decided() || played() != ground->paused()) return;
  played() ? ground->resume() : ground->gamePause();
}

void BrickGroundPanel::backHandler() {
  if (ground->decided() || !played()) return;
  Alert::yesno(lang("退出关卡"), lang("确定要退出游戏中的关卡？"), on<&BrickGround::backGame>(ground.get()),
               on<&BrickGround::gameRun>(ground.get()));
  // Pauses at once if the question is now on top, without waiting for the next frame.
  runWhilePlayed();
}

void BrickGroundPanel::menuHandler() {
  if (ground->decided() || !played()) return;
  BrickGamingMenuPanel::getInstance()->popIn();
  runWhilePlayed();
}

void BrickGroundPanel::showResult() {
  auto result = ground->result();
  // The match doesn't know how long it was on top, so the panel fills in the seconds before the
  // result is booked.
  result.seconds = int(seconds_);
  showOut();
  BrickGameOverPanel::getInstance()->show(result);
}
