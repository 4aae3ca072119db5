/*
 * Turns art names into display objects. getMC() creates a live clip, while the other methods go
 * through BitFactory and use its cached pixels. getF() and getBMCO() need existing art and throw
 * without it, and so does getBS(), which calls getF().
 */
#include "framework/frames/ff.h"

#include "framework/frames/bit_factory.h"
#include "framework/frames/bit_mouse_sprite.h"
#include "framework/frames/bmc_pool.h"
#include "runtime/core/log.h"
#include "runtime/display/art.h"
#include "runtime/display/clip.h"

Ref<Clip> FF::getMC(const std::string& name, bool catchAsBitmap) {
  // A registered function takes precedence over art of the same name; if it returns null, the art
  // isn't tried.
  auto own = hackMCApplication.find(name);
  auto clip = own != hackMCApplication.end() ? own->second() : std::dynamic_pointer_cast<Clip>(Art::create(name));
  if (!clip) {
    logLine("[" + name + "] isn't the art class of a clip");
    return nullptr;
  }
  clip->cacheAsBitmap = catchAsBitmap;
  return clip;
}

Ref<BitmapView> FF::getBM(const std::string& name, const std::string& pixelSnapping, bool smoothing) {
  return BitFactory::createBitmap(name, pixelSnapping, smoothing);
}

Ref<VuSprite> FF::getS(const std::string& name, const std::string& pixelSnapping, bool smoothing) {
  auto sprite = make<VuSprite>();
  sprite->addChild(getBM(name, pixelSnapping, smoothing));
  return sprite;
}

Ref<Bitmap> FF::getBMD(const std::string& name) { return BitFactory::createBitmapData(name); }
Ref<FrameCollector> FF::getFC(const std::string& name) { return BitFactory::createBitFrameCollector(name); }
// An index out of range gives null instead of throwing.
Ref<BitFrame> FF::getF(const std::string& name, int flag) { return BitFactory::needFrames(name)->get(flag); }
bool FF::hasBitmapData(const std::string& name) { return BitFactory::hasBitmapData(name); }

Ref<BitMovieClip> FF::getBMC(const std::string& name, int fps) { return BitFactory::createBitMovieClip(name, fps); }

Ref<BitMovieClip> FF::getBMMC(const std::string& name, int fps) {
  return BitFactory::createBitMovieClip(name, fps, true);
}

Ref<BitMovieClipOncer> FF::getBMCO(const std::string& name, const Ref<BMCPool>& pool, int fps) {
  auto clip = make<BitMovieClipOncer>(BitFactory::needFrames(name), fps);
  clip->classname = name;
  // The clip refers to its pool weakly. Without a pool, reset() only stops the clip.
  clip->targetPool = pool;
  clip->init();
  return clip;
}

Ref<BitMouseSprite> FF::getBMS(const std::string& name, const std::string& pixelSnapping, bool smoothing) {
  // Without such art the view has no pixels, so hitsContent() is false everywhere and taps pass
  // through.
  return make<BitMouseSprite>(getBM(name, pixelSnapping, smoothing));
}

Ref<BitSprite> FF::getBS(const std::string& name, bool mouseEnable, bool smooth) {
  // The view starts empty because show() sets both picture and position; if frame 0 is null, it
  // stays empty.
  auto sprite = make<BitSprite>(make<BitmapView>(nullptr, "auto", smooth));
  if (auto frame = getF(name)) sprite->show(*frame);
  sprite->tappable(mouseEnable);
  return sprite;
}
