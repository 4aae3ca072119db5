// The caster stands still, well protected, while white blood cells gather around its target. Each attack costs a cell
// hit points.
#include "battle/skills/summoning.h"
#include "ui/texts/lang.h"

namespace {
class Skill102Backup : public Summoning {
  static constexpr int CELL = 9999048_monster;

  bool skillAi() override { return byCrowd(185, 100); }

  void activity() override {
    auto target = targetOrNearest();
    // Must be set before the base activity, because start() reads it. An empty value tells start()
    // that there is no target, and also clears the place of the previous cast.
    point_ = target ? std::optional(target->place()) : std::nullopt;
    if (target) {
      mon->monMov->statusBeforeAtk();
      mon->showFace(Face::EXCLAMATIONS, 1200);
      movieOn(target, "mov.skill53start", {.at = FEET, .scale = 1.3, .fps = 24, .layer = UNDER});
    }
    Skill::activity();
    // Without a target start() does nothing, so the cost is given back.
    if (!target) refund();
  }

  void start() override {
    if (!point_) return;
    int time = seconds("time");
    mon->buff->buff_defdama(para("defdama"), time);
    mon->buff->addStandardMov("def", 1, time);
    mon->buff->buff_stun(time);
    mon->buff->buff_powdef(20, time);
    pose(time);
    // With num = 3, the cells come after 0, 100 and 200 ms. Through `i` they also hold their fire
    // for 0, 0.4 and 0.8, so they don't strike together.
    for (int i = 0; i < whole("num"); ++i) Caller::delayCall(on<&Skill102Backup::addMon>(this, i, *point_), 100 * i);
  }

  void addMon(int i, Point rally) {
    auto cell = copy(
        {.type = CELL},
        {.ability = para("ability"), .hp = lifeShare("ability"), .reach = 100, .apCost = 0, .controlImmune = true});
    rename(cell, lang("白血球"));
    scatter(cell, rally, 40);
    // Turns the cell toward the rally point: one to the left of it gets -1 and faces right.
    cell->faceTo(cell->x < rally.x ? -1 : 1);
    cell->monVo->pow = 1;
    cell->container->y = 0;
    // Lets useBaseDamage() below run for the attacks of this cell.
    cell->skilling.push_back(this);
    movieOn(cell, "mon.skill102SkillStart", {.at = FEET, .scale = 1.2, .fps = 30});
    holdFire(cell, 0.4 * i);
    release(cell);
  }

  // The cell pays a share of its full hit points, however many are left: with hpMax 200 and
  // selfDamage 0.1, 20 per attack. The damage to the enemy stays unchanged.
  int useBaseDamage(int damage, BattleMon*, BulletView*, BattleMon* cell) override {
    cell->beHurt(DamageType::SKILL, nullptr, cell->monVo->hpMax * para("selfDamage"), {.realAtk = true});
    return damage;
  }

  std::optional<Point> point_;  // where the cells of this cast gather
};

const bool known102 = Skills::add<Skill102Backup>(102);
}  // namespace
