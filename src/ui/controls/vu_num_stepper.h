#pragma once
// A whole number between two bounds, changed by two buttons or typed. Sends "change" and "vuchange".
#include "ui/controls/vu_light_button.h"

class VuNumStepper : public UIComponent, public IEnabled {
 public:
  using UIComponent::UIComponent;
  Ref<VuButton> btn_add, btn_sub;
  Ref<TextField> text_num;
  FIELDS_IN_CPP

  void set(int minNum, int maxNum, int step = 1);
  int value() const { return value_; }
  void value(int v);     // tells nobody
  void setValue(int v);  // tells of a change
  int minNum() const { return min_; }
  void minNum(int v);
  int maxNum() const { return max_; }
  void maxNum(int v);
  int step = 1;

  bool enabled() const override { return enabled_; }
  void enabled(bool on);                      // off: the number stays as it is
  void setTextInputAble(bool input = false);  // until the next change

  void onSkinComplete() override;
  void reset() override;  // to the lower bound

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
