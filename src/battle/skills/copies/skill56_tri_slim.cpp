// The caster splits into three slimes of different kinds, and dies.
#include "battle/skills/copies/division.h"
#include "game/model/monster_vo.h"

namespace {
// Division calls divide() at the start of the skill. It picks the slime kinds, lets addSlime()
// build each slime from the caster's current values, and finally kills the caster.
class Skill56TriSlim : public Division {
  bool skillAi() override { return byChance(0.1); }

  void activity() override {
    movieAt(mon, "mov.skill56start", {.scale = 2, .fps = 24});
    Division::activity();
  }

  void divide() override {
    // The four kinds are shuffled and the first three are taken, so no kind appears twice.
    auto kinds = Random::randomArr<int>({1001010_monster, 1001020_monster, 1001030_monster, 1001040_monster});
    addSlime(kinds[0], {-4, -4});
    addSlime(kinds[1], {-4, 4});
    addSlime(kinds[2], {4, 0});
    // This must come after the slimes, because their hit points are a share of mon->hp(). Twice
    // the remaining hit points are dealt: 600 for a caster with 300.
    mon->beHurt(DamageType::SELF_SKILL, nullptr, 2.0 * mon->hp(),
                {.realAtk = true, .pow = 0, .origin = Point{1, 1}, .flashColor = WHITE});
  }

  void addSlime(int kind, Point speed) const {
    auto slime = ground().makeBattleMon(kind, mon->vo->level, mon->team(), GROWN, mon->oscale, {}, mon->monVo->equips);
    if (!slime) return;
    double share = para("ability");
    auto& record = *slime->monVo;
    setLife(slime, mon->hp() * share);
    record.atk = toInt(attack() * share);
    record.def = toInt(mon->all_def() * share);
    record.dex = toInt(mon->all_dex() * share);
    record.summonUnit = true;
    // The level can be passed on only if both units have a first skill.
    if (slime->skill_1 && mon->skill_1) {
      slime->skill_1->lv = record.skill_1_lv = mon->skill_1->lv;
      slime->skill_1->init(slime);  // initialises the skill again, because its cooldown depends on the level
    }
    // If the caster carries a death blast, the slimes get it too.
    if (auto& blast = mon->buff->deadBoom) giveBlast(slime, blast->atk, blast->pow);
    slime->moveTo(mon->x, mon->y);
    release(slime, speed);
  }
};

const bool known56 = Skills::add<Skill56TriSlim>(56);
}  // namespace
