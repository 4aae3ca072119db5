#pragma once
// What skills change of a unit for a time. The unit's own fields show the result: the latest change of a trait holds,
// and with the last one gone the field is back at its own value, in whatever order they began and ended.
#include <map>

#include "runtime/core/value.h"

class BattleMon;

enum class Trait {
  REACH,           // monVo->atk_dis
  POWDEF,          // added to monVo->powdef; these add up
  MOVE_IMMUNE,     // monVo->moveImmune
  CONTROL_IMMUNE,  // monVo->controlImmune
  ATTACKABLE,      // attackable
  ATTACK_WAIT,     // attackWaitTime
  ATTACK_KIND,     // the id of its basic attack
};

class UnitChanges {
 public:
  explicit UnitChanges(BattleMon& unit) : unit_(unit) {}
  void set(const Object* by, Trait trait, const Value& value);  // in place of its own earlier one
  void drop(const Object* by, Trait trait);
  void drop(const Object* by);  // all of its

 private:
  struct Changed {
    Value own;
    std::vector<std::pair<const Object*, Value>> entries;  // the latest last
  };
  Value read(Trait trait) const;
  void write(Trait trait, const Changed& changed);
  BattleMon& unit_;
  std::map<Trait, Changed> changed_;
};
