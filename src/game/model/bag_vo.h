#pragma once
// The bag: every entry in the order of its arrival, and views of it. BagCenter, the rules' charge() and the server
// change it.
#include "game/model/cost_vo.h"
#include "game/model/item_vo.h"

class EggVo;
class EquipVo;

class BagVo : public Object {
 public:
  std::vector<Ref<ItemVo>> items;

  Ref<ItemVo> find(int64_t id) const;                  // null when there is none
  int count(int type, bool exceptWorn = false) const;  // pieces held
  // The entries that so many pieces are taken from: that one first, and what a monster wears last.
  std::vector<Ref<ItemVo>> entriesFor(const Cost::Item& need) const;
  std::vector<Ref<ItemVo>> take(const Cost::Item& need);  // never below none; gives the entries that had them
  void add(const Ref<ItemVo>& entry);                     // the library learns of equipment
  bool holds(const std::vector<Cost::Item>& needs, bool exceptWorn = false) const;

  std::vector<Ref<ItemVo>> getItemArr() const;  // neither equipment nor eggs
  std::vector<Ref<ItemVo>> getItemArrUseable() const;
  std::vector<Ref<ItemVo>> sellableItems() const;
  std::vector<Ref<ItemVo>> alchemyMaterialItems() const;
  std::vector<Ref<EquipVo>> getEquipArr(int part = -1) const;  // not worn
  std::vector<Ref<EggVo>> getEggArr() const;
  Ref<ItemVo> removeItem(int64_t id);  // null when there is none
};
