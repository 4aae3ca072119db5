#include "story/fen_img_layer.h"

#include "framework/display/drawer.h"
#include "runtime/time/tween.h"
#include "story/fen_res_center.h"

void FenImgLayer::setImg(const Value& para) {
  reset();
  colour(ColourTransform::brightness(para["bright"].num(1)));
  moveTo(para["x"].num(), para["y"].num());
  scaleX = para["scaleX"].num(1);
  scaleY = para["scaleY"].num(1);
  alpha = para["alpha"].num(1);
  stays_ = alpha > 0;
  moved();
  img_ = FenResCenter::makeIns()->getImg(para["img"].text());
  if (!img_) return;
  if (auto& box = para["box"]; box.map()) {
    Drawer::scaleInBox(img_, box["width"].num(), box["height"].num());
    img_->x = (box["width"].num() - img_->width()) / 2;
    img_->y = box["height"].num() - img_->height();
  }
  if (para["mirrow"].whole() == 1) {
    img_->x += img_->width();
    img_->scaleX = -img_->scaleX;
  }
  img_->scaleX *= reach;
  img_->scaleY *= reach;
  img_->x += img_->width() * (1 - 1 / reach) / (img_->scaleX < 0 ? 2 : -2);
  img_->y -= img_->height() * (1 - 1 / reach) / 2;
  addChild(img_);
}

void FenImgLayer::moveImg(const Value& para) {
  double seconds = para["transTime"].num() / 1000, own = para["timeBak"].num() / 1000;
  double opacity = para["alpha"].num(alpha);
  stays_ = opacity > 0;
  if (stays_) visible = true;
  tween(refTo(this), seconds,
        {To::x(para["x"].num(x)), To::y(para["y"].num(y)), To::scaleX(para["scaleX"].num(scaleX)),
         To::scaleY(para["scaleY"].num(scaleY)), To::alpha(opacity)},
        {.onComplete = on<&FenImgLayer::moved>(this)});
  tween(refTo(this), own > 0 && !para["nonStandBright"].flag() ? own : seconds,
        {To::brightness(para["bright"].num(1))});
}

void FenImgLayer::stop() { killTweensOf(this); }

void FenImgLayer::reset() {
  stop();
  if (img_) removeChild(std::exchange(img_, nullptr));
}
