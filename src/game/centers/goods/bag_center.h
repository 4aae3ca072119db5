#pragma once
// The rules over the bag. getItemByItemData is the one place that chooses an item's class.
#include "runtime/value.h"

class ItemVo;

class BagCenter : public Singleton {
 public:
  static Ref<BagCenter> getIns();
  static Ref<ItemVo> getItemByItemData(const Value& itemData);

  Ref<ItemVo> getById(int64_t id) const;                   // null when there is none
  int getNum(int type, bool exceptEquipOn = false) const;  // pieces held; worn ones count unless excepted
  // The kind of an effect that some pieces give: of the first one that has the attribute, else 1.
  int equipTypeByTypes(std::string_view valueName, std::string_view type, const std::vector<int>& typeIds) const;
};
