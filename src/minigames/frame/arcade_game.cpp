/*
 * Takes an arcade game from its tip panel through an optional countdown and play to the result
 * panel. gamestart() shows the tip, tipOver() starts the countdown or calls play() directly, and
 * finish() ends the play and shows the result after a rest. Game code runs inside the game's own
 * loop, so the entry points from outside enter it with a guard first. A frame listener holds that
 * loop while something covers the game, and touches reach the game only through press() and
 * release().
 */
#include "minigames/frame/arcade_game.h"

#include "framework/device/mobi_event.h"
#include "framework/device/mobi_tools.h"
#include "framework/drivers/caller.h"
#include "minigames/frame/count_down_mov.h"
#include "minigames/frame/mini_game_tip_panel.h"
#include "minigames/frame/minigame_over_panel.h"
#include "runtime/core/random_source.h"
#include "runtime/display/clip.h"
#include "runtime/display/input.h"
#include "runtime/display/stage.h"
#include "ui/popups/alert.h"
#include "ui/popups/pop_center.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/lang.h"

ArcadeGame::ArcadeGame(Setup setup) : loop(make<InnerLoop>(drawSeed())), setup_(setup) {}

void ArcadeGame::gamestart() {
  SoundCenter::getIns()->bgmPlay(setup_.music);
  auto tip = make<MiniGameTipPanel>(setup_.type);
  tip->onComplete = on<&ArcadeGame::tipOver>(this);
  tip->popIn();
  auto stage = Stage::getIns();
  stage->addEventListener(MobiEvent::MOUSE_DOWN(), on<&ArcadeGame::pointerDown>(this));
  stage->addEventListener(MobiEvent::MOUSE_MOVE(), on<&ArcadeGame::pointerMove>(this));
  stage->addEventListener(MobiEvent::MOUSE_UP(), on<&ArcadeGame::pointerUp>(this));
  stage->addEventListener(Event::ENTER_FRAME, on<&ArcadeGame::holdWhileCovered>(this));
  loop->run();
  // The guard lasts until the end of the method, so prepare() runs inside the loop.
  InnerLoop::EnterLoop inside(loop);
  prepare();
}

void ArcadeGame::tipOver() {
  if (!setup_.countsDown) return play();
  InnerLoop::EnterLoop inside(loop);
  addChild(cd_ = make<CountDownMov>(on<&ArcadeGame::play>(this)));
  cd_->start();
}

void ArcadeGame::play() {
  InnerLoop::EnterLoop inside(loop);
  // cd_ is emptied before the countdown is disposed of. Without a countdown it is null, and
  // nothing happens.
  if (auto cd = std::exchange(cd_, nullptr)) cd->dispose();
  state_ = State::PLAYING;
  realStart();
}

void ArcadeGame::holdWhileCovered() {
  // Only the countdown and the play are held. The tip panel covers the game too, but before either
  // of them has begun.
  bool held = (cd_ || state_ == State::PLAYING) && covered();
  // Goes on only when the state changes, so the clips are not collected again on each covered
  // frame.
  if (std::exchange(loop->paused, held) == held) return;
  for (auto& clip : std::exchange(stilled_, {})) clip->play();
  if (!held) return;
  eachBelow([&](auto& node) {  // pausing the loop doesn't stop vector clips, so each one is stopped here
    auto clip = std::dynamic_pointer_cast<Clip>(node);
    // Only clips that are playing are noted, so that clips which stood still before don't start
    // when the game goes on.
    if (clip && clip->isPlaying()) stilled_.push_back(clip);
  });
  for (auto& clip : stilled_) clip->stop();
}

// True if another panel lies over the game, or the program is in the background. Always false without a screen.
bool ArcadeGame::covered() const {
  return parent() && (PopCenter::getIns()->topPanel().get() != parent() || !MobiTools::getIns()->activity);
}

// ---- touches ---------------------------------------------------------------------------------------------------

void ArcadeGame::pointerDown(PointerEvent& event) { press({event.stageX, event.stageY}); }
// Moves only feed the speed, which release() hands to touchUp() together with the start and end
// points.
void ArcadeGame::pointerMove(PointerEvent& event) { speed_.move({event.stageX, event.stageY}); }
void ArcadeGame::pointerUp(PointerEvent& event) { release({event.stageX, event.stageY}); }

void ArcadeGame::press(Point onStage) {
  InnerLoop::EnterLoop inside(loop);
  if (covered() || !takesTouches()) return;
  pressedAt_ = onStage;
  speed_.press(onStage);
  touchDown(onStage);
}

void ArcadeGame::release(Point onStage) {
  InnerLoop::EnterLoop inside(loop);
  if (!pressedAt_ || !takesTouches()) return;
  // If a panel has come up since the press, the game is told that the touch was lost, so it
  // doesn't act on a release that was not meant for it.
  covered() ? touchLost() : touchUp({*pressedAt_, onStage, speed_.now()});
}

void ArcadeGame::sound(const std::string& name, double volume) { SoundCenter::getIns()->play(name, volume); }

// ---- the end ---------------------------------------------------------------------------------------------------

void ArcadeGame::askToQuit(int restMs) {
  // The question itself covers the game, so asking again while it is open does nothing.
  if (state_ == State::PLAYING && !covered())
    Alert::yesno(lang("退出游戏"), lang("是否退出当前游戏？"), on<&ArcadeGame::finish>(this, restMs));
}

void ArcadeGame::finish(int restMs) {
  // Both the game and the quit question can end the play, but only the first call counts. The
  // comparison relies on the order of the State values.
  if (state_ >= State::ENDING) return;
  InnerLoop::EnterLoop inside(loop);
  // Set before playEnded(), so a finish() called from there returns at once.
  state_ = State::ENDING;
  if (auto cd = std::exchange(cd_, nullptr)) cd->dispose();
  clock->end();
  playEnded();
  Caller::delayCall(on<&ArcadeGame::showOverHandler>(this), restMs);
}

void ArcadeGame::showOverHandler() {
  // The result panel is made outside the game's loop, which dispose() ends.
  InnerLoop::LeaveLoop outside;
  state_ = State::OVER;
  auto result = make<MinigameOverPanel>();
  result->onComplete = on<&BaseMiniGame::gameover>(this);
  result->popIn();
  result->show(score, setup_.type);
}

void ArcadeGame::dispose() {
  // With this state askToQuit() does nothing any more, as it needs PLAYING.
  state_ = State::OVER;
  loop->end();
  BaseMiniGame::dispose();
}
