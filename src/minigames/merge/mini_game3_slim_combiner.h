#pragma once
// Sweets slide on a board of four by four, by a swipe or a key; two of one level that meet become one of the next, and
// each move drops a new one in. It ends when a move is tried on a board that has none left.
#include "minigames/frame/arcade_game.h"
#include "minigames/merge/merge_block.h"

class Array2D;
class KeyEvent;
struct MiniGame3GroundUI;

class MiniGame3_SlimCombiner : public ArcadeGame {
 public:
  static constexpr int SIZE = 4;
  enum Direction { UP = 1, RIGHT, DOWN, LEFT };
  MiniGame3_SlimCombiner();

  Ref<MergeBlock> at(int x, int y) const;  // from 1; none for an empty cell and outside the board
  void joinBlock(int x, int y, int level);
  void moveAll(Direction direct);  // ignored while the last one still slides
  bool showing() const { return showing_; }

 protected:
  void created() override;
  void prepare() override;
  void realStart() override;
  void touchUp(const Swipe& swipe) override;
  void playEnded() override;

 private:
  std::vector<Ref<MergeBlock>> blocks() const;  // row by row
  void keyHandler(KeyEvent& event);
  bool slide(const Ref<MergeBlock>& block, int dx, int dy);  // whether it got anywhere
  void merge(const Ref<MergeBlock>& block, MergeBlock& into);
  void joinRandomBlock();
  bool checkGameOver() const;
  void startMove();
  void startShow();
  void fillMaxStone();
  Ref<MiniGame3GroundUI> ui_;
  Ref<Array2D> arr2d_;
  std::vector<Ref<MergeBlock>> eatBlock_;  // absorbed in this move
  int dropped_ = 0, maxLevel_ = 2;
  bool showing_ = false;
};
