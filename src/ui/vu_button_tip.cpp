// Apart from the button itself, so that only those who want tips link them.
#include "ui/tip_center.h"
#include "ui/vu_button.h"

void VuButton::setTip(const std::string& text) {
  endTip();
  if (text.empty()) return;
  TipCenter::registTextTip(refTo<Node>(this), text);
  endTip_ = [](const Ref<Node>& button) { TipCenter::remove(button); };
}
