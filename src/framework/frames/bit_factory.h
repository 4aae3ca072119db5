#pragma once
// The process-wide cache of art as pixels: frame sequences by art class, bitmaps by path or resource id. Frames of art
// that nobody holds, and pictures from files that nobody sees, go when room gets short (runtime/pixels/spares.h);
// others stay until they are removed by name. Screens mostly go through FF.
#include "framework/frames/bit_frame.h"

class BitMovieClip;
class BitmapView;

class BitFactory {
 public:
  // Rasterises the art class on first request. None when no art has that name; the miss isn't remembered.
  static Ref<FrameCollector> createBitFrameCollector(const std::string& className);
  static Ref<FrameCollector> needFrames(const std::string& className);  // the same, but throws when missing
  static bool hasBitFrameCollector(const std::string& className);       // never rasterises
  // A stored bitmap, else frame 0 of the art class of that name, else none.
  static Ref<Bitmap> createBitmapData(const std::string& mappingName);
  static Ref<BitmapView> createBitmap(const std::string& mappingName, const std::string& pixelSnapping = "auto",
                                      bool smoothing = false);
  static bool hasBitmapData(const std::string& mappingName);  // may rasterise
  // Throws when no art has that name.
  static Ref<BitMovieClip> createBitMovieClip(const std::string& className, int fps, bool useBitMouse = false);

  // An earlier entry is replaced, not freed. With `readAgain` the pixels may go while nobody sees them.
  static void mappingBitmapData(const std::string& mappingName, Ref<Bitmap> bitmap,
                                std::function<Ref<Bitmap>()> readAgain = {});
  static void mappingFrameCollector(const std::string& mappingName, Ref<FrameCollector> collector);
  // These free the pixels, also for every display that still shows them.
  static void removeBitmapDataMapping(const std::string& mappingName);
  static void removeFrameCollector(const std::string& mappingName);
};
