#pragma once
// Shows an order while it is dragged: a line from the unit to the touch, and the order's cost.
#include "ui/controls/ui_component.h"

class Clip;
class ImgLine;
class VuBitTextField;

class TouchLine : public UIComponent {
 public:
  TouchLine() : UIComponent("ui.TouchLine") {}
  Ref<Node> img_p1, img_line;
  Ref<Clip> img_p2;
  FIELDS_IN_CPP

  void set(Point from, Point to);
  void start();
  void lightBlue() { light(1, 1); }   // an order to move
  void lightRed() { light(2, 0.7); }  // an order to attack
  void onSkinComplete() override;

 private:
  void light(int frame, double scale);
  Ref<ImgLine> line_;
};

struct BattleCostUI : UIComponent {
  BattleCostUI() : UIComponent("mov.Cost") {}
  Ref<VuBitTextField> text_cost;
  FIELDS_IN_CPP

  void showHide();  // lets the displayed cost rise and fade out, and then removes it
};
