// Unit controllers that decide for a unit: its target, its path, its casts and what it spawns.
#include "battle/field/battle_ground.h"
#include "battle/script/spawning.h"
#include "battle/script/timed_mon_controller.h"
#include "battle/skills/base_skill.h"
#include "battle/unit/battle_mon.h"
#include "framework/maths/random.h"
#include "game/model/game_math.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
class MonControllerLockTarget : public TimedMonController {
  int interval() const override { return para["interval"].whole(1000); }
  void act() override {
    if (auto target = mon->ground.findMonByMid(para["mid"].big())) mon->targetMon = target;
  }
};

class MonControllerMonMaker : public TimedMonController {
  void act() override {
    auto unit = makeSpawn(mon->ground, para);
    if (!unit) return;
    unit->moveTo(mon->x + para["floatX"].num(), mon->y + para["floatY"].num());
    releaseSpawn(*unit, para);
  }
};

// Performs the entries of a list in turn, over and over. The first entry comes after "startTime". Each entry is
// followed by the wait at the same position in "times". If a whole round takes no longer than a frame, a rest follows,
// because its casts would otherwise pause the field forever.
class RotaMonController : public TimedMonController {
  static constexpr int FRAME = 17, REST = 1000;

  virtual const Value& entries() const = 0;
  virtual bool perform(const Value& entry) = 0;  // returns false to try the same entry again next time

  int interval() const override { return para["startTime"].whole(); }
  void act() override {
    if (!para["times"].none()) cd.otime = para["times"][flag].whole();
    round_ += std::max<int64_t>(cd.otime, 0);
    if (!perform(entries()[flag]) || ++flag < entries().list().size()) return;
    flag = 0;
    if (std::exchange(round_, 0) <= FRAME) cd.otime = REST;
  }

  size_t flag = 0;
  int64_t round_ = 0;  // ms waited in this round
};

// Casts the unit's skills in turn. These casts cost no action points and ignore cooldowns.
class MonControllerMonSkill : public RotaMonController {
  const Value& entries() const override { return para["skill"]; }
  bool perform(const Value& which) override {
    if (auto& skill = which.whole() == 1 ? mon->skill_1 : mon->skill_2) skill->activity();
    return true;
  }
};

class MonControllerMonSteps : public RotaMonController {
  const Value& entries() const override { return para["points"]; }
  bool perform(const Value& name) override {
    double haste = para["addSpd"].num(), hasteTime = para["addSpdTime"].num();
    if (haste > 0 && hasteTime > 0) mon->buff->buff_movespd(mon->all_movespd() * haste, hasteTime);
    auto& point = mon->ground.vo->mapPoints[name.text()];
    if (point.none()) {
      if (GameMath::ModeTrace) Alert::showMsg(lang("魔物路劲控制器找不到point[{0}]", name.text()));
      return false;
    }
    Point spot = Random::pointWithRect(point);
    mon->stopTargetMove();
    mon->targetPoint = {std::trunc(spot.x), std::trunc(spot.y)};
    return true;
  }
};

const bool conductKnown = MonControllers::add<MonControllerLockTarget>("lockTarget") &&
                          MonControllers::add<MonControllerMonMaker>("monMaker") &&
                          MonControllers::add<MonControllerMonSkill>("skill") &&
                          MonControllers::add<MonControllerMonSteps>("monSteps");
}  // namespace
