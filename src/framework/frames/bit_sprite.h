#pragma once
// Shows one bitmap. While the rotation cache is open, it shows pictures turned beforehand in place of turning.
#include "framework/display/vu_sprite.h"
#include "framework/frames/bit_frame.h"
#include "runtime/display/bitmap_view.h"

class BitSprite : public VuSprite {
 public:
  explicit BitSprite(Ref<BitmapView> bitmap);

  Ref<BitmapView> bitmap;  // its one child

  // Turned pictures are shared by name, and taken from this sprite as it looks now if there are none yet.
  virtual void openRotationCacheMode(const std::string& cacheName, int num = 18);
  virtual void closeRotationCacheMode(bool disposeCollector = true);  // frees them for all, unless told not to
  bool rotationCacheMode() const { return rotationCacheMode_; }
  // While the mode is on, turn the sprite by this and leave `rotation` at 0.
  double rotationCache() const;
  void rotationCache(double degrees);

  void show(const BitFrame& frame);  // its picture, where it stood in the art

 protected:
  void created() override;

 private:
  bool rotationCacheMode_ = false;
  double rotationCache_ = 0;
  Ref<FrameCollector> rotationCollector_;
  std::string rotationCacheName_;
  int rotationFlag_ = 0;
};
