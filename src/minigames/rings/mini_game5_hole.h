#pragma once
// A ring in the air. Its position is that of its shadow on the ground; the ring itself is drawn holeHeight_ px above
// it.
#include "ui/controls/ui_component.h"

class Clip;

class MiniGame5_Hole : public UIComponent {
 public:
  MiniGame5_Hole() : UIComponent("mc.minigame5_hole") {}
  Ref<Node> mc_shadow;
  Ref<Clip> mc_hole;
  FIELDS_IN_CPP

  void start(Point speed);  // throws the ring; `speed` is that of the swipe
  void step();
  bool checking() const;  // true while the ring is at the height of a goose's neck
  bool isOver() const { return holeHeight_ <= 0; }
  void over();    // the ring has missed: it rolls on and disappears
  void caught();  // the ring closes round a neck and disappears

 private:
  void update();
  Point speed_;
  double speedHeight_ = 0, holeHeight_ = 300;
};
