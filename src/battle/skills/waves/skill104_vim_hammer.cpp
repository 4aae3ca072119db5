// Hammer blows, alternately from below and from above, which drain the enemies ahead and knock their bullets back.
#include "battle/skills/waves/bullet_catcher.h"

namespace {
// Strikes the box ahead of the caster again and again, at intervals of apart(). activity() holds
// the caster in place and raises the hammer, and start() begins the volley. Each hit() then bats
// bullets back, hurts the enemies and passes the total damage to drain(). The number of blows left
// decides the direction of a swing and singles out the last, strongest one.
class Skill104VimHammer : public BulletCatcher {
  bool skillAi() override { return byChance(0.2); }
  int apart() const { return whole("spaceTime"); }

  void activity() override {
    Skill::activity();
    windUp();
    // Lasts one interval longer than the blows need: 4 blows at intervals of 300 give 1500.
    stun(mon, apart() * (whole("num") + 1), UNSEEN);
    growIn(movieOn(mon, "mon.skill96start", {.at = FEET, .scale = 3, .fps = 50, .layer = UNDER}), 0.5, 0.3);
    movieOn(mon, "mov.skill2", {.scale = {-1.5 * facing(), 1.5}, .fps = 50, .layer = UNDER});
    movieOn(mon, "mon.skill104start", {.scale = 2.5, .fps = 30, .layer = UNDER});
  }

  void windUp() const { mon->monMov->statusBeforeAtk(); }

  void start() override {
    mon->showFace(Face::NOTE);
    volley(apart(), whole("num"), on<&Skill104VimHammer::hit>(this));
  }

  void hit(int left) {
    if (mon->dead()) return;
    bool last = left == 0;
    // Counted from the end, so the last blow comes from above whatever num is, and the one before
    // it from below.
    int down = left % 2 == 0 ? 1 : -1;
    showSwing(last, down);
    Rect box = boxAhead(para("w"), para("h"));
    for (auto& bullet : hostileBulletsIn(box)) batBack(*bullet);

    int dealt = 0;
    for (auto enemy : enemiesIn(box)) {
      dealt += hurt(enemy, para("damage") + para("atkAdd") * attack(),
                    {.pow = last ? 15.0 : 4.0, .origin = Point{mon->x, enemy->y - 50 * down}});
      shakeField(0, -3 * down);
    }
    if (dealt > 0) drain(dealt);
    // A blow that hurts nobody carries the caster further forward (10) than one that lands (3).
    // The last blow pushes it back instead.
    mon->addSpd((dealt > 0 ? 3 : 10) * (last ? facing() : -facing()), 0);
    if (left == 1) later(apart() / 2, on<&Skill104VimHammer::showGleam>(this));
  }

  void showSwing(bool last, int down) {
    movieOn(mon, "mov.skill54start", {.at = FEET, .scale = {-1.5 * facing(), 1.5}, .fps = 50, .layer = UNDER});
    movieAt(mon, "mov.hit33", {.scale = {-2 * facing(), -2.0 * down}, .fps = 30, .offset = {-200 * facing(), 0}});
    sound("hit_flame");
    sound("hit_axe");
    pose(last ? apart() : apart() / 2);
    // Raises the hammer again shortly after the half-interval pose has ended: at an interval of
    // 300, the pose takes 150 and this follows at 180.
    last ? sound("hit_axe2") : later(apart() / 2 + 30, on<&Skill104VimHammer::windUp>(this));
  }

  // Sends a new bullet of equal attack back from the place and height of the caught one. If the
  // shooter is dead, the caught bullet just ends.
  void batBack(BulletView& caught) const {
    Point at{caught.x, caught.y};
    double height = caught.container->y;
    if (!caught.master->dead()) {
      auto answer = shoot(caught.master, "19", caught.atk, {.pow = 5, .skillBullet = true});
      answer->divert(refTo(caught.master), at);
      answer->container->y = height;
    }
    caught.lostTarget();
    caught.hit();
    movieAt(at, "mov.hit1", {.fps = 30, .rotation = turn(0, 360), .offset = {0, height}});
  }

  void drain(int dealt) const {
    sound("hit_2");
    // Cures at least 1, even if the share is smaller: 10 damage at a vim of 0.02 would give only
    // 0.2.
    mon->beCure(DamageType::SKILL, std::max(dealt * para("vim"), 1.0), false);
    movieOn(mon, "mov.skill36start", {.scale = 2, .fps = 24});
  }
};

const bool known104 = Skills::add<Skill104VimHammer>(104);
}  // namespace
