#pragma once
// The body's motion in a basic attack, such as a hop or a lean. Calls onHit when the attack hits and onComplete when
// the motion has ended; some motions call them before start() returns. A fighter keeps one object for all its attacks.
#include "runtime/core/callback.h"

class Container;
class Motion;

class BaseHitAction : public Object, public IDispose {
 public:
  explicit BaseHitAction(int id) : id_(id) {}

  Callback<> onHit;
  Callback<> onComplete;  // called once; set it again before each start()

  void init(const Ref<Container>& target);  // `target` must be the container of a MonView
  void start();
  void stop();              // leaves the body as it is and calls onComplete
  void dispose() override;  // stops without calling onHit or onComplete

 private:
  void sendHit() { onHit(); }
  const int id_;
  Ref<Container> target_;
  Ref<Motion> motion_;
};

struct HitActionType {
  static constexpr const char *JUMP_HIT = "1", *Y_SCALE_SHOOT = "2", *HORIZON_HIT = "3", *DOWN_HIT = "4", *NONE = "5",
                              *HORIZON_HIT_DELAY = "6", *HORIZON_HIT_QUICK = "7", *FRONT_HIT = "8", *JUMP_HIT2 = "9",
                              *X_SCALE_SHOOT = "10";
  static Ref<BaseHitAction> getHitAction(const std::string& actionType);  // a new object; null if the id is unknown
};
