#pragma once
// Places display objects beside or over each other, and sorts them by depth. For a map or picture larger than the
// screen, calculates the positions to which it can be dragged so that it still covers the screen.
#include "framework/display/stage_locator.h"

class Locator {
 public:
  Locator() = delete;
  static constexpr Point point{};  // the origin, for converting the position of a display object

  // These functions place `obj` beside or over `target`. The position of both must be their top left corner. `center`:
  // aligns the centres on the other axis.
  static void setLeft(const Ref<Node>& obj, const Ref<Node>& target, bool center = false);
  static void setRight(const Ref<Node>& obj, const Ref<Node>& target, bool center = false);
  static void setUp(const Ref<Node>& obj, const Ref<Node>& target, bool center = false);
  static void setDown(const Ref<Node>& obj, const Ref<Node>& target, bool center = false);
  static void setCenter(const Ref<Node>& obj, const Ref<Node>& target);

  static double getLength(double x1, double y1, double x2, double y2);
  static double getLength3D(double x1, double y1, double z1, double x2, double y2, double z2);
  static double getPow(double x1, double y1, double x2, double y2);  // returns the squared distance of two points
  static double getDistance(const Ref<Node>& obj1, const Ref<Node>& obj2);
  static double getDistancePow(const Ref<Node>& obj1, const Ref<Node>& obj2);

  // Sorts the children by x, y, scaleX, scaleY, rotation, alpha, width or height. The smallest value is at the back.
  static void layerSort(const Ref<Container>& obj, const std::string& paramName = "y", bool desc = false);

  // The functions that return a Rect calculate the positions that are allowed for a dragged object.
  static Rect getInStageRectangle(double w, double h, double x, double y);
  static Rect getInStageRectangleByDisplay(const Ref<Node>& display, int spaceX = 0, int spaceY = 0,
                                           bool spaceWhenInner = false, const Ref<VuFixVo>& fixVo = nullptr);
  static Rect getInStageRectangleWithFix(double w, double h, double x, double y, const Ref<VuFixVo>& fixVo = nullptr);
  static Rect getInDisplayRectangleByDisplayInDisplay(const Ref<Node>& display, const Ref<Node>& rectDisplay,
                                                      double space = 0);
  static void fixDragRecWithBorder(Rect& rec, double scaleY = 1, double topSpace = 0, double bottomSpace = 0);
  static void setInRect(const Ref<Node>& dis, const Rect& rect);
  static void setInStageRectangleByDisplay(const Ref<Node>& display, const Ref<Node>& according = nullptr);
};
