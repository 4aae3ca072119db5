#pragma once
// The base of mini-games with one short round: rules, an optional count-down, play, a short pause, and the result. The
// round runs in an InnerLoop of its own, with 60 steps per second and its own random numbers, whatever the frame rate.
// All virtual functions of a game are called inside that loop, so a game can use tweens and effects as usual. While a
// dialog covers the game, or the program is in the background, play is paused and touches are ignored.
#include <optional>

#include "framework/drivers/scope.h"
#include "minigames/frame/base_mini_game.h"
#include "runtime/time/inner_loop.h"
#include "ui/controls/pointer_speed.h"

class Clip;
class CountDownMov;
class PointerEvent;

class ArcadeGame : public BaseMiniGame {
 public:
  enum class State { WAITING, PLAYING, ENDING, OVER };
  State state() const { return state_; }
  const Ref<InnerLoop> loop;

  void gamestart() override;
  void dispose() override;

  // The screen calls these. Tests without a screen call them directly, and step `loop` themselves.
  void play();  // starts the round after rules and count-down
  void press(Point onStage);
  void release(Point onStage);
  static constexpr int QUIT_REST_MS = 1000;
  void askToQuit(int restMs = QUIT_REST_MS);  // called by the close button and the back key

  static void sound(const std::string& name, double volume = 1);

 protected:
  struct Setup {
    int type;
    const char* music;
    bool countsDown;
  };
  explicit ArcadeGame(Setup setup);

  virtual void prepare() {}  // called before the rules are shown: creates the field behind them
  virtual void realStart() {}
  struct Swipe {
    Point from, to;  // `from` is where the latest touch began
    Point speed;     // the pointer's speed at the release, measured by PointerSpeed
  };
  virtual void touchDown(Point) {}
  virtual void touchUp(const Swipe&) {}
  virtual void touchLost() {}  // called instead of touchUp if the game has been covered since the press
  virtual void playEnded() {}
  virtual bool takesTouches() const { return state_ == State::PLAYING; }

  void finish(int restMs);  // ends play and `clock`, and shows the result after restMs; only the first call counts
  const Ref<Scope> clock = make<Scope>();  // for the timers and frame handlers of play

 private:
  void tipOver();
  void pointerDown(PointerEvent& event);
  void pointerMove(PointerEvent& event);
  void pointerUp(PointerEvent& event);
  bool covered() const;
  void holdWhileCovered();
  void showOverHandler();
  Setup setup_;
  State state_ = State::WAITING;
  Ref<CountDownMov> cd_;
  std::vector<Ref<Clip>> stilled_;  // clips that were stopped for a pause
  std::optional<Point> pressedAt_;
  PointerSpeed speed_;
};
