#pragma once
// One kind of mini-game as the tables describe it. A type without a row is never open.
#include "runtime/core/value.h"

class MiniGameVo {
 public:
  explicit MiniGameVo(int typeId = 0);
  int typeId;
  std::string type;  // the key of its row, and the server's name for it

  const Value& table() const;
  std::string name() const { return table()["name"].text(); }
  int coin() const { return table()["coin"].whole(); }          // what a play costs
  int coinType() const { return table()["coinType"].whole(); }  // and in which item
  std::string rankType() const { return table()["rank"].text(); }
  bool isOpen() const;             // at this moment, by its condition and the game's settings
  std::string gameHaibao() const;  // its poster
  int topPoint() const;
};
