#pragma once
// The merge game. A swipe or a key slides all sweets on a board of four by four cells. If two sweets of the same level
// meet, they become one of the next level. Each move adds a new sweet. The game ends when the player tries to move and
// no move is possible.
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

  Ref<MergeBlock> at(int x, int y) const;  // x and y count from 1; null if the cell is empty or outside the board
  void joinBlock(int x, int y, int level);
  void moveAll(Direction direct);  // ignored while the previous move is still animated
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
  bool slide(const Ref<MergeBlock>& block, int dx, int dy);  // returns true if the sweet has moved
  void merge(const Ref<MergeBlock>& block, MergeBlock& into);
  void joinRandomBlock();
  bool checkGameOver() const;
  void startMove();
  void startShow();
  void fillMaxStone();
  Ref<MiniGame3GroundUI> ui_;
  Ref<Array2D> arr2d_;
  std::vector<Ref<MergeBlock>> eatBlock_;  // the sweets that were merged into others in this move
  int dropped_ = 0, maxLevel_ = 2;
  bool showing_ = false;
};
