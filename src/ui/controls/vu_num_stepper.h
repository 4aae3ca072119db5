#pragma once
// An integer between two bounds, which is changed by two buttons or typed. Sends "change" and "vuchange".
#include "ui/controls/vu_light_button.h"

class VuNumStepper : public UIComponent, public IEnabled {
 public:
  using UIComponent::UIComponent;
  Ref<VuButton> btn_add, btn_sub;
  Ref<TextField> text_num;
  FIELDS_IN_CPP

  void set(int minNum, int maxNum, int step = 1);
  int value() const { return value_; }
  void value(int v);     // sends no event
  void setValue(int v);  // sends an event if the value changes
  int minNum() const { return min_; }
  void minNum(int v);
  int maxNum() const { return max_; }
  void maxNum(int v);
  int step = 1;

  bool enabled() const override { return enabled_; }
  void enabled(bool on);                      // false: the number can't be changed
  void setTextInputAble(bool input = false);  // whether the number can be typed; reset when the number changes

  void onSkinComplete() override;
  void reset() override;  // sets the number to the lower bound

 private:
  int clamped(int v) const;
  void add();
  void subtract();
  void typed();
  void updateView();
  int min_ = 0, max_ = 0, value_ = 0;
  bool enabled_ = true;
};

class VuLightNumStepper : public VuNumStepper {
 public:
  using VuNumStepper::VuNumStepper;
  void hackUiMap(FieldMap& map) override;
};
