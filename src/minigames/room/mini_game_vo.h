#pragma once
// A mini-game as described in the tables. A type without a row is never open.
#include "game/tables/adventure_rows.h"

class MiniGameVo {
 public:
  explicit MiniGameVo(int typeId = 0);
  int typeId;
  std::string type;  // the key of its row, which is also its name in requests

  const MiniGameRow& table() const;
  std::string name() const { return table().name; }
  int coin() const { return table().coin; }          // the price of a round
  int coinType() const { return table().coinType; }  // the item with which it is paid
  std::string rankType() const { return table().rank; }
  bool isOpen() const;             // checks the row's condition and the game's settings
  std::string gameHaibao() const;  // the picture of its poster
  int topPoint() const;
};
