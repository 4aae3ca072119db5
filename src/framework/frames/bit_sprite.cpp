/*
 * Shows a frame by giving its bitmap and exact position to the single child view. In rotation
 * cache mode, an angle selects one of the prepared pictures, which then goes through the same
 * show().
 */
#include "framework/frames/bit_sprite.h"

#include "framework/frames/bit_factory.h"
#include "framework/frames/frame_catcher.h"

BitSprite::BitSprite(Ref<BitmapView> bitmap) : bitmap(std::move(bitmap)) {}

void BitSprite::created() {
  VuSprite::created();
  if (bitmap) addChild(bitmap);
}

void BitSprite::show(const BitFrame& frame) {
  if (!bitmap) return;
  bitmap->bitmap = frame.bitmapData;
  bitmap->x = frame.place.x;
  bitmap->y = frame.place.y;
}

void BitSprite::openRotationCacheMode(const std::string& cacheName, int num) {
  rotationCacheName_ = cacheName + "_rtc";
  if (!BitFactory::hasBitFrameCollector(rotationCacheName_))
    BitFactory::mappingFrameCollector(rotationCacheName_, FrameCatcher::catchRotationCache(refTo(this), num));
  rotationCollector_ = BitFactory::createBitFrameCollector(rotationCacheName_);
  // Takes over the current angle, so it must run before `rotation` is set to 0.
  rotationCache(rotation);
  rotation = 0;
  rotationCacheMode_ = true;
}

void BitSprite::closeRotationCacheMode(bool disposeCollector) {
  if (rotationCacheMode_ && disposeCollector) BitFactory::removeFrameCollector(rotationCacheName_);
  rotationCacheMode_ = false;
}

double BitSprite::rotationCache() const { return std::fmod(rotationCache_, 360); }

void BitSprite::rotationCache(double degrees) {
  rotationCache_ = degrees;
  if (!rotationCollector_ || rotationCollector_->length() == 0) return;
  // Brings the angle into 0 to 360, with 360 itself becoming 0, so the index stays in range. With
  // 18 pictures the step is 20: −30 becomes 330 and selects picture 16.
  double turn = std::fmod(std::fmod(degrees, 360) + 360, 360), step = 360.0 / rotationCollector_->length();
  int flag = int(std::floor(turn / step));
  if (flag == rotationFlag_) return;
  rotationFlag_ = flag;
  if (auto frame = rotationCollector_->get(flag)) show(*frame);
}
