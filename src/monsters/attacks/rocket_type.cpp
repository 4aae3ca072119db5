#include "monsters/attacks/rocket_type.h"

#include <numbers>

#include "framework/maths/angler.h"
#include "framework/maths/random.h"
#include "monsters/attacks/bullet.h"
#include "monsters/motion.h"

void BaseBulletRocket::start(Bullet& bullet) {
  motion_ = make<Motion>(bullet.container);
  fly(bullet, *motion_);
}

void BaseBulletRocket::stop() { motion_->kill(); }

namespace {
// Flies in a straight line to the height of the target's centre. The bullet points at the target, spins, or keeps the
// rotation of its drawing.
class Straight : public BaseBulletRocket {
 public:
  Straight(bool points, int turnsASecond) : points_(points), turnsASecond_(turnsASecond) {}

 private:
  void fly(Bullet& bullet, Motion& motion) override {
    auto& aim = bullet.targetPoint;
    if (points_)
      bullet.container->rotation =
          Angler::getP2P(aim.x, aim.y + aim.centerYSelf, bullet.x, bullet.y + bullet.container->y);
    std::vector<To> ends{To::y(aim.centerYSelf)};
    int spin = int(int64_t(bullet.allTime) * 360 * turnsASecond_ / 1000) * (bullet.x > aim.x ? -1 : 1);
    if (spin) ends.push_back(To::rotation(spin + spin % 360));
    motion.play(Motion::Steps{{bullet.allTime / 1000.0, {{ends, Ease::linear}}}});
  }
  const bool points_;
  const int turnsASecond_;
};

// Flies in an arc and points in the direction of flight. The height of the arc is a share of the distance.
class Arc : public BaseBulletRocket {
 public:
  Arc(double rise, double dive) : rise_(rise), dive_(dive) {}

 private:
  void fly(Bullet& bullet, Motion& motion) override {
    bool right = bullet.x < bullet.targetPoint.x;
    auto heading = [right](double down) { return To::rotation(right ? down : 180 - down).shorterWay(); };
    double launch = std::atan(2 * rise_) * 180 / std::numbers::pi, half = bullet.allTime / 2000.0;
    double top = bullet.container->y - bullet.allDistance * rise_;
    bullet.container->rotation = heading(-launch).end;
    motion.play([=, this, &aim = bullet.targetPoint] {
      return Motion::Steps{
          {half, {{{To::y(top)}, Ease::cubicOut}, {{heading(0)}, Ease::cubicIn}}},
          {half, {{{To::y(aim.centerYSelf)}, Ease::cubicIn}, {{heading(launch * dive_)}, Ease::cubicOut}}}};
    });
  }
  const double rise_, dive_;  // rise_: height divided by distance; dive_: landing angle divided by launch angle
};
}  // namespace

Ref<BaseBulletRocket> RocketType::getAttack(const std::string& id) {
  constexpr double STEEP = 1.3;
  if (id == NORMAL) return make<Straight>(true, 0);
  if (id == NORMAL_NO_ROTATION) return make<Straight>(false, 0);
  if (id == ROTATE) return make<Straight>(false, 1);
  if (id == ROTATE_SPDx2) return make<Straight>(false, 4);
  if (id == THROW) return make<Arc>(0.5, 1);
  if (id == THROW_LOW) return make<Arc>(0.25, STEEP);
  if (id == THROW_RANDOM) return make<Arc>(0.8 * Random::number(0.3, 1), STEEP);
  if (id == THROW_LOW2) return make<Arc>(0.05, STEEP);
  if (id == THROW_HUGE) return make<Arc>(1.5, 1);
  return nullptr;
}
