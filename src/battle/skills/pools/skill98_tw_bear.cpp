// A toy bear drops on the target and strikes the enemies around it with lightning.
#include "battle/skills/skill.h"
#include "framework/frames/ff.h"
#include "runtime/display/clip.h"

namespace {
class Skill98TWBear : public Skill {
  bool skillAi() override { return Skill::skillAi() && !enemies().empty(); }

  void activity() override {
    pose(1000);
    target_ = targetOrNearest();
    // start() reads target_ without a check, so the base activity runs only when a target was
    // found.
    if (target_) Skill::activity();
  }

  void start() override {
    // The series of the previous cast may still run. Its last call would empty bear_ and fade out
    // the new bear.
    stop(on<&Skill98TWBear::hit>(this));
    fadeAway(bear_, 1);
    bear_ = FF::getMC("mon.skill98start");
    at_ = target_->place();
    bear_->x = at_.x, bear_->y = at_.y;
    bear_->tappable(false);
    ground().container->addChild(bear_);
    keep(bear_);
    later(200, on<&Skill98TWBear::fall>(this));
  }

  void fall() {
    movieAt(at_, "mov.skill74Start", {.scale = 3, .fps = 24, .rotation = 1, .layer = UNDER});
    for (auto enemy : enemiesIn(boxAround(at_, para("w"), para("h"))))
      hurt(enemy, attack() * para("areaDamage"), {.pow = 5, .origin = at_});
    sound("hit_boom");
    // With num = 3, hit() runs 1, 2 and 3 seconds after the fall and gets 2, 1 and 0.
    repeat(1000, whole("num"), on<&Skill98TWBear::hit>(this));
  }

  void hit(int left) {
    // Emptying bear_ keeps the next start() from fading the same node again. The last call still
    // strikes.
    if (left == 0) fadeAway(std::exchange(bear_, nullptr), 1);
    movieAt(at_, "mov.skill67", {.scale = 1.3, .fps = 24, .rotation = 1, .offset = {0, -156}});
    // The box has twice the sides of the one in fall(): if w is 100, strikes reach 100 to each
    // side, the fall 50.
    auto enemy = Random::element(enemiesIn(boxAround(at_, 2 * para("w"), 2 * para("h"))));
    if (!enemy) return;
    sound("effect_thunderType3");
    hurt(enemy, attack() * para("damage"), {.pow = 2, .origin = at_});
    stun(enemy, 1000);
    movieAt(enemy, "mov.hit41", {.scale = 1.5, .fps = 30, .offset = {0, -20}});
  }

  BattleMon* target_ = nullptr;
  Ref<Clip> bear_;
  Point at_;
};

const bool known98 = Skills::add<Skill98TWBear>(98);
}  // namespace
