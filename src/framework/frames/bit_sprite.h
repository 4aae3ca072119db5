#pragma once
// Shows one bitmap. While the rotation cache is open, it shows prepared rotated pictures instead of rotating.
#include "framework/display/vu_sprite.h"
#include "framework/frames/bit_frame.h"
#include "runtime/display/bitmap_view.h"

class BitSprite : public VuSprite {
 public:
  explicit BitSprite(Ref<BitmapView> bitmap);

  Ref<BitmapView> bitmap;  // the only child of this sprite

  // Rotated pictures are shared by name. If there are none yet, they are made from the current look of this sprite.
  virtual void openRotationCacheMode(const std::string& cacheName, int num = 18);
  // `disposeCollector`: frees the pictures, also for other sprites.
  virtual void closeRotationCacheMode(bool disposeCollector = true);
  bool rotationCacheMode() const { return rotationCacheMode_; }
  // While the rotation cache is open, rotate the sprite with rotationCache(), and leave `rotation` at 0.
  double rotationCache() const;
  void rotationCache(double degrees);

  void show(const BitFrame& frame);  // shows the frame's picture at its place in the art

 protected:
  void created() override;

 private:
  bool rotationCacheMode_ = false;
  double rotationCache_ = 0;
  Ref<FrameCollector> rotationCollector_;
  std::string rotationCacheName_;
  int rotationFlag_ = 0;
};
