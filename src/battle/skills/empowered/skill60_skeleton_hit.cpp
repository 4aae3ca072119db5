// A heavy blow that also hurts the enemies around its target. If the blow will probably kill the target, a small copy
// of the caster appears.
#include "battle/skills/empowered_hit.h"
#include "framework/maths/angler.h"
#include "game/model/game_math.h"
#include "game/model/monster_vo.h"

namespace {
// Multiplies the hit's damage and forecasts from it whether the target will fall; if so, a weaker
// clone of the caster is summoned on the spot. Enemies around the target take half of the
// multiplied damage, and land adds to the knock-back of the main hit.
class Skill60SkeletonHit : public EmpoweredHit {
  bool skillAi() override { return byChance(0.2); }
  // Accepts every bullet, including one that was already in flight when the skill was armed.
  bool counts(const BulletView*) const override { return true; }

  void activity() override {
    Skill::activity();
    movieOn(mon, "mov.skill14buff", {.scale = 2});
  }

  double empower(int damage, BattleMon* enemy, BulletView*) override {
    sound("hit_axe2");
    damage = toInt(damage * para("dmgAdd"));
    int foreseen = GameMath::damage(damage, mon->all_dex(), enemy->all_dex(), enemy->all_def(), enemy->all_defdama());
    // The forecast must exceed the remaining hit points: 120 against 100 raises a copy. A caster
    // that has died by then gets none.
    if (foreseen > enemy->hp() && !mon->dead()) raiseAt(enemy);
    for (auto other : enemiesNear(enemy, 125, 83)) hurt(other, damage / 2.0, {.pow = 7});
    return damage;
  }

  double land(double pow, BattleMon* enemy) override {
    movieOn(enemy, "mov.hit34", {.scale = 2.1, .fps = 40});
    shake(enemy);
    return pow + 15;
  }

  void raiseAt(const BattleMon* enemy) const {
    auto skeleton = mon->clone({.mode = MonsterVo::YOUNG});
    skeleton->scaleAbility(para("ability"));
    skeleton->monVo->apCost = 1;
    skeleton->monVo->pow = 1;
    skeleton->moveTo(enemy->x, enemy->y);
    skeleton->engine->setRotationSpeed(13, Angler::getP2P(enemy->x, enemy->y, mon->x, mon->y));
    ground().addSummon(skeleton);
  }
};

const bool known60 = Skills::add<Skill60SkeletonHit>(60);
}  // namespace
