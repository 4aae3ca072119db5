#pragma once
// A progress bar. The width of img_bar shows the value. If the art has img_bufbar, a decrease shows at once, and this
// second bar follows slowly.
#include "ui/controls/ui_component.h"

class TextField;
class Tween;

class VuBar : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<Node> img_bar;         // the bar itself; the art must have it
  Ref<Node> img_bufbar;      // the trailing bar
  Ref<Node> img_icon;        // stays at the bar's right end
  Ref<TextField> text_info;  // shows the value as text, such as "30/100"
  FIELDS_IN_CPP

  void setValue(double current, double max, double min = 0, bool buff = true);
  void toValue(double share);  // 0 to 1; animates the change
  double value() const { return value_; }
  void value(double share);  // changes at once
  double getOrigiWidth() const { return fullWidth_; }

  bool buff = false;             // animates the bar itself if there is no trailing one; set by setValue()
  double buffTime = 0.5;         // seconds
  int buffMode = 1;              // 1: every change takes buffTime; 0: small changes take less time
  double preBuffTime = 0;        // seconds that the last change took
  bool iconUseOldHight = false;  // set before binding; true: img_icon gets the y of img_bar

  void onSkinComplete() override;
  void reset() override;

 private:
  void update(bool glide);
  double fullWidth_ = 0, value_ = 1;
  Ref<Tween> running_, iconRunning_;
};
