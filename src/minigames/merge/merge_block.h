#pragma once
// One sweet of the merge game, with its picture. During a move the game sets n_up and n_hide. After the move, show()
// animates these changes.
#include "framework/display/vu_sprite.h"

class MergeBlock : public VuSprite {
 public:
  static constexpr int TOP_LEVEL = 15;
  static std::string picture(int level) { return "game3.pic_" + std::to_string(level); }

  MergeBlock(int column, int row, int level) : column(column), row(row), level(level) {}
  int column, row;  // count from 1; after a merge into another sweet, the cell of that sweet
  int level;
  // Set during a move. n_up: the sweet has reached the next level. n_hide: it was merged into another sweet.
  bool n_up = false, n_hide = false;

  int points() const;  // the points for a merge that results in this level
  void moveTarget(const Node& marker, const Callback<>& done = {});
  void show();

 private:
  void changePic();
  Ref<VuSprite> pic_;  // null until it is first shown
};

// The burst at a merge, with the points rising from the cell.
class MergeBlockPointShow : public VuSprite {
 public:
  void start(int point, const Node& marker);
};
