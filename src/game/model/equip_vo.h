#pragma once
// A piece of equipment: an item with the eighteen attributes and the kinds of its stun and poison.
#include "game/model/abilities.h"
#include "game/model/item_vo.h"

// Kinds and times of the effects that come with some attributes.
struct EffectKinds {
  double atkStunTime = 0, defStunTime = 0;               // seconds
  int atkStunType = 1, defStunType = 1, atkPoiType = 1;  // 1: stun, poison; other: freeze, bleeding
  int kind(std::string_view name) const;                 // by the field's name
};

struct EquipType {
  static std::string partName(int part);  // 1 weapon to 5 body ornament
};

class EquipVo : public ItemVo, public Abilities, public EffectKinds {
 public:
  explicit EquipVo(int type = 0) : ItemVo(type, 1) {}
  FIELDS_IN_CPP
  bool readValues(const Value& row);  // false, and all 0, when the row holds none

  bool isUsed = false;  // worn
  bool worn() const override { return isUsed; }

  // The kind of an effect that some pieces give: of the first one that has the attribute, else 1.
  static int kindAmong(const std::vector<int>& types, std::string_view attribute, std::string_view kind);

  int part() const { return table().part; }
  const Value& position() const { return table().position; }  // how it is drawn on a monster
  const Value& effectMovs() const { return table().effectMovs; }
  std::string typeName() const { return EquipType::partName(part()); }

  void buildAuto(double more = 0);  // the table's values, that share higher; for previews
  // One line for each effect, or its short name.
  std::vector<std::string> effectDes(bool paraNameMode = false) const;
  static std::vector<std::string> getAbilityEffectDes(const Abilities& abilities, const EffectKinds& kinds,
                                                      bool paraNameMode = false);
  std::string getTip() const;

 private:
  static constexpr int WITH_VALUES = 3;  // the server's class of items that have them
  int itemClass() const { return WITH_VALUES; }
  std::string equipParams() const;
};
