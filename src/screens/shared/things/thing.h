#pragma once
// What a keeper can own, need or win, as cells and texts show it. Screens ask here instead of telling records apart:
//   Thing thing = describe(row);   // an egg, a monster, equipment, an item, a currency line or a line of a cost
#include "runtime/core/value.h"

struct Thing {
  enum Kind { NONE, EGG, MONSTER, EQUIP, ITEM, CURRENCY };
  Kind kind = NONE;
  int type = 0;  // of the item or monster
  int rank = 1;  // 1 to 5: the stars of eggs and monsters, the quality of all else
  int count = 1;
  std::string name;     // may stand in markup
  std::string picture;  // a path; monsters are shown grown
  std::string des;      // of items; of equipment its name and effects

  bool stacks() const { return kind == EGG || kind == ITEM || kind == CURRENCY; }  // so its count is worth showing
  std::string countText() const { return stacks() ? std::to_string(count) : ""; }
  std::string nameAndCount() const { return name + "*" + std::to_string(count); }
  int owned() const;     // in the bag
  bool lacking() const;  // the bag holds fewer than `count`
};

Thing describe(const Value& record);  // of kind NONE for anything else

class ItemVo;
Ref<ItemVo> itemOfType(int type, int num = 1);  // a record to show: an egg for the type of a monster
std::string materialTip(const ItemVo& item);    // its name, and what it gives to the cauldron
