/*
 * Shows a picture in `content` and animates its values. Both setImg() and reset() set the values
 * through place(), where missing ones get defaults, whereas moveImg() keeps the current value for
 * whatever is missing. moved() derives the visibility from the opacity after each change.
 */
#include "story/fen_img_layer.h"

#include "framework/display/drawer.h"
#include "runtime/time/tween.h"
#include "story/fen_res_center.h"

void FenImgLayer::created() {
  VuSprite::created();
  addChild(content);
}

void FenImgLayer::place(const Value& para) {
  content->colour(ColourTransform::brightness(para["bright"].num(1)));
  content->moveTo(para["x"].num(), para["y"].num());
  content->scaleX = para["scaleX"].num(1);
  content->scaleY = para["scaleY"].num(1);
  content->alpha = para["alpha"].num(1);
  moved();
}

void FenImgLayer::setImg(const Value& para) {
  reset();
  place(para);
  img_ = FenResCenter::makeIns()->getImg(para["img"].text());
  // If the picture isn't available, the layer stays empty but has already taken its new position.
  if (!img_) return;
  if (auto& box = para["box"]; box.map()) {
    Drawer::scaleInBox(img_, box["width"].num(), box["height"].num());
    img_->x = (box["width"].num() - img_->width()) / 2;
    img_->y = box["height"].num() - img_->height();
  }
  if (para["mirrow"].whole() == 1) {
    // A negative scale draws to the left of x, so x moves to the right edge and the picture covers
    // the same area.
    img_->x += img_->width();
    img_->scaleX = -img_->scaleX;
  }
  img_->scaleX *= reach;
  img_->scaleY *= reach;
  // The width already includes `reach`: 100 enlarged by 1.2 is 120, and x moves by half of the
  // extra 20. A mirrored picture starts at its right edge and so moves the other way.
  img_->x += img_->width() * (1 - 1 / reach) / (img_->scaleX < 0 ? 2 : -2);
  img_->y -= img_->height() * (1 - 1 / reach) / 2;
  content->addChild(img_);
}

void FenImgLayer::moveImg(const Value& para) {
  double seconds = para["transTime"].num() / 1000, own = para["timeBak"].num() / 1000;
  auto& now = *content;
  double opacity = para["alpha"].num(now.alpha);
  // A hidden layer has to become visible before it fades in; moved() hides it after a fade to 0.
  if (opacity > 0) now.visible = true;
  tween(content, seconds,
        {To::x(para["x"].num(now.x)), To::y(para["y"].num(now.y)), To::scaleX(para["scaleX"].num(now.scaleX)),
         To::scaleY(para["scaleY"].num(now.scaleY)), To::alpha(opacity)},
        {.onComplete = on<&FenImgLayer::moved>(this)});
  tween(content, own > 0 && !para["nonStandBright"].flag() ? own : seconds,
        {To::brightness(para["bright"].num(now.colour().r))});
}

void FenImgLayer::stop() { killTweensOf(content.get()); }

void FenImgLayer::reset() {
  // Comes first, as a running animation would overwrite the restored values.
  stop();
  if (img_) content->removeChild(std::exchange(img_, nullptr));
  place({});
}
