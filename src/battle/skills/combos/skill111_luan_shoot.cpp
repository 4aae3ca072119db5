// With each of its next shots, the caster also shoots at other enemies ahead, and jumps back. If the skill is cast
// again before it ends, the additional shots of both casts are fired.
#include "battle/skills/skill.h"
#include "framework/maths/angler.h"
#include "monsters/attacks/base_attack.h"

namespace {
class Skill111LuanShoot : public Skill {
  bool skillAi() override { return byChance(0.2) && !enemies().empty(); }

  void start() override {
    volleys_ = 0;
    mon->skilling.push_back(this);
    mon->buff->buff_atkspd(0.2, 3000);
  }

  void onAttack(BattleMon* target) override {
    auto others = enemiesAhead();
    std::erase(others, target);
    if (others.empty()) return;
    others = Random::randomArr(others);
    bool onceEach = para()["once"].flag(true);
    for (size_t i = 0; int(i) < whole("arrowNum") && (i < others.size() || !onceEach); ++i) {
      auto other = i < others.size() ? others[i] : Random::element(others);
      showBowAt(other);
      Caller::delayCall(on<&Skill111LuanShoot::loose>(this, other), int(i + 1) * 60);
    }
    showBowAt(target);
    sound("hit_bow");
    pose(300);
    dodge();
    if (++volleys_ >= whole("timeNum")) disarm();
  }

  void loose(BattleMon* enemy) {
    mon->addEffectSound(mon->monVo->attack->sound_start_snd());
    mon->onAttack(enemy, toInt(attack() * para("damage")), 0, false);
  }

  void showBowAt(const BattleMon* enemy) const {
    double toward = Angler::getP2P(enemy->x, enemy->y, mon->x, mon->y);
    movieAt(mon, "mov.hit105b", {.scale = 1.5, .fps = 50, .rotation = toward + 180});
  }

  void dodge() const {
    dodgeBullets();
    mon->buff->buff_powdef(3, 1000);
    flash(refTo(mon), 500, 0xFFFF00, 0.4);
    sound("skill_speed");
    dash(mon, {mon->x + 45 * facing(), mon->y + (volleys_ % 2 == 0 ? -90 : 90)}, 9);
  }

  int volleys_ = 0;
};

const bool known111 = Skills::add<Skill111LuanShoot>(111);
}  // namespace
