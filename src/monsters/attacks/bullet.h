#pragma once
// A bullet in flight. The bullet's own position is on the ground, where its shadow is. It follows its target and
// arrives after a time that is fixed at the launch. Its path (rocket_type.h) lifts and rotates the `container`
// meanwhile. The battle derives from this class and decides what happens on arrival:
//   void BulletView::hit() { if (aimedAt()) …;  Bullet::hit(); }
#include "framework/display/vu_sprite.h"

class BaseAttack;
class BaseBulletRocket;
class BitMovieClip;
class MonView;
class Motion;

class Bullet : public VuSprite {
 public:
  static constexpr double HIT_SPACE = 30;  // this part of the distance isn't counted for the flight time

  struct TargetPoint {
    double x = 0, y = 0, centerYSelf = 0;
  };

  Ref<BaseAttack> attack;
  Ref<VuSprite> container = make<VuSprite>();  // its y is negative in the air
  Ref<BitMovieClip> img;
  TargetPoint targetPoint;  // the target's position at the last step()
  double allDistance = 0;
  int allTime = 0;      // duration of the flight, ms
  bool remove = false;  // true once the bullet has arrived

  // hit() is never called before launch() returns, however close the target is.
  void launch(const Ref<MonView>& target, const MonView& master, const Ref<BaseAttack>& byAttack);
  const Ref<MonView>& aimedAt() const { return target_; }  // null after lostTarget()
  void step();                                             // sets targetPoint to the target's current position
  void divert(const Ref<MonView>& target, Point from);     // continues from `from` to another target in the time left
  virtual void lostTarget();                               // the bullet then flies on to the target's last position
  virtual void hit();                                      // called on arrival; disposes the bullet

  void stop();
  void dispose() override;

 private:
  void buildView(const MonView& master);
  void place();
  Ref<MonView> target_;
  Ref<BaseBulletRocket> path_;
  Ref<Motion> flight_;
  Point from_, targetFloat_;
  double way_ = 0;  // the share of the distance that is done, from 0 to 1
};
