// Several poisoned blows. Each further hit on the same enemy makes its poison stronger.
#include "battle/skills/lasting/poison.h"

namespace {
class Skill51PoisonHit : public Poison {
  void start() override {
    stingsLeft_ = whole("num");
    doses_.clear();
    armStrike();
  }

  double usePow(double pow, BattleMon* enemy) override {
    if (stingsLeft_-- <= 0) {
      disarm();
      return pow;
    }
    movieAt(enemy, "mov.hit26", {.scale = 1.2, .fps = 12});
    poison(enemy, ++doses_[enemy]);
    return pow;
  }

  int stingsLeft_ = 0;
  std::map<const BattleMon*, int> doses_;
};

const bool known51 = Skills::add<Skill51PoisonHit>(51);
}  // namespace
