#pragma once
// An egg in the bag: an item whose type is the type of the monster that hatches from it.
#include "game/model/item_vo.h"

class MonsterVo;

class EggVo : public ItemVo {
 public:
  using ItemVo::ItemVo;

  int64_t timeGet = 0;  // seconds

  int timeTotal() const;  // seconds from placing the egg in a slot until the monster is grown
  int star() const;
  int element() const;
  int quality() const override { return star(); }
  std::string name() const override;
  std::string desName() const;  // contains the monster's name, even if it isn't in the library yet
  std::string imgsrc() const override;
  const Value& imgFix() const;
  bool unlock() const;
  Ref<MonsterVo> buildMonster() const;
};
