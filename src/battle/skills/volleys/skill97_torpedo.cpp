// A fan of torpedoes that accelerate. Each explodes at the first enemy that it touches.
#include "battle/skills/volleys/barrage.h"

namespace {
// Launches torpedoes one at a time through the barrage's fire() and collects them in torpedoes_. A
// single frame handler, flyAll(), moves them until each has left the page or touched an enemy, and
// stops itself when the list is empty. toFire_ and torpedoes_ together tell whether the cast still
// has work to do.
class Skill97Torpedo : public Barrage {
  struct Torpedo {
    Ref<BitMovieClip> clip;
    Point speed;  // in px per frame
  };

  void activity() override {
    sound("skill_gunReload");
    Skill::activity();
  }

  void start() override {
    if (!targetOrNearest()) return;
    mon->showFace(Face::SPARKLE);
    pose(1000);
    // Set to at least 1 before the first shot, so that dispose() doesn't take the still empty list
    // for a finished cast.
    toFire_ = std::max(whole("num"), 1);
    openFire(110, !ground().paused);
  }

  bool outlastsCaster() const override { return true; }

  void fire(int left) override {
    toFire_ = left;
    sound("hit_torpedo");
    // The vertical speeds alternate around the middle. With num at 5 and left running from 4 to 0,
    // they are -6, 4, -2, 0 and 2.
    bool even = (whole("num") - left) % 2 == 0;
    torpedoes_.push_back(
        {picture(mon->place(), "mov.bullet97", {.scale = {-0.8 * facing(), 0.8}, .fps = 10, .layer = AMONG}),
         {-6 * facing(), (left - 1) * (even ? 2.0 : -2.0)}});
    scope().eachFrame(on<&Skill97Torpedo::flyAll>(this));
    mon->engine->speedX = 0.6 * facing();
  }

  void flyAll() {
    for (size_t i = 0; i < torpedoes_.size(); ++i) fly(torpedoes_[i]);
    // fly() only disposes of clips. Their entries go after the loop, so that its indices stay
    // valid.
    std::erase_if(torpedoes_, [](Torpedo& torpedo) { return !torpedo.clip->parent(); });
    if (torpedoes_.empty()) stop(on<&Skill97Torpedo::flyAll>(this));
  }

  void fly(Torpedo& torpedo) {
    auto& [clip, speed] = torpedo;
    if (clip->x < 0 || clip->x > ground().page().width) return clip->dispose();
    if (auto touched = enemiesIn(boxAround({clip->x, clip->y}, para("w"), para("h"))); !touched.empty()) {
      clip->dispose();
      return burst(touched.front());
    }
    clip->move(speed.x, speed.y);
    // The fan flattens in flight: after 10 frames a horizontal 6 is about 8.9, and a vertical 6
    // about 4.
    speed = {speed.x * 1.04, speed.y * 0.96};
  }

  void burst(BattleMon* touched) const {
    auto caught = enemiesNear(touched, para("w"), para("h"), true);
    for (auto enemy : caught) hurt(enemy, attack() * para("atkAdd"), {.pow = 3});
    movieAt(caught.front(), "mov.hit90", {.at = FEET, .scale = 2, .fps = 30});
    sound("hit_boom");
  }

  // Ignores the call while torpedoes are still to be fired or in flight, unless the field has
  // stopped.
  void dispose() override {
    if ((toFire_ == 0 && torpedoes_.empty()) || ground().stop) Skill::dispose();
  }

  int toFire_ = 0;
  std::vector<Torpedo> torpedoes_;
};

const bool known97 = Skills::add<Skill97Torpedo>(97);
}  // namespace
