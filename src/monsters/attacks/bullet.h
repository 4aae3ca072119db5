#pragma once
// A projectile in flight. It stands on the ground with its shadow and crosses it in a time fixed at the launch,
// following its target; its path lifts and turns the `container` meanwhile. What it does on arrival is the battle's:
//   void BulletView::hit() { if (aimedAt()) …;  Bullet::hit(); }
#include "framework/display/vu_sprite.h"

class BaseAttack;
class BaseBulletRocket;
class BitMovieClip;
class MonView;
class Motion;

class Bullet : public VuSprite {
 public:
  static constexpr double HIT_SPACE = 30;  // of the distance, which takes no time

  struct TargetPoint {
    double x = 0, y = 0, centerYSelf = 0;
  };

  Ref<BaseAttack> attack;
  Ref<VuSprite> container = make<VuSprite>();  // its y is the height, negative in the air
  Ref<BitMovieClip> img;
  TargetPoint targetPoint;  // where the target stood at the last step
  double allDistance = 0;
  int allTime = 0;      // ms
  bool remove = false;  // it has arrived

  // It never arrives inside the call, however near the target is.
  void launch(const Ref<MonView>& target, const MonView& master, const Ref<BaseAttack>& byAttack);
  const Ref<MonView>& aimedAt() const { return target_; }  // none once lost
  void step();                                             // aims anew
  void divert(const Ref<MonView>& target, Point from);     // flies from there to that one, in the time that is left
  virtual void lostTarget();                               // flies on to where the target is now
  virtual void hit();                                      // the arrival: disposes of it

  void stop();
  void dispose() override;

 private:
  void buildView(const MonView& master);
  void place();
  Ref<MonView> target_;
  Ref<BaseBulletRocket> path_;
  Ref<Motion> flight_;
  Point from_, targetFloat_;
  double way_ = 0;  // the share of it that lies behind
};
