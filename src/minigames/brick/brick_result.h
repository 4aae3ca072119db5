#pragma once
// The result of a match, and the coins for it.

class BrickStage;

struct BrickResult {
  bool win = false;
  bool back = false;  // true: the player has given up
  int hp = 0, hpmax = 1;
  int seconds = 0;

  struct Pay {
    int stage = 0, time = 0, hp = 0;
    int total() const { return stage + time + hp; }
  };
  Pay pay(const BrickStage& stage) const;
  // Like pay(), but also gives the player the coins and, after a win, the points.
  Pay book(const BrickStage& stage) const;
};
