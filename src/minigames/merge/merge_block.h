#pragma once
// One sweet of the merge game, and its picture. The game sets the marks during a move; show() plays them after it.
#include "framework/display/vu_sprite.h"

class MergeBlock : public VuSprite {
 public:
  static constexpr int TOP_LEVEL = 15;
  static std::string picture(int level) { return "game3.pic_" + std::to_string(level); }

  MergeBlock(int column, int row, int level) : column(column), row(row), level(level) {}
  int column, row;  // from 1; of one that was absorbed, the cell that it slid into
  int level;
  bool n_up = false, n_hide = false;  // in this move it grew; it was absorbed

  int points() const;  // for a merge into its level
  void moveTarget(const Node& marker, const Callback<>& done = {});
  void show();

 private:
  void changePic();
  Ref<VuSprite> pic_;  // none until it is first shown
};

// The burst of a merge, and its points that rise from the cell.
class MergeBlockPointShow : public VuSprite {
 public:
  void start(int point, const Node& marker);
};
