#include "ui/controls/vu_bar.h"

#include "runtime/text/text_field.h"
#include "runtime/time/tween.h"

FIELDS_OF(VuBar, UIComponent, rare(img_bar), rare(img_bufbar), rare(img_icon), rare(text_info))

void VuBar::onSkinComplete() {
  if (!img_bar) return;
  fullWidth_ = img_bar->width();
  if (img_bufbar) {
    img_bufbar->x = img_bar->x;
    img_bufbar->y = img_bar->y;
    img_bufbar->width(fullWidth_);
  }
  if (!img_icon) return;
  if (iconUseOldHight) img_icon->y = img_bar->y;
  img_icon->x = img_bar->x + fullWidth_;
}

void VuBar::setValue(double current, double max, double min, bool glide) {
  current = std::max(current, min);
  if (text_info) text_info->text(Value(current).text() + "/" + Value(max).text());
  double share = max > min ? (current - min) / (max - min) : 0;
  buff = glide;
  if (buff)
    toValue(share);
  else
    value(share);
}

void VuBar::toValue(double share) {
  value_ = std::clamp(share, 0.0, 1.0);
  update(true);
}

void VuBar::value(double share) {
  value_ = std::clamp(share, 0.0, 1.0);
  update(false);
}

void VuBar::update(bool glide) {
  if (!img_bar) return;
  for (auto running : {&running_, &iconRunning_})
    if (*running) std::exchange(*running, nullptr)->kill();
  double width = fullWidth_ * value_, way = std::abs(img_bar->width() - width);
  preBuffTime = buffMode || fullWidth_ == 0 ? buffTime : buffTime * way / fullWidth_;
  if (img_bufbar) {
    img_bar->width(width);
    if (glide && img_bufbar->width() > width)
      running_ = tween(img_bufbar, preBuffTime, {To::width(width)});
    else
      img_bufbar->width(width);
  } else if (buff) {
    running_ = tween(img_bar, preBuffTime, {To::width(width)});
    if (img_icon) iconRunning_ = tween(img_icon, preBuffTime, {To::x(img_bar->x + width)});
  } else {
    img_bar->width(width);
  }
  if (img_icon) img_icon->x = img_bar->x + img_bar->width();
}

void VuBar::reset() {
  value(1);
  if (text_info) text_info->text("");
}
