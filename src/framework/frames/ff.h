#pragma once
// Creates art by class name: live clips (getMC), cached bitmaps (getBM, getS, getBS) and bitmap clips (getBMC).
#include <functional>
#include <map>
#include <string>

#include "runtime/core/object.h"

class BitFrame;
class Bitmap;
class BitmapView;
class BitMouseSprite;
class BitMovieClip;
class BitMovieClipOncer;
class BitSprite;
class BMCPool;
class Clip;
class FrameCollector;
class VuSprite;

class FF {
 public:
  // Start-up code can set a function that creates the clip for a name.
  static inline std::map<std::string, std::function<Ref<Clip>()>> hackMCApplication;

  // Returns null and logs the name if there is no such art.
  static Ref<Clip> getMC(const std::string& name, bool catchAsBitmap = false);
  static Ref<BitmapView> getBM(const std::string& name, const std::string& pixelSnapping = "auto",
                               bool smoothing = false);  // returns a view without pixels if there is no such art
  static Ref<VuSprite> getS(const std::string& name, const std::string& pixelSnapping = "auto", bool smoothing = false);
  static Ref<Bitmap> getBMD(const std::string& name);
  static Ref<FrameCollector> getFC(const std::string& name);
  // `flag`: index of the frame, from 0; throws if there is no such art.
  static Ref<BitFrame> getF(const std::string& name, int flag = 0);
  static bool hasBitmapData(const std::string& name);

  // Playing clips. `fps` 0: one frame per display frame. These throw if there is no art with that name.
  static Ref<BitMovieClip> getBMC(const std::string& name, int fps = 0);
  static Ref<BitMovieClip> getBMMC(const std::string& name, int fps = 0);  // taps pass through transparent parts
  static Ref<BitMovieClipOncer> getBMCO(const std::string& name, const Ref<BMCPool>& pool = nullptr, int fps = 0);

  static Ref<BitMouseSprite> getBMS(const std::string& name, const std::string& pixelSnapping = "auto",
                                    bool smoothing = false);
  static Ref<BitSprite> getBS(const std::string& name, bool mouseEnable = true, bool smooth = true);
};
