#pragma once
// A ring in flight. It stands where its shadow lies; the ring itself is drawn that much higher.
#include "ui/controls/ui_component.h"

class Clip;

class MiniGame5_Hole : public UIComponent {
 public:
  MiniGame5_Hole() : UIComponent("mc.minigame5_hole") {}
  Ref<Node> mc_shadow;
  Ref<Clip> mc_hole;
  FIELDS_IN_CPP

  void start(Point speed);  // of the swipe
  void step();
  bool checking() const;  // at the height of a goose's neck
  bool isOver() const { return holeHeight_ <= 0; }
  void over();    // it rolls out and is gone
  void caught();  // it closes round a neck and is gone

 private:
  void update();
  Point speed_;
  double speedHeight_ = 0, holeHeight_ = 300;
};
