#pragma once
// A game of one short round: rules, perhaps a count-down, play, a breath, the result. The round runs in a loop of its
// own, 60 steps a second with its own chance, whatever the screen draws. Everything that this class calls in a game is
// inside that loop, so games write plain tweens and effects; only sounds and popups go out, through here.
#include <optional>

#include "framework/drivers/scope.h"
#include "minigames/frame/base_mini_game.h"
#include "runtime/inner_loop.h"

class CountDownMov;
class PointerEvent;

class ArcadeGame : public BaseMiniGame {
 public:
  enum class State { WAITING, PLAYING, PAUSED, ENDING, OVER };  // paused: by the question whether to quit; all stands
  State state() const { return state_; }
  const Ref<InnerLoop> loop;

  void gamestart() override;
  void dispose() override;

  // What the screen does to a round. Without one, call them and step `loop` by hand.
  void play();  // the real start
  void press(Point onStage);
  void release(Point onStage);
  void askToQuit(int restMs = 1000);  // for a close button and the back key

  static void sound(const std::string& name, double volume = 1);

 protected:
  struct Setup {
    int type;
    const char* music;
    bool countsDown;
  };
  explicit ArcadeGame(Setup setup);

  virtual void prepare() {}  // what shows behind the rules
  virtual void realStart() {}
  virtual void touchDown(Point) {}  // of any finger
  virtual void touchUp(Point) {}    // of the first one
  virtual void playEnded() {}
  virtual bool takesTouches() const { return state_ == State::PLAYING; }

  void finish(int restMs);                 // ends play and `clock`, and shows the result that much later; only once
  void hitPause();                         // everything stands for a blink, so that a hit is felt
  const Ref<Scope> clock = make<Scope>();  // the timers and frame steps of play

 private:
  void tipOver();
  void pointerDown(PointerEvent& event);
  void pointerUp(PointerEvent& event);
  void resume();
  void hitPauseOver() { loop->speed = state_ != State::PAUSED; }
  void showOverHandler();
  Setup setup_;
  State state_ = State::WAITING;
  Ref<CountDownMov> cd_;
  std::optional<int> finger_;  // the first one that is down
};
