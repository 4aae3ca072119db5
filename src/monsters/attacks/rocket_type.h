#pragma once
// The paths of bullets: how a bullet rises, spins and falls while it moves over the ground. Each bullet has an object
// of its own.
#include "runtime/core/callback.h"

class Bullet;
class Motion;

class BaseBulletRocket : public Object {
 public:
  void start(Bullet& bullet);  // call it when the bullet is at its starting point
  void stop();

 protected:
  virtual void fly(Bullet& bullet, Motion& motion) = 0;

 private:
  Ref<Motion> motion_;
};

struct RocketType {
  static constexpr const char *NORMAL = "1", *ROTATE = "2", *THROW = "3", *THROW_LOW = "4", *THROW_RANDOM = "5",
                              *THROW_LOW2 = "6", *NORMAL_NO_ROTATION = "7", *ROTATE_SPDx2 = "8", *THROW_HUGE = "9";
  static Ref<BaseBulletRocket> getAttack(const std::string& id);  // a new object; null if the id is unknown
};
