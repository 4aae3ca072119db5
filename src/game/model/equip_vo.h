#pragma once
// A piece of equipment: an item with the eighteen attributes and the kinds of its stun and poison effects.
#include "game/model/abilities.h"
#include "game/model/item_vo.h"

// Kinds and durations of the effects that belong to some attributes.
struct EffectKinds {
  double atkStunTime = 0, defStunTime = 0;               // seconds
  int atkStunType = 1, defStunType = 1, atkPoiType = 1;  // 1: stun or poison; others: freeze or bleeding
  int kind(std::string_view name) const;                 // value of the field `name`
};

struct EquipType {
  static std::string partName(int part);  // `part` is 1 (weapon) to 5 (body ornament)
};

class EquipVo : public ItemVo, public Abilities, public EffectKinds {
 public:
  explicit EquipVo(int type = 0) : ItemVo(type, 1) {}
  FIELDS_IN_CPP
  bool readValues(const Value& row);  // returns false and sets all attributes to 0 if the row has none

  bool isUsed = false;  // a monster wears it
  bool worn() const override { return isUsed; }

  // Returns the kind of the effect that a set of equipment has for `attribute`: the value of the field `kind` (see
  // EffectKinds) in the first piece that has the attribute, or 1 if no piece has it.
  static int kindAmong(const std::vector<int>& types, std::string_view attribute, std::string_view kind);

  int part() const { return table().part; }
  const Value& position() const { return table().position; }  // where and how it is drawn on a monster
  const Value& effectMovs() const { return table().effectMovs; }
  std::string typeName() const { return EquipType::partName(part()); }

  void buildAuto(double more = 0);  // sets the table's values, raised by the share `more`; for previews
  // Returns one line for each effect. With paraNameMode, the line is only the effect's short name.
  std::vector<std::string> effectDes(bool paraNameMode = false) const;
  static std::vector<std::string> getAbilityEffectDes(const Abilities& abilities, const EffectKinds& kinds,
                                                      bool paraNameMode = false);
  std::string getTip() const;

 private:
  static constexpr int WITH_VALUES = 3;  // itemClass of items with own attributes, defined by the server
  int itemClass() const { return WITH_VALUES; }
  std::string equipParams() const;
};
