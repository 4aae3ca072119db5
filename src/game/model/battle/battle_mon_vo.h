#pragma once
// The values of one unit in a battle. They are made from a keeper's monster, read from a battle record, or copied for a
// summoned unit. BattleMon stores them as `monVo` and changes them during the battle.
#include "runtime/core/fields.h"

class BaseAttack;
class MonsterVo;

class BattleMonVo : public Object, public IFields {
 public:
  FIELDS_IN_CPP  // the members that are read from battle records

  static constexpr const char* FROM_MASTER = "master";
  static constexpr int BOSS = -1;  // value of bossPoint: all damage to this unit counts as boss points

  void buildByMonster(const Ref<MonsterVo>& mon);
  void buildSpecialByMonster(const Ref<MonsterVo>& mon);  // adds the effects of equipment; call after buildByMonster()
  // With "autoValue" in the record, species and level determine the values. Otherwise the record contains them.
  void buildByObject(const Value& record, double scaleAbility = 1, double scaleHp = 1);
  static constexpr int EQUIP_STUN_SECONDS = 2;
  Ref<BattleMonVo> clone(int changeMode = -1, int changeType = -1) const;  // for a summoned unit; −1 keeps mode or type

  // Returns true if a script that contains `id` refers to this unit. Scripts only refer to units of the battle record,
  // but a keeper's monster may have the same id.
  bool isNamed(int64_t id) const { return mid == id && from != FROM_MASTER; }
  bool counter(const BattleMonVo& target) const;  // true if its element beats the target's
  double hpPercent() const { return double(hp) / hpMax; }

  Ref<MonsterVo> monsterVo;
  int64_t mid = 0;  // id of the unit in the battle
  int type = 0, mode = 0, level = 0, element = 0;
  std::string name;
  int team = 2, teamPos = 0;
  std::string from = "stage";
  int zl = 0;               // combat power
  std::vector<int> equips;  // item types of the unit's equipment

  int hp = 0, hpMax = 0, atk = 0, def = 0, dex = 0;
  double crit = 0;             // percent; NAN if the record doesn't set it: then there are no critical hits
  double pow = 0, powdef = 0;  // strength of knock-back, and resistance to it
  int apCost = 0, apCostSave = 0;
  bool dead = false;

  // Speed in px per frame, ms between attacks, and reach. −1: the value from the monster's row.
  double spd_mov = -1, spd_atk = -1, atk_dis = -1;
  Ref<BaseAttack> attack;  // set by BattleMon
  std::string attackArea;  // the unit only attacks targets inside this area of the field

  int ai = 0, ai_search = 2;  // how well it uses skills and chooses targets; −1: the value of its side
  bool autoTarget = true;     // false: enemies attack it only if there is no other target
  std::string joinPoint;      // where the unit enters: a point of the field, or "mon_" and the id of a unit
  int joinTime = -1;          // when the unit enters, in seconds of the battle
  std::string joinAction = "auto";
  int wave = 1;
  Value controller;      // records of the unit's scripted controllers
  double setOScale = 0;  // factor of the unit's size; 0: unchanged

  bool countUnit = true;  // counts toward the maximum number of units on the field (numMax)
  bool isObject = false, summonUnit = false, leader = false;
  bool protectTarget = false, destroyTarget = false;
  bool buffImmune = false, moveImmune = false, controlImmune = false;
  bool apRecovery = false;  // restores action points if the unit joins after the battle has begun
  // Boss points for killing this unit. BOSS: all damage to the unit counts instead.
  int bossPoint = 0;
  bool abilityScaled = false;  // true: the battle's scaleAbility and scaleHp aren't applied

  int skill_1 = -1, skill_2 = -1;  // −1, here and below: the monster's own value; 0: no skill
  int skill_1_lv = -1, skill_2_lv = -1;
  double skill_1_chance = -1, skill_2_chance = -1;
  double skillCooldown = 0;  // percent

  double atkVim = 0, selfCure = 0;
  double atkStun = 0, defStun = 0, atkPoi = 0;  // chances in percent
  int atkStunTime = 0, defStunTime = 0;         // seconds
  int atkStunType = 1, defStunType = 1, atkPoiType = 1, atkPoiDmg = 0;
  int sunFire = 0, moonHeal = 0, deadBoom = 0, thorns = 0;

 private:
  void scale(double ability, double life);
};

// Multiplies the given members of "para" in a controller's record. Missing members are skipped.
void scalePara(const Value& record, std::initializer_list<const char*> keys, double factor);
