#pragma once
// A panel that fades in and out.
#include "ui/popups/base_pop_panel.h"

class Tween;

class AlphaPopPanel : public BasePopPanel {
 public:
  // In seconds. 0 shows or hides the panel at once; a negative time means the default in SysSetting.
  explicit AlphaPopPanel(double showTime = -1, double hideTime = -1);
  double panelShowTime, panelHideTime;

  void showIn() override;
  void showOut() override;
  void dispose() override;

 protected:
  void endFade();

 private:
  Ref<Tween> fade_;
};
