#pragma once
// Places one display beside or over another, orders them by depth, and finds the bounds in which a map or a picture
// larger than the screen may be dragged so that it still covers it.
#include "framework/display/stage_locator.h"

class Locator {
 public:
  Locator() = delete;
  static constexpr Point point{};  // the origin, for converting a display's place

  // Both positions count as top left corners. `center`: the middles line up.
  static void setLeft(const Ref<Node>& obj, const Ref<Node>& target, bool center = false);
  static void setRight(const Ref<Node>& obj, const Ref<Node>& target, bool center = false);
  static void setUp(const Ref<Node>& obj, const Ref<Node>& target, bool center = false);
  static void setDown(const Ref<Node>& obj, const Ref<Node>& target, bool center = false);
  static void setCenter(const Ref<Node>& obj, const Ref<Node>& target);

  static double getLength(double x1, double y1, double x2, double y2);
  static double getLength3D(double x1, double y1, double z1, double x2, double y2, double z2);
  static double getPow(double x1, double y1, double x2, double y2);  // without the root
  static double getDistance(const Ref<Node>& obj1, const Ref<Node>& obj2);
  static double getDistancePow(const Ref<Node>& obj1, const Ref<Node>& obj2);

  // The smallest value at the back: x, y, scaleX, scaleY, rotation, alpha, width or height.
  static void layerSort(const Ref<Container>& obj, const std::string& paramName = "y", bool desc = false);

  // These give the positions that are allowed, as a rectangle.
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
