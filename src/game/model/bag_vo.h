#pragma once
// The bag: every entry in the order of its arrival, and views of it. BagCenter alone changes it.
#include "game/model/cost_vo.h"
#include "game/model/item_vo.h"

class EggVo;
class EquipVo;

class BagVo : public Object {
 public:
  std::vector<Ref<ItemVo>> items;

  Ref<ItemVo> find(int64_t id) const;                  // null when there is none
  int count(int type, bool exceptWorn = false) const;  // pieces held
  // Takes so many pieces out, never below none, and what a monster wears last. Gives the entries that had them.
  std::vector<Ref<ItemVo>> take(int type, int num);
  bool holds(const std::vector<Cost::Item>& needs, bool exceptWorn = false) const;

  std::vector<Ref<ItemVo>> getItemArr() const;  // neither equipment nor eggs
  std::vector<Ref<ItemVo>> getItemArrUseable() const;
  std::vector<Ref<ItemVo>> sellableItems() const;
  std::vector<Ref<ItemVo>> alchemyMaterialItems() const;
  std::vector<Ref<EquipVo>> getEquipArr(int part = -1) const;  // not worn
  std::vector<Ref<EggVo>> getEggArr() const;
  Ref<ItemVo> removeItem(int64_t id);  // null when there is none
};
