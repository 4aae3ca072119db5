// A bullet that bounces from enemy to enemy.
#include "battle/skills/skill.h"
#include "game/model/monster_vo.h"

namespace {
class Skill30BounceSprite : public Skill {
  bool skillAi() override { return byChance(0.2); }
  bool dressed() const { return mon->vo->skin == 3011011; }

  void activity() override {
    pose(600);
    if (!dressed()) movieAt(mon, "mov.skill30start", {.scale = 1.1, .fps = 22, .offset = {15, -60}});
    Skill::activity();
  }

  void start() override {
    mon->showFace(Face::NOTE);
    // The first throw isn't a bounce, so "num" = 3 allows up to four hits.
    if (auto target = targetOrNearest()) hurl(mon, target, 10, whole("num"));
  }

  void hurl(BattleMon* from, BattleMon* target, double pow, int bounces) {
    // Damage is computed anew for each throw and doesn't shrink with the bounces. Only pow drops,
    // from 10 to 5.
    shoot(target, dressed() ? "80" : "23", attack() * para("damage"),
          {.from = from, .pow = pow, .onHit = on<&Skill30BounceSprite::bounce>(this, bounces)});
  }

  void bounce(int left, BattleMon* struck) {
    if (left <= 0) return;
    // The next bullet starts at the unit just struck. The chain ends early if no enemy is within
    // reach of it.
    if (auto next = Random::element(enemiesNear(struck, 500, 500))) hurl(struck, next, 5, left - 1);
  }
};

const bool known30 = Skills::add<Skill30BounceSprite>(30);
}  // namespace
