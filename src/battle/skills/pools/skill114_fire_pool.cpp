// The caster's next hit starts a series of blasts under its victim. Each blast leaves a pool that burns and slows
// enemies.
#include "battle/skills/skill.h"

namespace {
// The armed hit starts a chain in which blast() schedules itself again until its count runs out or
// the victim dies. Each blast leaves a pool where the victim stands at that moment, and each pool
// runs its own chain of burn() calls. Victim, pool and remaining count travel in the arguments of
// the callbacks, so several pools can burn side by side.
class Skill114FirePool : public Skill {
  static constexpr int TICK = 500;

  bool skillAi() override { return byChance(0.2) && mon->targetMon; }

  void activity() override {
    Skill::activity();
    sound("skill_flash");
    movieOn(mon, "mov.skill2", {.scale = 1.6, .fps = 24});
    armStrike();
  }

  int useBaseDamage(int damage, BattleMon* enemy, BulletView*, BattleMon*) override {
    // One cast gives one series, so later hits must not start another.
    disarm();
    stun(mon, 300, UNSEEN);
    stun(enemy, 1000, UNSEEN);
    pose(1000, true);
    sound("skill_flash");
    movieOn(mon, "mov.skill27start",
            {.at = FEET, .scale = {-2 * facing(), 2}, .fps = 16, .offset = {-142 * facing(), 49}});
    // The count includes 0: a blastNum of 3 gives left = 2, 1, 0, with blasts 300, 700 and 1100 ms
    // after the hit.
    later(300, on<&Skill114FirePool::blast>(this, enemy, whole("blastNum") - 1));
    return damage;
  }

  void blast(BattleMon* victim, int left) {
    sound("hit_bigFireBall");
    movieOn(victim, "mon.skill114", {.scale = 1.9, .fps = 30});
    shake(victim);
    int damage = toInt(attack() * para("atkAdd"));
    for (auto beside : enemiesNear(victim, para("w"), para("y")))
      hurt(beside, para("areaDamage") * damage, {.pow = 2, .origin = victim->place()});
    hurt(victim, damage, {.pow = 18, .flashColor = 0xFFCC00, .flashTime = 500});
    shakeField();
    ignite(victim->place());
    // The victim's death ends the blasts, but the pools already lit burn on.
    if (left > 0 && !victim->dead()) later(400, on<&Skill114FirePool::blast>(this, victim, left - 1));
  }

  void ignite(Point at) {
    auto pool = picture(at, "mon.skill114Pool", {.fps = 15, .layer = UNDER});
    pool->width(para("w") * 0.8);
    pool->height(para("h") * 0.8);
    // With from set, these are the starting values: the pool grows to the size set above, which
    // therefore has to be set first.
    tween(pool, 0.2, {To::alpha(0), To::width(50), To::height(30)}, {.from = true});
    // A time of 3 seconds gives 3000 / 500 - 1 = 5, and so six burns, the first without delay.
    scope().after(0, on<&Skill114FirePool::burn>(this, pool, seconds("time") / TICK - 1));
  }

  void burn(const Ref<BitMovieClip>& pool, int left) {
    for (auto enemy : enemiesIn(boxAround({pool->x, pool->y}, para("w"), para("h")))) {
      hurt(enemy, para("poolDamage") + para("poolAtkAdd") * attack(), {.realAtk = true, .pow = 0});
      movieOn(enemy, "mov.BuffFire", {.fps = 12});
      // The slowing lasts one tick and is renewed by the next burn, so it ends soon after the
      // enemy leaves the pool.
      enemy->buff->buff_movespd(-0.5 * enemy->monVo->spd_mov, TICK);
    }
    left > 0 ? scope().after(TICK, on<&Skill114FirePool::burn>(this, pool, left - 1)) : fadeAway(pool, 0.4);
  }
};

const bool known114 = Skills::add<Skill114FirePool>(114);
}  // namespace
