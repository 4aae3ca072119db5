#pragma once
// Anything that a keeper can own, need or win, as cells and texts show it. describe() makes it from a record of any
// kind, so screens needn't distinguish them:
//   Thing thing = describe(row);   // an egg, a monster, equipment, an item, a currency, or an entry of a cost
#include "runtime/core/value.h"

struct Thing {
  enum Kind { NONE, EGG, MONSTER, EQUIP, ITEM, CURRENCY };
  Kind kind = NONE;
  int type = 0;  // the type of the item or monster
  int rank = 1;  // from 1 to 5: the stars of eggs and monsters, the quality of everything else
  int count = 1;
  std::string name;     // may contain markup
  std::string picture;  // a path; for monsters, the picture of the grown monster
  std::string des;      // an item's description; the name and effects of equipment

  bool stacks() const { return kind == EGG || kind == ITEM || kind == CURRENCY; }  // if not, the count isn't shown
  std::string countText() const { return stacks() ? std::to_string(count) : ""; }
  std::string nameAndCount() const { return name + "*" + std::to_string(count); }
  int owned() const;     // the number in the bag
  bool lacking() const;  // the bag holds fewer than `count`
};

Thing describe(const Value& record);  // if the kind of record is unknown, the result has kind NONE

class ItemVo;
Ref<ItemVo> itemOfType(int type, int num = 1);  // for display only; returns an egg if `type` is a monster's
std::string materialTip(const ItemVo& item);    // the item's name, and what it contributes in alchemy
