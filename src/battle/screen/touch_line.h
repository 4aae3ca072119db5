#pragma once
// What shows an order while it is dragged: the line from the unit to the finger, and what it will cost.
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
  void lightBlue() { light(1, 1); }   // go there
  void lightRed() { light(2, 0.7); }  // strike that one
  void onSkinComplete() override;

 private:
  void light(int frame, double scale);
  Ref<ImgLine> line_;
};

struct BattleCostUI : UIComponent {
  BattleCostUI() : UIComponent("mov.Cost") {}
  Ref<VuBitTextField> text_cost;
  FIELDS_IN_CPP

  void showHide();  // rises, fades and ends
};
