#pragma once
// One kind of mini-game as the tables describe it. A type without a row is never open.
#include "game/tables/adventure_rows.h"

class MiniGameVo {
 public:
  explicit MiniGameVo(int typeId = 0);
  int typeId;
  std::string type;  // the key of its row, and the server's name for it

  const MiniGameRow& table() const;
  std::string name() const { return table().name; }
  int coin() const { return table().coin; }          // what a play costs
  int coinType() const { return table().coinType; }  // and in which item
  std::string rankType() const { return table().rank; }
  bool isOpen() const;             // at this moment, by its condition and the game's settings
  std::string gameHaibao() const;  // its poster
  int topPoint() const;
};
