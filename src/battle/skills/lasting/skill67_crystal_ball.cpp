// A blow that encloses its target in a crystal. After a second, or when the target dies, shards fly at the enemies
// around.
#include "battle/skills/empowered_hit.h"
#include "game/model/qel_event.h"

namespace {
class Skill67CrystalBall : public EmpoweredHit {
  static constexpr int SHUT = 1000, MOST_SHARDS = 12;

  bool skillAi() override { return byChance(0.3); }

  void activity() override {
    Skill::activity();
    pose(1000);
    movieOn(mon, "mon.skill67start", {.scale = 1.5, .fps = 24});
    sound("effect_stars");
  }

  void start() override { armStrike(); }

  double empower(int, BattleMon* enemy, BulletView*) override {
    release();
    encased_ = enemy;
    // Doesn't use listen(), because such a listener is removed when the caster dies. The crystal stays, and must still
    // burst.
    enemy->addEventListener(BattleEvent::MONSTER_DEAD, on<&Skill67CrystalBall::startBlast>(this));
    Caller::delayCall(on<&Skill67CrystalBall::startBlast>(this), SHUT);
    stun(enemy, SHUT, UNSEEN);
    showCrystal(enemy);
    return attack() * para("baseAtk");
  }

  double land(double pow, BattleMon*) override { return pow + 4; }

  static void showCrystal(BattleMon* enemy) {
    auto& buff = *enemy->buff;
    buff.addBuffMov("mov.BuffStone", "stun2", SHUT, {.scale = 1, .fps = 24, .stopMove = true, .preCheck = false});
    if (auto glow = buff.addBuffMov("mov.BuffFlash", "stun3", SHUT, {.scale = 1, .preCheck = false})) {
      glow->alpha = 0;
      tween(glow, SHUT / 1000.0, {To::alpha(1), To::scaleX(1.6), To::scaleY(1.6)});
    }
    // Tints monMov, because the flash of every hit replaces the colour of the container.
    tween(enemy->monMov, SHUT / 1000.0, {To::tint(0xFFFF99, 1)});
    movieOn(enemy, "mov.bullet51", {.scale = 1.5, .fps = 24});
    shake(enemy);
  }

  BattleMon* release() {
    if (!encased_) return nullptr;
    encased_->removeEventListener(BattleEvent::MONSTER_DEAD, on<&Skill67CrystalBall::startBlast>(this));
    tween(encased_->monMov, 0, {To::noColour()});
    return std::exchange(encased_, nullptr);
  }

  void startBlast() {
    Caller::stopCall(on<&Skill67CrystalBall::startBlast>(this));
    auto enemy = release();
    sound("glass_break", 1.4);
    sound("skill_boom");
    movieOn(enemy, "mov.skill67", {.scale = 3, .fps = 30, .layer = UNDER});
    shake(enemy);
    auto around = enemiesNear(enemy, para("w"), para("h"));
    if (around.size() > MOST_SHARDS) around.resize(MOST_SHARDS);
    for (auto other : around)
      shoot(other, "58", attack() * para("areaAtk"), {.from = enemy, .pow = 6, .skillBullet = true});
  }

  BattleMon* encased_ = nullptr;
};

const bool known67 = Skills::add<Skill67CrystalBall>(67);
}  // namespace
