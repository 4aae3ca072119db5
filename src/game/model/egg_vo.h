#pragma once
// An egg in the bag: an item whose type is a monster type.
#include "game/model/item_vo.h"

class MonsterVo;

class EggVo : public ItemVo {
 public:
  using ItemVo::ItemVo;

  int64_t timeGet = 0;  // seconds

  int timeTotal() const;  // seconds in a slot until the monster is adult
  int star() const;
  int element() const;
  int quality() const override { return star(); }
  std::string name() const override;
  std::string desName() const;  // names the monster whatever the library says
  std::string imgsrc() const override;
  const Value& imgFix() const;
  bool unlock() const;
  Ref<MonsterVo> buildMonster() const;
};
