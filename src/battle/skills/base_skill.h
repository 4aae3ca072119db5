#pragma once
// The part of a skill that units, the field and screens use: its table row, its cooldown, its cast, and hooks that
// change attacks. A skill without a caster can still provide its icon and tip. To write a skill, derive from Skill
// (skill.h).
#include "framework/drivers/cooldowner.h"
#include "game/tables/skill_row.h"

class BattleMon;
class BulletView;

class BaseSkill : public Object, public IDispose {
 public:
  static constexpr int TOP_LEVEL = SkillRow::TOP_LEVEL;

  BattleMon* mon = nullptr;  // the caster
  int type = 0, lv = 0;
  Cooldowner cder{0};
  int costReduce = 0;     // action points subtracted from the cost in the table
  double cdReduce = 0;    // share by which init() shortens the cooldown
  double chance = -1;     // probability that the AI casts it at each attempt; −1: 0.2
  bool startShow = true;  // false: there is no cast show, and activity() calls start()

  void init(BattleMon* caster);  // also calls onInit()
  virtual void activity();       // the cast; the caller pays the action points
  virtual void start() {}        // the effect, after the cast show
  virtual bool skillAi();        // true if the AI should cast it now
  virtual void pause() {}        // pauses running effects; the cooldown pauses automatically
  virtual void resume() {}
  void qucikCD() { cder.quickCooldown(); }
  void dispose() override {}  // called after the caster's death, and at the end of the battle

  // Hooks on the attacks of a unit. They are called while the skill is in the unit's list `skilling`, and are declared
  // in the order in which an attack calls them.
  virtual void onAttack(BattleMon* /*target*/) {}  // the unit attacks or shoots
  // The unit's attack or bullet hits. Returns the changed damage; 0 cancels the hit.
  virtual int useBaseDamage(int damage, BattleMon* /*enemy*/, BulletView* /*orNone*/, BattleMon* /*attacker*/) {
    return damage;
  }
  virtual double usePow(double pow, BattleMon* /*enemy*/) { return pow; }
  virtual void useBeAttack(BattleMon* /*attacker*/) {}  // the unit is hit

  const SkillLevel& table() const { return rowOf(type).level(lv); }
  int cd() const { return table().cd; }  // ms
  int cost() const { return table().cost - costReduce; }
  const std::string& name() const { return table().name; }
  const std::string& des() const { return table().des; }
  std::string imgsrc() const;
  std::string getTip() const;               // contains markup
  std::vector<const char*> movies() const;  // the movies that the skill may show (skill_movies.cpp)
  static const std::string& getName(int type, int lv = 1) { return rowOf(type).level(lv).name; }
  static const std::string& getDes(int type, int lv = 1) { return rowOf(type).level(lv).des; }

 protected:
  virtual void onInit() {}

 private:
  static const SkillRow& rowOf(int type);
};

struct SkillType {
  // Creates a skill without a caster. Returns null for 0, and for ids without a class.
  static Ref<BaseSkill> getSkill(int type, int lv = 1, double chance = -1);
};
