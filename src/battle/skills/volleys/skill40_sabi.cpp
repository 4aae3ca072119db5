// Each second, the caster shoots at random units of both sides. Allies that are hit do more damage for a while. Enemies
// are hurt and attack the caster.
#include "battle/skills/skill.h"

namespace {
class Skill40Sabi : public Skill {
  static constexpr int LASTS = 2000;

  bool skillAi() override { return byChance(0.2); }
  bool dressed() const { return hasSkinOrType(4038021); }

  void activity() override {
    movieOn(mon, "mov.skill40start", {.scale = 1.3, .fps = 30});
    Skill::activity();
  }

  // "time" is the number of rounds, one each second.
  void start() override { volley(1000, whole("time"), on<&Skill40Sabi::scatter>(this)); }

  void scatter() {
    // The caster's death ends the remaining rounds, but bullets already in flight still call
    // arrive().
    if (mon->dead()) return;
    pose(400);
    // The bullets carry no damage, since a hit means something different for each side. arrive()
    // decides what it does.
    for (auto unit : someOf(ground().findMonsByExcept(BattleGround::ANY_TEAM, mon), whole("num")))
      shoot(unit, dressed() ? "107" : "33", 0,
            {.pow = 2, .skillBullet = true, .virtualBullet = true, .onHit = on<&Skill40Sabi::arrive>(this)});
  }

  void arrive(BattleMon* unit) { unit->team() == mon->team() ? cheer(unit) : pelt(unit); }

  static void cheer(BattleMon* ally) {
    // The bonus is a fifth of the ally's own attack. It lasts two seconds while rounds come each
    // second, so an ally hit in every round keeps it without a gap.
    ally->buff->buff_atk(ally->monVo->atk * 0.2, LASTS);
    flash(refTo(ally), 500, 0xFFFF00);
    ally->buff->addBuffMov("mov.BuffAtk", "atk", LASTS);
  }

  void pelt(BattleMon* enemy) const {
    // The enemy may have died while the bullet was flying.
    if (enemy->dead()) return;
    hurt(enemy, attack() * para("damage"), {.isCrit = true, .pow = 2});
    movieOn(enemy, dressed() ? "mov.hit107" : "mov.hit23", {.scale = {mon->x < enemy->x ? 1.0 : -1.0, 1}, .fps = 24});
    enemy->targetMon = mon;
    // If the parameter "buchaofen" is set, the enemy is hurt and gets its new target, but not the
    // buff below.
    if (!para()["buchaofen"].none()) return;
    enemy->buff->buff_bosou(LASTS);
    enemy->buff->addBuffMov("mov.BuffBosou", "bosou", LASTS,
                            {.scale = 1, .offset = {enemy->monMov->width() * 0.3, -enemy->cacheHeight * 0.3}});
  }
};

const bool known40 = Skills::add<Skill40Sabi>(40) && Skills::add<Skill40Sabi>(70);
}  // namespace
