#pragma once
// What units, the field and screens know of a skill: its row of the table, its cooldown, its cast, and the hooks by
// which it rides on blows. One that was never given a caster serves for its icon and its tip. To write a skill, derive
// from Skill (skill.h).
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
  int costReduce = 0;     // action points less than its row says
  double cdReduce = 0;    // share by which init() makes the cooldown shorter
  double chance = -1;     // of the usual AI's casting at each try; −1: one in five
  bool startShow = true;  // false: start() runs inside activity()

  void init(BattleMon* caster);  // then onInit()
  virtual void activity();       // the cast; whoever calls it sees to the action points
  virtual void start() {}        // the effect, after the cast show
  virtual bool skillAi();        // whether the AI wants to cast it now
  virtual void pause() {}        // what it has under way; its cooldown stands by itself
  virtual void resume() {}
  void qucikCD() { cder.quickCooldown(); }
  void dispose() override {}  // after the caster's death, and at the end of the battle

  // While it stands in a unit's `skilling`, in the order in which they come for one blow.
  virtual void onAttack(BattleMon* /*target*/) {}  // that unit strikes or shoots
  // Its blow or bullet lands; 0 cancels it.
  virtual int useBaseDamage(int damage, BattleMon* /*enemy*/, BulletView* /*orNone*/, BattleMon* /*attacker*/) {
    return damage;
  }
  virtual double usePow(double pow, BattleMon* /*enemy*/) { return pow; }
  virtual void useBeAttack(BattleMon* /*attacker*/) {}  // that unit is struck

  const SkillLevel& table() const { return rowOf(type).level(lv); }
  int cd() const { return table().cd; }  // ms
  int cost() const { return table().cost - costReduce; }
  const std::string& name() const { return table().name; }
  const std::string& des() const { return table().des; }
  std::string imgsrc() const;
  std::string getTip() const;  // with markup
  static const std::string& getName(int type, int lv = 1) { return rowOf(type).level(lv).name; }
  static const std::string& getDes(int type, int lv = 1) { return rowOf(type).level(lv).des; }

 protected:
  virtual void onInit() {}

 private:
  static const SkillRow& rowOf(int type);
};

struct SkillType {
  // A new one without a caster; none for 0, and for an id that no class has.
  static Ref<BaseSkill> getSkill(int type, int lv = 1, double chance = -1);
};
