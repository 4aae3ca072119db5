// Sends bubbles to the nearest units of both sides. A bubble shields and heals an ally, but encloses an enemy.
#include "battle/skills/skill.h"

namespace {
class Skill75DragonBubble : public Skill {
  bool skillAi() override { return byChance(0.2); }

  void activity() override {
    pose(300);
    movieOn(mon, "mov.skill75Start", {.at = FEET, .scale = {4, 2}, .fps = 24});
    sound("effect_drop");
    Skill::activity();
    if (!mon->dead()) shootFire();  // the bubbles start flying after the cast show, which pauses the field
  }

  void shootFire() {
    sound("hit_slime2");
    auto units = only(ground().findMonsByExcept(BattleGround::ANY_TEAM, mon),
                      [](BattleMon* unit) { return !unit->monVo->isObject; });
    if (auto most = size_t(whole("num")); units.size() > most) {
      std::ranges::stable_sort(units, {}, [&](BattleMon* unit) { return distanceTo(unit->place()); });
      units.resize(most);
    }
    for (auto unit : units)
      shoot(
          unit, "65", 0,
          {.pow = 2, .skillBullet = true, .virtualBullet = true, .onHit = on<&Skill75DragonBubble::hitHandler>(this)});
  }

  void hitHandler(BattleMon* unit) {
    if (unit->dead()) return;
    sound("effect_drop2");
    if (unit->team() == mon->team()) return soothe(unit);
    hurt(unit, attack() * para("damageAdd"), {.isCrit = true, .pow = 2});
    movieOn(unit, "mov.hit42", {.scale = 2.5, .fps = 24});
    stun(unit, whole("stunTime"), BUBBLE);
  }

  void soothe(BattleMon* ally) const {
    ally->buff->buff_defdama(para("defDama"), whole("addTime"));
    ally->buff->addStandardMov("defdama", 1, whole("addTime"));
    ally->buff->standardHps(para("cureAdd") * attack() / 3, whole("addTime"));
    flash(ally, 500, 0xFFFF00);
  }
};

const bool known75 = Skills::add<Skill75DragonBubble>(75);
}  // namespace
