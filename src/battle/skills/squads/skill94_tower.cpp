// Two turrets that collapse when they have used up their shots. Their hits also hurt the enemies around the target. So
// do all hits of the caster, even if this skill was never cast.
#include "battle/skills/summoning.h"
#include "framework/frames/net_bit_img.h"
#include "game/model/game_math.h"
#include "ui/texts/lang.h"

namespace {
class Skill94Tower : public Summoning {
  static constexpr int TURRET = 9998019_monster, OTHER_TURRET = 9998020_monster, OTHER_LOOK = 5082011;

  void onInit() override {
    // Preloads the picture, so that it doesn't load during the fight.
    make<NetBitImg>()->loadNow("data/img/monster/q/9998019_q_2.png");
    arm();
  }

  bool skillAi() override {
    double near = 0.8 * para("atkDis");
    return byChance(0.4) && !enemiesNear(mon, near, near).empty();
  }

  void activity() override {
    Skill::activity();
    sound("skill_flash");
    movieOn(mon, "mov.skill28start", {.scale = 1.6, .fps = 24});
  }

  void start() override {
    for (auto enemy : enemiesNear(mon, 100, 100)) hurt(enemy, 30, {.pow = 8});
    recoil();
    sound("effect_build");
    build(forward(30, 50), 0.5);
    build(forward(30, -50), 0);
    sound("skill_slice");
  }

  void build(Point offset, double lateByShots) {
    auto turret = copy({.oscale = 0.85, .mode = GROWN, .type = hasSkinOrType(OTHER_LOOK) ? OTHER_TURRET : TURRET},
                       {.ability = para("ability"),
                        .hp = lifeShare("ability"),
                        .reach = para("atkDis"),
                        .apCost = 1,
                        .controlImmune = true});
    label(turret, lang("自律炮台"));
    turret->move(offset.x, offset.y);
    turret->monVo->atk = toInt(para("baseDamage") + para("atkAdd") * attack());
    turret->monVo->moveImmune = true;
    turret->skilling.push_back(this);
    leftNum_[turret] = whole("num");
    ground().addSummon(turret);
    turret->buff->buff_stun(1000 + turret->cd_atk.otime * lateByShots);

    movieAt(turret, "mov.hit94", {.scale = 2, .fps = 24});
    movieOn(turret, "mov.BuffAtk2", {.at = FEET, .scale = {2.5, 1}, .fps = 40, .layer = UNDER});
    tween(turret->container, 0.8, {To::scaleX(0.3), To::scaleY(5)},
          {.ease = Ease::elasticOut, .delay = 0.01, .from = true});
    flash(turret, 900, WHITE);
  }

  int useBaseDamage(int damage, BattleMon* enemy, BulletView*, BattleMon* attacker) override {
    int dealt = GameMath::damage(damage, attacker->all_dex(), enemy->all_dex(), enemy->all_def(), enemy->all_defdama());
    for (auto other : enemiesNear(enemy, para("paraW") / 2, para("paraH") / 2))
      other->beHurt(DamageType::SKILL, attacker, dealt * para("areaDamage"),
                    {.realAtk = true, .pow = 1, .origin = enemy->place()});
    if (leftNum_.contains(attacker)) countShot(attacker);
    return damage;
  }

  void countShot(BattleMon* turret) {
    if (int left = --leftNum_[turret]; left > 0)
      return turret->beCure(DamageType::SKILL, left, false, false);  // also shows the remaining shots above the turret
    turret->monVo->hp = 0;
    turret->checkDead();
  }

  std::map<const BattleMon*, int> leftNum_;  // remaining shots of each turret
};

const bool known94 = Skills::add<Skill94Tower>(94);
}  // namespace
