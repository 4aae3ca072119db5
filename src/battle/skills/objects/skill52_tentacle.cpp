// Places a totem beside each victim. The totem holds its victim and drains its hit points, until the totem is
// destroyed.
#include "battle/script/base_mon_controller.h"
#include "battle/skills/summoning.h"
#include "battle/unit/battle_mon_info_ui.h"
#include "ui/texts/lang.h"

namespace {
// activity() chooses the victims and plants a totem for each, then start() stuns those that are
// still alive. targetmons_ carries the choice from one to the other. After that the totems work
// alone, through controllers that drain, stun and weaken the victim.
class Skill52Tentacle : public Summoning {
  static constexpr int TOTEM = 9998007_monster, HOLD = 2000;
  static constexpr uint32_t PURPLE = 0xCE00DE;

  bool skillAi() override { return Skill::skillAi() && !enemiesAhead().empty(); }

  void activity() override {
    pose(1500);
    // Immune enemies are removed before the choice, so they do not use up any of the num places.
    auto open = only(enemies(), [](BattleMon* enemy) { return !enemy->monVo->buffImmune; });
    targetmons_ = someOf(open, whole("num"));
    for (auto victim : targetmons_) plantTotem(victim);
    if (!targetmons_.empty()) {
      sound("skill_demonEye");
      movieAt(mon, "mov.skill15", {.scale = 2, .fps = 20, .rotation = turn(0, 359)});
    }
    Skill::activity();
  }

  void start() override {
    for (auto victim : targetmons_) {
      // A victim can die between the choice in activity() and this step.
      if (victim->dead()) continue;
      movieOn(victim, "mov.skill15hit", {.scale = 1.5, .fps = 24});
      stun(victim, HOLD);
      victim->showFace(Face::EXCLAMATIONS);
      shake(victim);
    }
  }

  void plantTotem(BattleMon* victim) const {
    flash(victim, 900, PURPLE);
    auto totem = ground().makeBattleMon(TOTEM, 10, mon->team(), GROWN, 0, lang("{0}之咒", victim->monVo->name));
    // Without a totem the victim escapes the lasting curse, but start() still stuns it once.
    if (!totem) return;
    totem->monVo->isObject = totem->monVo->moveImmune = true;
    totem->monVo->def = 0;
    setLife(totem, para("hp"));
    // A slightly larger y draws the totem in front of its victim.
    totem->moveTo(victim->x, victim->y + 8);
    totem->faceTo(Random::direction());
    totem->monMov->statusWalk(250);
    totem->ui->keepShow(true);

    // Adds a controller that belongs to the totem but acts on the victim, so it ends when the totem dies.
    auto curse = [&](const char* type, const Value& numbers) {
      totem->controllers.push_back(
          MonControllerType::buildByObject(Value::object({{"type", type}, {"para", numbers}}), *victim));
    };
    // The negative sign turns the change of hit points into a loss: a damage of 30 gives -30 each
    // second.
    curse("hp", Value::object({{"interval", 1000}, {"hp", -para("damage")}}));
    // The stun lasts exactly as long as the interval, so each one takes over where the last ends,
    // and the victim is free within HOLD ms once the totem is gone.
    curse("buff", Value::object({{"interval", HOLD}, {"buff", "stun"}, {"time", HOLD}, {"movType", int(STARS)}}));
    curse("buff", Value::object({{"interval", HOLD}, {"buff", "powdef"}, {"time", HOLD}, {"num", 1}}));
    flash(totem, 900, PURPLE);
    // The totem enters the field last, when its life, place and curses are set.
    ground().addSummon(totem);
  }

  Mons targetmons_;
};

const bool known52 = Skills::add<Skill52Tentacle>(52);
}  // namespace
