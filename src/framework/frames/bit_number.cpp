/*
 * Draws a number from pooled digit views. Each new value first returns the old views to the shared
 * pool, then places one view per decimal digit from left to right, and finally shifts the
 * container to align it.
 */
#include "framework/frames/bit_number.h"

BasePool<BitmapView>& BitNumber::BitmapPool() {
  struct Pool : Singleton {
    BasePool<BitmapView> digits;
  };
  return Singleton::getInstanceOrCreate<Pool>()->digits;
}

BitNumber::BitNumber(Ref<FrameCollector> frameCollector, int fontSpace, std::string textAlign)
    : space(fontSpace), align(std::move(textAlign)), frameCollector_(std::move(frameCollector)) {}

void BitNumber::created() {
  VuSprite::created();
  container_ = make<Container>();
  addChild(container_);
  tappable(false);
}

void BitNumber::value(int v) {
  clean();
  value_ = std::max(v, 0);
  double right = 0;
  for (char digit : std::to_string(value_)) {
    auto frame = frameCollector_ ? frameCollector_->get(digit - '0') : nullptr;
    // A digit without a frame is left out and takes no room.
    if (!frame) continue;
    auto shown = BitmapPool().get();
    shown->bitmap = frame->bitmapData;
    shown->smoothing = smooth;
    // With space −2 and digits 10 wide, the digits start at 0, 8 and 16.
    shown->x = bitmaps_.empty() ? 0 : right + space;
    shown->y = frame->floatY();
    right = shown->x + shown->width();
    container_->addChild(shown);
    bitmaps_.push_back(shown);
  }
  updateAlign();
}

void BitNumber::updateAlign() {
  if (align == "left") container_->x = -container_->width();
  if (align == "center") container_->x = -container_->width() / 2;
}

void BitNumber::clean() {
  for (auto& shown : std::exchange(bitmaps_, {})) {
    container_->removeChild(shown);
    BitmapPool().drop(shown);
  }
}
