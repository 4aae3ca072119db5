// A whirlwind that drifts away from the caster. It hurts the enemies in it and turns their bullets around.
#include "battle/skills/waves/bullet_catcher.h"

namespace {
class Skill108CatWind : public BulletCatcher {
  bool skillAi() override { return byCrowd(965, 500); }

  void activity() override {
    if (mon->dead()) return;
    dieDown();
    drift_ = -facing();
    at_ = {mon->x + 30 * drift_, mon->y};
    foot_ = picture(at_, "mon.skill108Start2", {.scale = 2, .fps = 30, .layer = UNDER});
    growIn(foot_, 0.1, 1);
    Skill::activity();
    pose(300, true);
    sound("skill_snow");
    mon->showFace(Face::HEART);
  }

  void start() override {
    if (wind_ || !foot_) return;  // a second cast, queued behind the first one's cast show, adds no wind
    wind_ = picture(at_, "mon.skill108Start", {.scale = 2, .fps = 30, .layer = AMONG});
    wind_->alpha = 0.9;
    growIn(wind_, 0.1, 0.3);
    scope().eachFrame(on<&Skill108CatWind::enterHandler>(this));
    scope().after(whole("time"), on<&Skill108CatWind::dieDown>(this));
    lashTime_ = Cooldowner(1000, true);
  }

  Rect reach() const { return boxAround(at_, para("w"), para("h")); }

  void enterHandler() {
    foot_->x = wind_->x = at_.x += drift_;
    if (catchGate_.jump()) turnBullets();
    if (!lashTime_.cooldown()) return;
    lashTime_.activity();
    lash();
  }

  void turnBullets() const {
    for (auto& bullet : hostileBulletsIn(reach())) {
      flash(bullet, 300, 0x00FF00, 0.5);
      bullet->divert(refTo(std::exchange(bullet->master, mon)), {bullet->x, bullet->y});
      bullet->img->scaleX = -bullet->img->scaleX;
    }
  }

  void lash() const {
    auto caught = enemiesIn(reach());
    for (auto enemy : caught) {
      hurt(enemy, para("damage") + para("atkAdd") * attack(), {.pow = 1, .origin = at_});
      movieOn(enemy, "mov.hit100", {.fps = 30, .rotation = turn(0, 360)});
    }
    if (!caught.empty()) sound("hit_2");
  }

  void dieDown() {
    stop(on<&Skill108CatWind::enterHandler>(this));
    stop(on<&Skill108CatWind::dieDown>(this));
    fadeAway(std::exchange(wind_, nullptr), 0.3);
    if (auto foot = std::exchange(foot_, nullptr))
      tween(foot, 0.3, {To::scaleX(0.1), To::scaleY(0.1)}, {.onComplete = on<&BitMovieClip::dispose>(foot.get())});
  }

  Ref<BitMovieClip> foot_, wind_;
  Point at_;
  double drift_ = 0;  // in px per frame
  Jumper catchGate_{5};
  Cooldowner lashTime_{0};  // also runs in pauses, so the wind may hurt enemies right after a pause
};

const bool known108 = Skills::add<Skill108CatWind>(108);
}  // namespace
