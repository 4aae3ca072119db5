// The caster turns to stone, and five waves make the enemies around it attack only the caster.
#include "battle/skills/support/stone_form.h"

namespace {
class Skill80StoneMode : public StoneForm {
  bool skillAi() override { return byCrowd(165, 100); }

  void activity() override {
    Skill::activity();
    mon->showFace(Face::HEART);
    pose(600);
  }

  void start() override {
    if (auto stone = turnToStone(whole("time"), true))
      tween(stone, 0.5, {To::y(-mon->cacheHeight / 2.0), To::alpha(0.4)});
    tween(mon->container, 0.5, {To::y(0)});
    sound("skill_vampier");
    pulse(1000, 5, on<&Skill80StoneMode::wave>(this));
  }

  void wave() {
    sound("skill_vampier");
    mon->monMov->statusBeforeAtk();
    movieOn(mon, "mov.skill21start", {.at = FEET, .scale = {5, 3}, .fps = 24, .layer = UNDER});
    for (auto enemy : enemiesNear(mon, 150, 100)) taunt(enemy, mon, 1000);
  }
};

const bool known80 = Skills::add<Skill80StoneMode>(80);
}  // namespace
