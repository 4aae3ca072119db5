#pragma once
// The keeper's bag. The entries are in the order in which they arrived. BagCenter, charge() in game/rules/rule.h and
// the server change the bag.
#include "game/model/cost_vo.h"
#include "game/model/item_vo.h"

class EggVo;
class EquipVo;

class BagVo : public Object {
 public:
  std::vector<Ref<ItemVo>> items;

  Ref<ItemVo> find(int64_t id) const;                  // null if there is no such entry
  int count(int type, bool exceptWorn = false) const;  // number of pieces
  // Returns the entries from which take() would take the pieces. `need.entry` comes first, equipment that monsters wear
  // last.
  std::vector<Ref<ItemVo>> entriesFor(const Cost::Item& need) const;
  // Takes up to `need.num` pieces. Returns the entries that they were taken from.
  std::vector<Ref<ItemVo>> take(const Cost::Item& need);
  void add(const Ref<ItemVo>& entry);  // also records new kinds of equipment in the library
  bool holds(const std::vector<Cost::Item>& needs, bool exceptWorn = false) const;

  std::vector<Ref<ItemVo>> getItemArr() const;  // all but equipment and eggs
  std::vector<Ref<ItemVo>> getItemArrUseable() const;
  std::vector<Ref<ItemVo>> sellableItems() const;
  std::vector<Ref<ItemVo>> alchemyMaterialItems() const;
  std::vector<Ref<EquipVo>> getEquipArr(int part = -1) const;  // equipment that no monster wears
  std::vector<Ref<EggVo>> getEggArr() const;
  Ref<ItemVo> removeItem(int64_t id);  // returns null if there is no such entry
};
