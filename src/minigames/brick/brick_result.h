#pragma once
// How a match ended, and the coins that this is worth.

class BrickStage;

struct BrickResult {
  bool win = false;
  bool back = false;  // given up
  int hp = 0, hpmax = 1;
  int seconds = 0;

  struct Pay {
    int stage = 0, time = 0, hp = 0;
    int total() const { return stage + time + hp; }
  };
  Pay pay(const BrickStage& stage) const;
  Pay book(const BrickStage& stage) const;  // the same, and the player has it: the coins, and the points of a win
};
