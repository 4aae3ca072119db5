/*
 * Hands TipDriver a shared tip together with the text for a target. The two tips are made on first
 * use and then serve many targets, so the text belongs to the registration and not to the tip.
 */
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
  // Removed from the end of the text, because tips that are lists have a line break after every line.
  constexpr std::string_view BREAK = "<br/>";
  // Takes off one break at most: a text that ends in two keeps one.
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
  // If rect().x is 12, x falls by 12.5, which puts the border outside the tip's bounds.
  background->x -= background->rect().x + 0.5;
  background->y -= background->rect().y + 0.5;
  return background;
}
