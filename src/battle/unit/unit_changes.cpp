/*
 * Keeps, for each trait, the unit's original value and a list of the active changes, each tied to
 * the object that made it. set() and drop() edit that list, and write() then computes the unit's
 * field again from what remains. No change has to be undone by itself, which is why they can end
 * in any order.
 */
#include "battle/unit/unit_changes.h"

#include "battle/unit/battle_mon.h"

void UnitChanges::set(const Object* by, Trait trait, const Value& value) {
  auto& changed = changed_[trait];
  // Read only while no change is active. Later the field holds a changed value, which would be
  // mistaken for the original.
  if (changed.entries.empty()) changed.own = read(trait);
  // A repeated change moves to the end of the list, so it becomes the latest again.
  std::erase_if(changed.entries, [by](auto& entry) { return entry.first == by; });
  changed.entries.emplace_back(by, value);
  write(trait, changed);
}

void UnitChanges::drop(const Object* by, Trait trait) {
  auto& changed = changed_[trait];
  // Writes only if something was removed. For a trait that was never changed, `own` is still empty
  // and would overwrite the unit's field.
  if (std::erase_if(changed.entries, [by](auto& entry) { return entry.first == by; })) write(trait, changed);
}

void UnitChanges::drop(const Object* by) {
  for (auto& [trait, changed] : changed_) drop(by, trait);
}

Value UnitChanges::read(Trait trait) const {
  switch (trait) {
    case Trait::REACH:
      return unit_.monVo->atk_dis;
    case Trait::POWDEF:
      return unit_.monVo->powdef;
    case Trait::MOVE_IMMUNE:
      return unit_.monVo->moveImmune;
    case Trait::CONTROL_IMMUNE:
      return unit_.monVo->controlImmune;
    case Trait::ATTACKABLE:
      return unit_.attackable;
    case Trait::ATTACK_WAIT:
      return unit_.attackWaitTime;
    case Trait::ATTACK_KIND:
      break;
  }
  return "";  // empty: the attack of its species
}

void UnitChanges::write(Trait trait, const Changed& changed) {
  auto& value = changed.entries.empty() ? changed.own : changed.entries.back().second;
  switch (trait) {
    case Trait::REACH:
      unit_.monVo->atk_dis = value.num();
      break;
    case Trait::POWDEF:
      // Starts from the original each time: with 10 and the changes 5 and −3 the result is 12, and
      // after the 5 is dropped it is 7.
      unit_.monVo->powdef = changed.own.num();
      for (auto& entry : changed.entries) unit_.monVo->powdef += entry.second.num();
      break;
    case Trait::MOVE_IMMUNE:
      unit_.monVo->moveImmune = value.flag();
      break;
    case Trait::CONTROL_IMMUNE:
      unit_.monVo->controlImmune = value.flag();
      break;
    case Trait::ATTACKABLE:
      unit_.attackable = value.flag();
      break;
    case Trait::ATTACK_WAIT:
      unit_.attackWaitTime = value.whole();
      break;
    case Trait::ATTACK_KIND:
      unit_.changeAttackType(value.text());
      break;
  }
}
