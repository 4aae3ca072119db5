/*
 * Fades a panel by a tween of its alpha. The end of the tween calls showInEnd() or showOutEnd(),
 * so input starts after the fade in, and disposal waits for the fade out. fade_ holds the running
 * tween, which is killed before another starts.
 */
#include "ui/popups/alpha_pop_panel.h"

#include "framework/sys_setting.h"
#include "runtime/time/tween.h"

AlphaPopPanel::AlphaPopPanel(double showTime, double hideTime)
    : panelShowTime(showTime < 0 ? SysSetting::alphaPopPanelTime : showTime),
      panelHideTime(hideTime < 0 ? SysSetting::alphaPopPanelTime : hideTime) {}

void AlphaPopPanel::endFade() {
  if (fade_) std::exchange(fade_, nullptr)->kill();
}

void AlphaPopPanel::dispose() {
  endFade();
  BasePopPanel::dispose();
}

void AlphaPopPanel::showIn() {
  endFade();
  if (panelShowTime == 0) {
    alpha = 1;
    BasePopPanel::showIn();
    // A listener of SHOW_IN may have closed the panel already; showInEnd() would then turn its
    // input on again.
    if (showing()) showInEnd();
    return;
  }
  alpha = 0;
  fade_ = tween(refTo(this), panelShowTime, {To::alpha(1)},
                {.ease = Ease::linear, .onComplete = on<&AlphaPopPanel::showInEnd>(this)});
  BasePopPanel::showIn();
}

void AlphaPopPanel::showOut() {
  endFade();
  if (panelHideTime == 0) {
    BasePopPanel::showOut();
    if (!showing()) showOutEnd();
    return;
  }
  fade_ =
      tween(refTo(this), panelHideTime, {To::alpha(0)},
            {.ease = Ease::linear, .overwrite = Overwrite::ALL, .onComplete = on<&AlphaPopPanel::showOutEnd>(this)});
  BasePopPanel::showOut();
}
