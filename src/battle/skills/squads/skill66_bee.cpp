// Three worker bees dash through their targets. Their stings ignore defence, and each sting costs the bee hit points.
#include "battle/skills/summoning.h"
#include "game/model/game_math.h"
#include "ui/texts/lang.h"

namespace {
class Skill66Bee : public Summoning {
  bool skillAi() override { return byChance(0.2); }

  void start() override {
    recoil();
    mon->showFace(Face::SPARKLE);
    for (Point speed : {forward(4, -7), forward(4, 7), forward(8)}) {
      auto bee = twin(
          {.oscale = mon->oscale * 0.7},
          {.ability = para("ability"), .hp = lifeShare("ability"), .reach = 200, .apCost = 1, .controlImmune = true});
      label(bee, lang("工蜂"));
      bee->monVo->spd_mov = 7;
      bee->buff->buff_atkspd(2, 10);
      bee->skilling.push_back(this);
      release(bee, speed);
    }
    sound("skill_slice");
  }

  int useBaseDamage(int, BattleMon* enemy, BulletView*, BattleMon* bee) override {
    // `guarded` is the damage that the target's defence will subtract later. It is added here, so that the sting
    // ignores defence.
    int guarded = toInt(enemy->all_def() * GameMath::countGuardPerDef());
    int sting = toInt(guarded + para("dmg") + attack() * para("dmgAdd"));
    bee->beHurt(DamageType::NONE, nullptr, bee->monVo->hpMax * para("dmgSelf"), {.realAtk = true, .jumpNum = false});
    shake(enemy);
    dash(bee, enemy->place(), 20);
    return sting;
  }
};

const bool known66 = Skills::add<Skill66Bee>(66);
}  // namespace
