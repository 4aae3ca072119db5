#pragma once
// A rectangle of the field that acts on whoever stands in it, once in its interval: it hurts or heals ("hp"), slows
// ("movespd"), pushes from a point ("pow"), carries along ("speed") or unsteadies ("powdef"). Those of the type "none"
// only name a place. They come from the field's record and from skills.
#include <optional>

#include "battle/script/script_kinds.h"
#include "framework/drivers/cooldowner.h"
#include "runtime/core/geometry.h"

class BattleMon;

class BaseBattleArea : public Object {
 public:
  void buildByObject(const Value& record);
  bool cd() const { return cooldown && cooldown->cooldown(); }  // its turn has come
  void activitycd();
  void autoMon(BattleMon& unit);  // acts, if it stands inside

  std::string id, type;
  Value para;
  Rect rec;
  std::optional<Cooldowner> cooldown;

 protected:
  virtual void activity(BattleMon&) {}
  bool spares(const BattleMon& unit) const;            // it is meant for another "team"
  double amount(const char* key, double whole) const;  // with "percentMode" a share of the whole
};

struct BattleAreaType {
  static ScriptKinds dic();
  static Ref<BaseBattleArea> getByVo(const Value& record);  // none for "block" and for unknown types
};
