// Feathers rain on the target's place. Each shower hits two of the enemies there.
#include "battle/skills/skill.h"

namespace {
// activity() stores the target's place, and start() lays a carpet there and sends num showers 300
// ms apart. All showers fall on that place, even if the target walks away.
class Skill106FallenFeather : public Skill {
  bool skillAi() override { return byCrowd(965, 500); }

  void activity() override {
    auto target = targetOrNearest();
    if (!target) return refund();
    at_ = target->place();
    Skill::activity();
    mon->showFace(Face::HEART);
    pose(300);
  }

  void start() override {
    // A new cast can begin before the last shower of the old one, whose carpet would otherwise be
    // left behind when the field is overwritten.
    fadeAway(carpet_, 0.3);
    carpet_ = picture(at_, "mon.skill106Start2", {.scale = 1.8, .layer = UNDER});
    carpet_->stopFrame = carpet_->totalFrames();
    pulse(300, whole("num"), on<&Skill106FallenFeather::waveHit>(this));
  }

  void waveHit(int left) {
    sound("skill_fallenStart");
    // The victims are chosen anew for each shower, so enemies who walk in later can be hit too.
    for (auto enemy : someOf(enemiesIn(boxAround(at_, 2 * para("w"), 2 * para("h"))), 2)) {
      sound("hit_2");
      hurt(enemy, para("damage") + attack() * para("atkAdd"), {.pow = 0, .autoFixPow = false, .flashTime = 500});
      movieOn(enemy, "mov.hit21", {.fps = 30, .rotation = turn(1, 360)});
    }
    movieAt(at_, "mon.skill106Start", {.scale = {at_.x < mon->x ? 1.5 : -1.5, 1.5}, .fps = 60});
    // Leaves the field null, so the next start() does not fade the same carpet again.
    if (left == 0) fadeAway(std::exchange(carpet_, nullptr), 0.3);
  }

  Point at_;
  Ref<BitMovieClip> carpet_;
};

const bool known106 = Skills::add<Skill106FallenFeather>(106);
}  // namespace
