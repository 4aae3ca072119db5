// A boss's two helpers bring barrels. The boss shoots at the barrels until they burst and confuse the keeper's
// monsters. Only scripts cast this skill, in battles that have the helpers.
#include "battle/script/base_mon_controller.h"
#include "battle/skills/summoning.h"

namespace {
// activity() sets out the barrels and start() has the boss shoot at them in turn, with targetMons_
// as the link between the two. Each barrel is a unit with its own controller, which holds the
// numbers of the gas, so the skill itself only deals the shots.
class Skill47GasTon : public Summoning {
  static constexpr int BARREL = 9998005_monster, HELPERS[] = {10001, 10002}, SPARE = 10003;

  bool skillAi() override { return false; }

  void activity() override {
    // start() aims at whatever is in this list, so barrels of an earlier cast must go.
    targetMons_.clear();
    sound("skill_speed");
    Skill::activity();
    for (int mid : HELPERS) {
      auto helper = ground().findMonByMid(mid);
      if (!helper) continue;
      if (auto barrel = addBarrel(mid, BattleTeamVo::PLAYER, 0.66, 240, helper->place())) targetMons_.push_back(barrel);
      runBack(helper);
    }
    // This barrel belongs to the other team and stays out of targetMons_, so the boss does not aim
    // at it.
    addBarrel(SPARE, BattleTeamVo::ENEMY, BattleMon::OSCALE, 60, {mon->x - 55, mon->y + Random::integer(-15, 15)});
    ground().sortContainer();
  }

  void runBack(BattleMon* helper) const {
    helper->faceTo(-mon->curFaceto());
    tween(refTo(helper), 1, {To::x(mon->x - 15 * facing())});
    // One repeat with yoyo plays the rise backwards: 0.4 seconds up and 0.4 down, which ends
    // before the run of one second does.
    tween(helper->container, 0.4, {To::y(-70).by()}, {.ease = Ease::cubicOut, .repeat = 1, .yoyo = true});
  }

  BattleMon* addBarrel(int id, int team, double scale, int hp, Point place) const {
    auto barrel = ground().makeBattleMon(BARREL, 1, team, GROWN, scale);
    if (!barrel) return nullptr;
    setLife(barrel, hp);
    barrel->setModeItem(false);
    barrel->moveTo(place.x, place.y);
    auto gas = Value::object({{"w", 150}, {"h", 100}, {"pow", 5}, {"time", 4000}, {"exceptTeam", BattleTeamVo::ENEMY}});
    barrel->controllers.push_back(MonControllerType::buildByObject(
        Value::object({{"id", std::to_string(id)}, {"type", "hunluanBoom"}, {"para", gas}}), *barrel));
    ground().addSummon(barrel);
    return barrel;
  }

  void start() override {
    // Must come before the trait changes, because only the last fire() restores it.
    if (targetMons_.empty()) return;
    change(Trait::ATTACKABLE, false);
    volley(310, whole("num") + 1, on<&Skill47GasTon::fire>(this));
  }

  void fire(int left) {
    // Comes before the check for death, so that the trait is restored even if the boss died during
    // the volley.
    if (left == 0) restore();
    if (mon->dead()) return;
    mon->container->scaleX = mon->oscale + 0.1;
    tween(mon->container, 0.1, {To::scaleX(mon->oscale)});
    // With num = 3, left runs 3, 2, 1, 0 and the index runs 0, 1, 0, 1. If only one barrel was
    // made, the turns of the second pass without a shot.
    size_t which = (whole("num") - left) % std::size(HELPERS);
    if (which >= targetMons_.size()) return;
    mon->faceToward(targetMons_[which]->x);
    mon->onAttack(targetMons_[which], toInt(mon->monVo->atk * para("damage")), 2);
  }

  Mons targetMons_;
};

const bool known47 = Skills::add<Skill47GasTon>(47);
}  // namespace
