#pragma once
// A panel that fades in and out.
#include "ui/popups/base_pop_panel.h"

class Tween;

class AlphaPopPanel : public BasePopPanel {
 public:
  // Seconds; 0: at once, negative: as SysSetting has it.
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
