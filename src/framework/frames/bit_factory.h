#pragma once
// The global cache of art as pixels: frame sequences by art class, bitmaps by path or resource id. If memory is short,
// frames of art that aren't in use and pictures from files that aren't shown are freed (runtime/pixels/spares.h). Other
// entries stay until they are removed by name. Screens mostly use FF instead.
#include "framework/frames/bit_frame.h"

class BitMovieClip;
class BitmapView;

class BitFactory {
 public:
  // Rasterises the art class at the first request. Returns null if there is no art with that name; the next call
  // searches again.
  static Ref<FrameCollector> createBitFrameCollector(const std::string& className);
  // Like createBitFrameCollector(), but throws if there is no such art.
  static Ref<FrameCollector> needFrames(const std::string& className);
  static bool hasBitFrameCollector(const std::string& className);  // never rasterises the art
  // Returns a stored bitmap, or frame 0 of the art class with that name, or null.
  static Ref<Bitmap> createBitmapData(const std::string& mappingName);
  static Ref<BitmapView> createBitmap(const std::string& mappingName, const std::string& pixelSnapping = "auto",
                                      bool smoothing = false);
  static bool hasBitmapData(const std::string& mappingName);  // may rasterise the art
  // Throws if there is no art with that name.
  static Ref<BitMovieClip> createBitMovieClip(const std::string& className, int fps, bool useBitMouse = false);

  // Replaces an earlier entry without freeing it. With `readAgain`, the pixels can be freed while they aren't shown.
  static void mappingBitmapData(const std::string& mappingName, Ref<Bitmap> bitmap,
                                std::function<Ref<Bitmap>()> readAgain = {});
  static void mappingFrameCollector(const std::string& mappingName, Ref<FrameCollector> collector);
  // These free the pixels, also for display objects that still show them.
  static void removeBitmapDataMapping(const std::string& mappingName);
  static void removeFrameCollector(const std::string& mappingName);
};
