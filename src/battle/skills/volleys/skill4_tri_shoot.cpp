// A quick attack on each of several enemies, wherever they stand.
#include "battle/skills/volleys/salvo.h"

namespace {
class Skill4TriShoot : public Salvo {
  static constexpr int APART = 50;

  void start() override {
    mon->showFace(Face::SPARKLE);
    mon->stopTargetMove();
    auto all = enemies();
    if (all.empty()) return;
    mon->faceToward(all.front()->x);
    fireSalvo(Random::randomArr(all), APART);
    later(whole("num") * APART, on<&Skill4TriShoot::reattack>(this));
  }
};

const bool known4 = Skills::add<Skill4TriShoot>(4);
}  // namespace
