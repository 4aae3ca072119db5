#pragma once
// A rectangle of the field that affects the units in it, once per interval. It hurts or heals them ("hp"), changes
// their speed ("movespd"), pushes them away from a point ("pow") or in a direction ("speed"), or changes their
// resistance to knock-back ("powdef"). Areas of the type "none" only name a place. Areas come from the field's record
// and from skills.
#include <optional>

#include "battle/script/script_kinds.h"
#include "framework/drivers/cooldowner.h"
#include "runtime/core/geometry.h"

class BattleMon;

class BaseBattleArea : public Object {
 public:
  void buildByObject(const Value& record);
  bool cd() const { return cooldown && cooldown->cooldown(); }  // true if the interval is over
  void activitycd();
  void autoMon(BattleMon& unit);  // affects the unit if it stands inside

  std::string id, type;
  Value para;
  Rect rec;
  std::optional<Cooldowner> cooldown;

 protected:
  virtual void activity(BattleMon&) {}
  bool ignores(const BattleMon& unit) const;  // true if the area is meant for another "team"
  // Returns the number that the record has under `key`. With "percentMode", the number is a share of `whole`, and the
  // function returns the resulting amount.
  double amount(const char* key, double whole) const;
};

struct BattleAreaType {
  static ScriptKinds dic();
  static Ref<BaseBattleArea> getByVo(const Value& record);  // null for "block" and for unknown types
};
