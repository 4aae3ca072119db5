#pragma once
// A monster's legs: how it moves in place, and how it enters a field. They move only the body's holder; the owner moves
// the monster over the ground. These are the legs of what stands still; MoveType::getMove gives the others.
#include "runtime/core/callback.h"

class Container;
class MonView;
class Motion;

class BaseMove : public Object, public IDispose {
 public:
  double scale = 1;            // to which the holder settles; owners keep it up when they rescale the monster
  double high = 0;             // of a flyer
  bool lockPause = false;      // held by a pause that only resume(true) ends
  bool readyActioning = true;  // until startWithAction has run, and its entrance has ended

  void init(const Ref<Container>& target, double settleScale);  // the container of a MonView, and its oscale
  // "flyDown", "flyUp", "jumpOut", "jumpOut2", "jumpOut3", "drop", "flyFromR" or "flyFromL", and then start(). Any
  // other text only makes them ready.
  void startWithAction(const std::string& action = "none");
  virtual void setHigh() {}

  // An entrance is always played to its end. Starting legs that run, or stopping those that settle, changes nothing.
  void start();
  void stop();
  void stopWithFunction(const Callback<>& onStop);  // ask isStopCompletely() first: legs at rest may never call
  virtual bool isStopCompletely() const;

  void pause(bool lock = false);
  void resume(bool lock = false);
  void dispose() override;

 protected:
  virtual void run() {}
  virtual void settle() {}  // and then stopComplete()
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
