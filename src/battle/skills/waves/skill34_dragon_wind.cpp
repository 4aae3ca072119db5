// A wind over the whole field heals the allies one by one, and then blows the enemies away one by one.
#include <set>

#include "battle/skills/skill.h"
#include "game/model/monster_vo.h"

namespace {
class Skill34DragonWind : public Skill {
  bool skillAi() override { return byChance(0.1) && enemies().size() >= 2; }
  bool dressed() const { return mon->vo->skin == 5023011; }

  void activity() override {
    sound("skill_dragonWind");
    movieOn(mon, dressed() ? "mov.skill34start2" : "mov.skill34start", {.scale = 2.1, .fps = 24});
    Skill::activity();
  }

  void start() override {
    reached_.clear();
    ahead_ = -facing();
    change(Trait::ATTACKABLE, false);
    stop(on<&Skill34DragonWind::blow>(this));
    repeat(200, ENDLESS, on<&Skill34DragonWind::cure>(this));
    repeat(360, 12, on<&Skill34DragonWind::random>(this));
  }

  bool firstTime(BattleMon* unit) { return reached_.insert(unit).second; }

  void random() const {  // shows a gust of wind at a random place of the field
    movieAt(Point{double(Random::integer(100, 620)), double(Random::integer(236, 830))},
            dressed() ? "mov.skill34wind2" : "mov.skill34wind", {.scale = {1.2 * ahead_, 1.2}});
  }

  void cure() {
    for (auto ally : allies()) {
      if (!firstTime(ally)) continue;
      heal(ally, ally->monVo->hpMax * para("cure"));
      movieAt(ally, "mov.skill34hit", {.scale = {ahead_, 1}, .fps = 24});
      return;
    }
    stop(on<&Skill34DragonWind::cure>(this));
    repeat(300, ENDLESS, on<&Skill34DragonWind::blow>(this));
  }

  void blow() {
    for (auto unit : ground().findMonsByExcept()) {
      if (unit->team() != mon->team() && firstTime(unit)) return strike(unit);
      unit->addSpd(0.5 * ahead_, 0);
    }
    stop(on<&Skill34DragonWind::blow>(this));
    restore();
  }

  void strike(BattleMon* enemy) const {
    hurt(enemy, attack() * para("damage"), {.isCrit = true, .pow = 14});
    if (dressed())
      movieAt(enemy, "mov.skill34hit2", {.scale = {1.4 * ahead_, 1.4}, .fps = 30});
    else
      movieAt(enemy, "mov.skill34hit", {.scale = {1.2 * ahead_, 1.2}, .fps = 24});
  }

  std::set<BattleMon*> reached_;
  double ahead_ = 1;  // direction of the wind; 1: to the right, −1: to the left
};

const bool known34 = Skills::add<Skill34DragonWind>(34);
}  // namespace
