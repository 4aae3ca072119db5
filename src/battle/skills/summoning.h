#pragma once
// The base class of skills that add units to the field: create a unit, adjust it, and release it.
//   auto worm = copy({.mode = YOUNG}, {.ability = 0.3, .apCost = 1});  release(worm, forward(4));
// Summoned units don't count towards their side's limit. But a side isn't defeated as long as one of them is alive.
// They aren't removed when their caster dies.
#include "battle/skills/skill.h"
#include "game/model/monster_vo.h"

struct CopyAttributes {  // attributes of a copy; unset ones keep the cloned value
  double ability = 1;    // factor for the original's attack, defence, dexterity and hit points
  std::optional<double> hp = {}, reach = {};
  std::optional<int> apCost = {};
  bool controlImmune = false;
};

class Summoning : public Skill {
 protected:
  static constexpr int EGG = MonsterVo::EGG, YOUNG = MonsterVo::YOUNG, GROWN = MonsterVo::GROWN;
  static constexpr uint32_t WHITE = 0xFFFFFF, RED = 0xFF0000;

  // Creates a copy of the caster, at its place and facing the same way. The copy isn't on the field yet.
  BattleMon* copy(const CloneOptions& look, const CopyAttributes& attributes) const;
  // Like copy(), but the new unit is also at the caster's height in the air.
  BattleMon* twin(const CloneOptions& look, const CopyAttributes& attributes) const;
  double lifeShare(const char* key) const { return mon->monVo->hpMax * para(key); }

  static void setLife(BattleMon* unit, double hp);  // sets the current and the maximum hit points, at least 1
  static void rename(BattleMon* unit, const std::string& name);
  static void label(BattleMon* unit, const std::string& name);  // changes the name only on its plate
  // Adds an explosion at the unit's death. If the unit already has an explosion, only the radius of that explosion is
  // kept.
  static void giveBlast(BattleMon* unit, double damage, int pow);
  static void scatter(BattleMon* unit, Point around, int distance);  // random place, up to `distance` to each side
  // Delays the first attack, so that the units of a squad attack in turn.
  static void holdFire(BattleMon* unit, double inSeconds);
  // The unit loses hit points each second, in addition to any poison. The first loss is immediate.
  static void drain(BattleMon* unit, double eachSecond, uint32_t colour);

  Point forward(double speed, double downward = 0) const { return {-facing() * speed, downward}; }
  void recoil() const { mon->engine->speedX = 0.5 * facing(); }
  void release(BattleMon* unit, Point speed = {}) const;  // adds the unit to the field with a white flash
  void join(BattleMon* unit) const;                       // adds the unit to the field without a flash, standing still
};
