#pragma once
// A progress bar: img_bar is as wide as the value's share of its full width. With img_bufbar, a drop shows at once and
// the second bar follows slowly.
#include "ui/controls/ui_component.h"

class TextField;
class Tween;

class VuBar : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<Node> img_bar;         // required
  Ref<Node> img_bufbar;      // the trailing bar
  Ref<Node> img_icon;        // rides at the bar's right end
  Ref<TextField> text_info;  // "30/100"
  FIELDS_IN_CPP

  void setValue(double current, double max, double min = 0, bool buff = true);
  void toValue(double share);  // 0 to 1, gliding there
  double value() const { return value_; }
  void value(double share);  // at once
  double getOrigiWidth() const { return fullWidth_; }

  bool buff = false;             // the bar itself glides, where there is no trailing one; setValue() sets it
  double buffTime = 0.5;         // seconds
  int buffMode = 1;              // 0: a shorter way takes less time
  double preBuffTime = 0;        // what the last change took
  bool iconUseOldHight = false;  // before binding: the icon stands at the bar's height

  void onSkinComplete() override;
  void reset() override;

 private:
  void update(bool glide);
  double fullWidth_ = 0, value_ = 1;
  Ref<Tween> running_, iconRunning_;
};
