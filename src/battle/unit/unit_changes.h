#pragma once
// Temporary changes that skills make to a unit. The unit's own fields show the result: the latest change of a trait
// applies. When the last change is dropped, the field returns to its original value, in whatever order the changes
// began and ended.
#include <map>

#include "runtime/core/value.h"

class BattleMon;

enum class Trait {
  REACH,           // monVo->atk_dis
  POWDEF,          // added to monVo->powdef; several changes add up
  MOVE_IMMUNE,     // monVo->moveImmune
  CONTROL_IMMUNE,  // monVo->controlImmune
  ATTACKABLE,      // attackable
  ATTACK_WAIT,     // attackWaitTime
  ATTACK_KIND,     // the id of its basic attack
};

class UnitChanges {
 public:
  explicit UnitChanges(BattleMon& unit) : unit_(unit) {}
  void set(const Object* by, Trait trait, const Value& value);  // replaces an earlier change by the same object
  void drop(const Object* by, Trait trait);
  void drop(const Object* by);  // drops all changes by this object

 private:
  struct Changed {
    Value own;
    std::vector<std::pair<const Object*, Value>> entries;  // the latest is last
  };
  Value read(Trait trait) const;
  void write(Trait trait, const Changed& changed);
  BattleMon& unit_;
  std::map<Trait, Changed> changed_;
};
