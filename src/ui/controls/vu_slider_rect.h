#pragma once
// A horizontal slider for a share from 0 to 1. Sends "vuslide" while it is dragged, and "vuchange" at the end.
#include <limits>

#include "ui/controls/vu_light_button.h"

class PointerEvent;

class VuSliderRect : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<VuButton> btn_rect;   // the track of the slider
  Ref<Container> img_rect;  // the fill: its horizontal scale is the value
  Ref<Container> img_icon;  // a knob at the fill's end
  Ref<VuButton> btn_min, btn_max;
  FIELDS_IN_CPP

  double value() const { return value_; }  // NaN until it is set
  void setValue(double share);             // sends no event; a drag in progress takes precedence
  void changeValue(double share);          // sends "vuchange"
  double getValue(double min, double max) const { return min + (max - min) * value_; }
  // Returns the value in this range, rounded to a whole number.
  int getInt(double min, double max) const;
  void movable(bool on) { img_icon->visible = childrenTakeTaps = on; }  // `on` is false if there is nothing to choose
  bool dragging() const { return dragging_; }

  void minHandler() { changeValue(0); }
  void maxHandler() { changeValue(1); }
  void onSkinComplete() override;
  void onRemoveFromStage() override;

 private:
  void press(PointerEvent& event);
  void follow(PointerEvent& event);
  void release(PointerEvent& event);
  void endDrag();
  void show();
  double value_ = std::numeric_limits<double>::quiet_NaN();
  bool dragging_ = false;
  double dragged_ = 0;  // value at the touch's last position, even if setValue() was called meanwhile
  int touchId_ = 0;     // the touch that drags; others are ignored
};
