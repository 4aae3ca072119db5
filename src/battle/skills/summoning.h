#pragma once
// The base of skills that put new units on the field: make one, adjust what is special, release it.
//   auto worm = copy({.mode = YOUNG}, {.ability = 0.3, .apCost = 1});  release(worm, forward(4));
// A summon takes none of its side's places, keeps the side in the battle, and lives on when its caster dies.
#include "battle/skills/skill.h"
#include "game/model/monster_vo.h"

struct Figures {       // of a copy; what isn't named stays as it was cloned
  double ability = 1;  // times the original's attack, defence, dexterity and life
  std::optional<double> hp = {}, reach = {};
  std::optional<int> apCost = {};
  bool controlImmune = false;
};

class Summoning : public Skill {
 protected:
  static constexpr int EGG = MonsterVo::EGG, YOUNG = MonsterVo::YOUNG, GROWN = MonsterVo::GROWN;
  static constexpr uint32_t WHITE = 0xFFFFFF, RED = 0xFF0000;

  // Of the caster, in its place and facing its way; not on the field yet.
  BattleMon* copy(const CloneOptions& look, const Figures& figures) const;
  BattleMon* twin(const CloneOptions& look, const Figures& figures) const;  // the same, as high in the air as it is
  double lifeShare(const char* key) const { return mon->monVo->hpMax * para(key); }

  static void setLife(BattleMon* unit, double hp);  // full, and at least 1
  static void rename(BattleMon* unit, const std::string& name);
  static void label(BattleMon* unit, const std::string& name);       // only on its plate
  static void giveBlast(BattleMon* unit, double damage, int pow);    // at its death, as far as one that it inherited
  static void scatter(BattleMon* unit, Point around, int distance);  // at random, so far to each side
  static void holdFire(BattleMon* unit, double inSeconds);           // so that a squad strikes in turn
  // A unit's life ebbs, whatever poisons it besides; the first loss comes at once.
  static void drain(BattleMon* unit, double eachSecond, uint32_t colour);

  Point forward(double speed, double downward = 0) const { return {-facing() * speed, downward}; }
  void recoil() const { mon->engine->speedX = 0.5 * facing(); }
  void release(BattleMon* unit, Point speed = {}) const;  // it joins in a white flash
  void join(BattleMon* unit) const;                       // the same without flash and speed
};
