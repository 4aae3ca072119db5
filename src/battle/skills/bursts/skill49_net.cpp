// Throws nets at the enemies with the fewest hit points, and drags them to the caster.
#include "battle/skills/skill.h"
#include "framework/maths/angler.h"

namespace {
// activity() chooses the enemies and shows the nets; start() then stuns, hurts and drags the same
// ones.
class Skill49Net : public Skill {
  bool skillAi() override { return byChance(0.15) && enemies().size() >= 3; }
  bool dressed() const { return hasSkinOrType(4040011); }

  void activity() override {
    movieOn(mon, dressed() ? "mov.skill49startB" : "mov.skill49start", {.scale = 1.6, .fps = 24, .offset = {0, 40}});
    pose(600);
    caught_ = only(enemies(), [](BattleMon* enemy) { return !enemy->monVo->isObject; });
    std::ranges::stable_sort(caught_, {}, &BattleMon::hp);
    // Sorted by hit points, 900, 300 and 500 with "num" 2 leave 300 and 500. The test matters
    // because resize() would otherwise fill a shorter list with null pointers.
    if (std::ssize(caught_) > whole("num")) caught_.resize(whole("num"));
    for (auto enemy : caught_) throwNet(enemy);
    Skill::activity();
  }

  void throwNet(BattleMon* enemy) const {
    // Nets play more slowly at close range: 120 px gives a pace of 0.5 and 22 fps, and from 240 px
    // on it stays at 1 and 45 fps.
    double pace = std::clamp(distanceTo(enemy->place()) / 240, 0.2, 1.0);
    enemy->showFace(Face::EXCLAMATION);
    movieOn(enemy, dressed() ? "mov.skill49B" : "mov.skill49",
            {.fps = int(45 * pace), .rotation = 180 + Angler::getP2P(mon->x, mon->y, enemy->x, enemy->y)});
  }

  void start() override {
    for (auto enemy : std::exchange(caught_, {})) {
      // An enemy may die during the cast show.
      if (enemy->dead()) continue;
      stun(enemy, seconds("time"), UNSEEN);
      enemy->buff->addBuffMov("mov.BuffStun", "stun", 2000, {.at = ABOVE, .scale = 1, .fps = 24, .stopMove = true});
      // The negative pow pulls towards the caster instead of throwing back.
      hurt(enemy, attack() * para("atk"), {.isCrit = true, .pow = -20, .autoFixPow = false});
    }
  }

  Mons caught_;
};

const bool known49 = Skills::add<Skill49Net>(49);
}  // namespace
