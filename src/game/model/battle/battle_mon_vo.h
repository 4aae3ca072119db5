#pragma once
// The figures of one unit in a battle: made from a keeper's monster, read from a battle record, or copied for a summon.
// The fighting unit keeps it as `monVo` and changes it while the battle runs.
#include "runtime/core/fields.h"

class BaseAttack;
class MonsterVo;

class BattleMonVo : public Object, public IFields {
 public:
  FIELDS_IN_CPP  // all that a record may set

  static constexpr const char* FROM_MASTER = "master";
  static constexpr int BOSS = -1;  // as bossPoint: all damage that it takes counts

  void buildByMonster(const Ref<MonsterVo>& mon);
  void buildSpecialByMonster(const Ref<MonsterVo>& mon);  // what its equipment adds; after buildByMonster()
  // With "autoValue" the figures follow from species and level, else the record gives them.
  void buildByObject(const Value& record, double scaleAbility = 1, double scaleHp = 1);
  static constexpr int EQUIP_STUN_SECONDS = 2;
  Ref<BattleMonVo> clone(int changeMode = -1, int changeType = -1) const;  // for a summon; −1 keeps each

  // Whether scripts mean it by this id. They know only the record's units, whose ids a keeper's monster may have, too.
  bool isNamed(int64_t id) const { return mid == id && from != FROM_MASTER; }
  bool counter(const BattleMonVo& target) const;  // its element beats the target's
  double hpPercent() const { return double(hp) / hpMax; }

  Ref<MonsterVo> monsterVo;
  int64_t mid = 0;  // its id in the battle
  int type = 0, mode = 0, level = 0, element = 0;
  std::string name;
  int team = 2, teamPos = 0;
  std::string from = "stage";
  int zl = 0;               // combat power
  std::vector<int> equips;  // item types

  int hp = 0, hpMax = 0, atk = 0, def = 0, dex = 0;
  double crit = 0;             // percent; not a number for a record without it, which never strikes critically
  double pow = 0, powdef = 0;  // knock-back, and what it withstands
  int apCost = 0, apCostSave = 0;
  bool dead = false;

  double spd_mov = -1, spd_atk = -1, atk_dis = -1;  // px a frame, ms between attacks, reach; −1: the monster's
  Ref<BaseAttack> attack;                           // the fighting unit sets it
  std::string attackArea;                           // it fights only those inside this area of the field

  int ai = 0, ai_search = 2;  // −1: its side's
  bool autoTarget = true;     // false: enemies go for it last
  std::string joinPoint;      // a point of the field, or "mon_" and a unit's id
  int joinTime = -1;          // seconds
  std::string joinAction = "auto";
  int wave = 1;
  Value controller;      // records of its scripted controllers
  double setOScale = 0;  // size factor

  bool countUnit = true;  // takes one of its side's places on the field
  bool isObject = false, summonUnit = false, leader = false;
  bool protectTarget = false, destroyTarget = false;
  bool buffImmune = false, moveImmune = false, controlImmune = false;
  bool apRecovery = false;  // brings action points when it joins late
  int bossPoint = 0;
  bool abilityScaled = false;  // the battle's factors leave it alone

  int skill_1 = -1, skill_2 = -1;  // −1, here and below: the monster's own; 0: none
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

// Multiplies those numbers of a scripted record's "para" that it has.
void scalePara(const Value& record, std::initializer_list<const char*> keys, double factor);
