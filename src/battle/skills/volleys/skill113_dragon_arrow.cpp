// Arrows that stick in the enemies they hit, and explode together after the last one. Until then, every hit of the
// caster adds an arrow.
#include "battle/skills/volleys/aura_barrage.h"

namespace {
class Skill113DragonArrow : public AuraBarrage {
  static constexpr int STUN = 2400, FUSE = 500;
  struct Pierced {
    BattleMon* unit;
    int arrows;
  };

  void activity() override {
    // From here until detonate() calls disarm(), hits pass through useBaseDamage(), which sticks
    // the arrows.
    arm();
    Skill::activity();
  }

  void start() override {
    showAura(50);
    stun(mon, STUN, UNSEEN);
    pose(STUN);
    openFire(150);
  }

  void fire(int left) override { fireBullet("109a", left); }

  int useBaseDamage(int damage, BattleMon* enemy, BulletView*, BattleMon*) override {
    auto entry = std::ranges::find(pierced_, enemy, &Pierced::unit);
    // The first arrow in an enemy also stuns and tints it. Later ones only raise its count.
    if (entry == pierced_.end()) {
      entry = pierced_.insert(entry, {enemy, 0});
      stun(enemy, STUN, UNSEEN);
      tween(enemy->monMov, 1, {To::tint(0x660000, 1)});
    }
    ++entry->arrows;
    stuck_.push_back(movieOn(enemy, "mov.bullet109static", {.scale = {-facing(), 1}, .rotation = turn(-20, 50)}));
    // Holds the arrow on its first frame until detonate() plays the rest.
    stuck_.back()->gotoAndStop(1);
    // Each hit restarts the fuse, so the explosion comes 500 ms after the last one: hits at 0, 150
    // and 300 ms explode together at 800 ms.
    Caller::stopCall(on<&Skill113DragonArrow::detonate>(this));
    Caller::delayCall(on<&Skill113DragonArrow::detonate>(this), FUSE);
    return toInt(damage * para("damage"));
  }

  void detonate() {
    disarm();
    sound("skill_vampier", 1.3);
    movieOn(mon, "mov.skill36start", {.scale = 2, .fps = 24});
    shakeField();
    // Empties the member before the loop, so that the next cast starts from zero and nothing done
    // by hurt() can change the list being read.
    for (auto [unit, arrows] : std::exchange(pierced_, {})) {
      if (unit->dead()) continue;
      tween(unit->monMov, 0, {To::noColour()});
      // One hit stands for all arrows in the unit: with an attack of 100, "arrowDamage" at 0.5 and
      // three arrows, it does 150 damage with a pow of -15.
      hurt(unit, attack() * para("arrowDamage") * arrows, {.realAtk = true, .pow = -5.0 * arrows, .autoFixPow = false});
      movieOn(unit, "mov.skill17starteffect", {.scale = 2, .fps = 20});
    }
    for (auto& arrow : std::exchange(stuck_, {}))
      if (arrow->parent()) arrow->gotoAndPlay(2);
  }

  std::vector<Pierced> pierced_;
  std::vector<Ref<BitMovieClip>> stuck_;
};

const bool known113 = Skills::add<Skill113DragonArrow>(113);
}  // namespace
