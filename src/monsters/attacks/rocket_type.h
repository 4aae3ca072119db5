#pragma once
// The paths of bullets: how one rises, spins or dives while it crosses the ground. Each bullet has its own.
#include "runtime/core/callback.h"

class Bullet;
class Motion;

class BaseBulletRocket : public Object {
 public:
  void start(Bullet& bullet);  // once the bullet stands where it leaves the shooter
  void stop();

 protected:
  virtual void fly(Bullet& bullet, Motion& motion) = 0;

 private:
  Ref<Motion> motion_;
};

struct RocketType {
  static constexpr const char *NORMAL = "1", *ROTATE = "2", *THROW = "3", *THROW_LOW = "4", *THROW_RANDOM = "5",
                              *THROW_LOW2 = "6", *NORMAL_NO_ROTATION = "7", *ROTATE_SPDx2 = "8", *THROW_HUGE = "9";
  static Ref<BaseBulletRocket> getAttack(const std::string& id);  // a new one; none for other ids
};
