#pragma once
// A game of one short round: rules, perhaps a count-down, play, a breath, the result. The round runs in a loop of its
// own, 60 steps a second with its own chance, whatever the screen draws. Everything that this class calls in a game is
// inside that loop, so games write plain tweens and effects. While something else is on top, a question or a failure,
// and in the background, play stands still and takes no touches.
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

  // What the screen does to a round. Without one, call them and step `loop` by hand.
  void play();  // the real start
  void press(Point onStage);
  void release(Point onStage);
  static constexpr int QUIT_REST_MS = 1000;
  void askToQuit(int restMs = QUIT_REST_MS);  // for a close button and the back key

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
  struct Swipe {
    Point from, to;  // from the last press, whichever finger's it was
    Point speed;     // see PointerSpeed
  };
  virtual void touchDown(Point) {}
  virtual void touchUp(const Swipe&) {}
  virtual void touchLost() {}  // in place of touchUp: something lies over the game by now
  virtual void playEnded() {}
  virtual bool takesTouches() const { return state_ == State::PLAYING; }

  void finish(int restMs);                 // ends play and `clock`, and shows the result that much later; only once
  const Ref<Scope> clock = make<Scope>();  // the timers and frame steps of play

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
  std::vector<Ref<Clip>> stilled_;  // while play stands still
  std::optional<Point> pressedAt_;
  PointerSpeed speed_;
};
