#include "ui/hints/tip_center.h"

#include "framework/sys_setting.h"

Ref<TextTip> TipCenter::textTip() {
  auto& tip = getInstance()->textTip_;
  if (!tip) tip = make<TextTip>();
  return tip;
}

Ref<TextTip> TipCenter::textTipLeft() {
  auto& tip = getInstance()->textTipLeft_;
  if (!tip) tip = make<TextTip>(false);
  return tip;
}

void TipCenter::registTextTip(const Ref<Node>& target, const std::string& text, int direction) {
  constexpr std::string_view BREAK = "<br/>";  // removed at the end, because lists end each line with it
  auto shown = text.ends_with(BREAK) ? text.substr(0, text.size() - BREAK.size()) : text;
  TipDriver::getInstance()->regist(target, textTip(), shown, direction);
}

void TipCenter::registTextTipLeft(const Ref<Node>& target, const std::string& text) {
  TipDriver::getInstance()->regist(target, textTipLeft(), text);
}

void TipCenter::remove(const Ref<Node>& target) { TipDriver::getInstance()->remove(target); }
void TipCenter::hide(const Ref<Node>& target) { TipDriver::getInstance()->hideTip(target); }

Ref<Vu9Grid> TipCenter::createBackground() {
  auto background = make<Vu9Grid>(SysSetting::base9GridName);
  background->x -= background->rect().x + 0.5;
  background->y -= background->rect().y + 0.5;
  return background;
}
