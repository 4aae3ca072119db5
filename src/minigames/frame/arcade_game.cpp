#include "minigames/frame/arcade_game.h"

#include "framework/device/mobi_event.h"
#include "framework/drivers/caller.h"
#include "minigames/frame/count_down_mov.h"
#include "minigames/frame/mini_game_tip_panel.h"
#include "minigames/frame/minigame_over_panel.h"
#include "runtime/input.h"
#include "runtime/random.h"
#include "runtime/stage.h"
#include "ui/popups/alert.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/lang.h"

ArcadeGame::ArcadeGame(Setup setup) : loop(make<InnerLoop>(uint64_t(uniform() * 0x1p53))), setup_(setup) {}

void ArcadeGame::gamestart() {
  SoundCenter::getIns()->bgmPlay(setup_.music);
  auto tip = make<MiniGameTipPanel>(setup_.type);
  tip->onComplete = on<&ArcadeGame::tipOver>(this);
  tip->popIn();
  Stage::getIns()->addEventListener(MobiEvent::MOUSE_DOWN(), on<&ArcadeGame::pointerDown>(this));
  Stage::getIns()->addEventListener(MobiEvent::MOUSE_UP(), on<&ArcadeGame::pointerUp>(this));
  loop->run();
  InnerLoop::Inside inside(loop);
  prepare();
}

void ArcadeGame::tipOver() {
  if (!setup_.countsDown) return play();
  InnerLoop::Inside inside(loop);
  addChild(cd_ = make<CountDownMov>(on<&ArcadeGame::play>(this)));
  cd_->start();
}

void ArcadeGame::play() {
  InnerLoop::Inside inside(loop);
  if (auto cd = std::exchange(cd_, nullptr)) cd->dispose();
  state_ = State::PLAYING;
  realStart();
}

// ---- touches ---------------------------------------------------------------------------------------------------

void ArcadeGame::pointerDown(PointerEvent& event) {
  if (!finger_ && takesTouches()) finger_ = event.touchId;
  press({event.stageX, event.stageY});
}

void ArcadeGame::pointerUp(PointerEvent& event) {
  if (finger_ != event.touchId) return;
  finger_.reset();
  release({event.stageX, event.stageY});
}

void ArcadeGame::press(Point onStage) {
  InnerLoop::Inside inside(loop);
  if (takesTouches()) touchDown(onStage);
}

void ArcadeGame::release(Point onStage) {
  InnerLoop::Inside inside(loop);
  if (takesTouches()) touchUp(onStage);
}

// ---- out of the loop -------------------------------------------------------------------------------------------

void ArcadeGame::sound(const std::string& name, double volume) {
  InnerLoop::Outside outside;
  SoundCenter::getIns()->play(name, volume);
}

void ArcadeGame::hitPause() {
  constexpr int BLINK = 60;  // ms
  InnerLoop::Outside outside;
  loop->speed = 0;
  Caller::delayCall(on<&ArcadeGame::hitPauseOver>(this), BLINK);
}

// ---- the end ---------------------------------------------------------------------------------------------------

void ArcadeGame::askToQuit(int restMs) {
  if (state_ != State::PLAYING) return;
  state_ = State::PAUSED;
  loop->speed = 0;
  Alert::yesno(lang("退出游戏"), lang("是否退出当前游戏？"), on<&ArcadeGame::finish>(this, restMs),
               on<&ArcadeGame::resume>(this));
}

void ArcadeGame::resume() {
  if (state_ != State::PAUSED) return;
  state_ = State::PLAYING;
  loop->speed = 1;
}

void ArcadeGame::finish(int restMs) {
  if (state_ >= State::ENDING) return;
  InnerLoop::Inside inside(loop);
  state_ = State::ENDING;
  loop->speed = 1;
  if (auto cd = std::exchange(cd_, nullptr)) cd->dispose();
  clock->end();
  playEnded();
  Caller::delayCall(on<&ArcadeGame::showOverHandler>(this), restMs);
}

void ArcadeGame::showOverHandler() {
  InnerLoop::Outside outside;
  state_ = State::OVER;
  auto result = make<MinigameOverPanel>();
  result->onComplete = on<&BaseMiniGame::gameover>(this);
  result->popIn();
  result->show(score, setup_.type);
}

void ArcadeGame::dispose() {
  state_ = State::OVER;
  loop->end();
  BaseMiniGame::dispose();
}
