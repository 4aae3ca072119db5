// Delivers bombs, one after the other, to where the enemies stood at the cast. Each bomb explodes after three seconds.
#include "battle/skills/summoning.h"

namespace {
// start() shuffles the enemies and schedules one callBoom() for each bomb, 1.5 seconds apart. A
// bomb is a summoned unit that burns up its own hit points through a buff, and its death sets off
// the blast described in deadBoom.
class Skill53Express : public Summoning {
  static constexpr int BOMB = 9998012_monster, FUSE = 100, BURNT_EACH_SECOND = 25;

  bool skillAi() override { return byChance(0.2) && hasLivingTarget(); }

  void activity() override {
    movieOn(mon, "mov.skill53start2", {.at = FEET, .scale = 1.5, .fps = 12, .layer = UNDER});
    if (!enemies().empty()) Skill::activity();
  }

  void start() override {
    auto targets = Random::randomArr(enemies());
    if (targets.empty()) return;
    sound("skill_pigeon");
    for (int i = 0; i < whole("num"); ++i) {
      // Bombs go round the list when there are fewer enemies than bombs: two enemies and five
      // bombs give 0, 1, 0, 1, 0. The check for an empty list above also prevents a division by
      // zero here.
      auto target = targets[i % targets.size()];
      later(1500 * i, on<&Skill53Express::callBoom>(this, target, target->place()));
    }
  }

  void callBoom(BattleMon* target, Point address) {
    // A dead target loses only the warning effects. The bomb still comes to the stored place.
    if (!target->dead()) {
      movieOn(target, "mov.skill53start", {.at = FEET, .scale = 1.5, .fps = 24, .layer = UNDER});
      flash(target, 900, WHITE, 0.6);
    }
    auto bomb = ground().makeBattleMon(BOMB, 1, mon->team());
    if (!bomb) return;
    auto& record = *bomb->monVo;
    record.isObject = record.moveImmune = record.summonUnit = true;
    record.def = 0;
    record.joinAction = "drop";
    setLife(bomb, FUSE);
    scatter(bomb, address, 5);
    // Four burns of 25 use up the 100 hit points, well within the 6000 ms of the buff.
    bomb->buff->buff_hps(-BURNT_EACH_SECOND, 6000, {.color = RED});
    bomb->buff->deadBoom = DeadBoom{.atk = toInt(para("damage") + para("damageAdd") * attack())};
    ground().addSummon(bomb);
  }
};

const bool known53 = Skills::add<Skill53Express>(53);
}  // namespace
