#pragma once
// How a monster moves: the animation of its body while it walks, hops or flies, and its entrance into a battle.
// BaseMove animates only the body's container; the owner moves the monster over the ground. This base class is used for
// monsters that never move. MoveType::getMove returns the other kinds.
#include "runtime/core/callback.h"

class Container;
class MonView;
class Motion;

class BaseMove : public Object, public IDispose {
 public:
  double scale = 1;            // the container's scale at rest; an owner that rescales the monster must update it
  double high = 0;             // the height at which a flying monster hovers
  bool lockPause = false;      // true: only resume(true) ends the pause
  bool readyActioning = true;  // true until the entrance of startWithAction() has ended

  void init(const Ref<Container>& target, double settleScale);  // arguments: the container of a MonView, and its oscale
  // Plays an entrance and then calls start(): "flyDown", "flyUp", "jumpOut", "jumpOut2", "jumpOut3", "drop", "flyFromR"
  // or "flyFromL". With any other text there is no entrance, and start() isn't called.
  void startWithAction(const std::string& action = "none");
  virtual void setHigh() {}

  // Neither start() nor stop() interrupts an entrance. start() has no effect on a moving monster, and stop() has none
  // on a monster that is already coming to rest.
  void start();
  void stop();
  // Calls onStop when the monster has come to rest. Check isStopCompletely() first: if the monster is already at rest,
  // onStop may never be called.
  void stopWithFunction(const Callback<>& onStop);
  virtual bool isStopCompletely() const;

  void pause(bool lock = false);
  void resume(bool lock = false);
  void dispose() override;

 protected:
  virtual void run() {}
  virtual void settle() {}  // comes to rest; must call stopComplete() at the end
  void stopComplete();
  MonView& mon() const;

  Ref<Container> target_;
  Ref<Motion> motion_;

 private:
  void jumpOut(double height);
  void drop();
  void flyFrom(double side);
  void glideIn();
  void land(double shake, double damping);
  void actionToStart();
  bool busy() const { return !target_ || entering_; }
  Callback<> whenStopComplete_;
  bool entering_ = false, landed_ = false;
};
