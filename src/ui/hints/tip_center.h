#pragma once
// Text tips. Two shared tips serve all targets.
#include "ui/hints/base_ui_tip.h"
#include "ui/hints/tip_driver.h"

class TipCenter : public Singleton {
 public:
  static Ref<TipCenter> getInstance() { return getInstanceOrCreate<TipCenter>(); }

  static Ref<TextTip> textTip();  // the shared tip with centred text
  static Ref<TextTip> textTipLeft();

  static void registTextTip(const Ref<Node>& target, const std::string& text, int direction = 0);
  static void registTextTipLeft(const Ref<Node>& target, const std::string& text);
  static void remove(const Ref<Node>& target);
  static void hide(const Ref<Node>& target);

  Ref<Vu9Grid> createBackground();  // its border extends beyond the tip's bounds

 private:
  Ref<TextTip> textTip_, textTipLeft_;
};
