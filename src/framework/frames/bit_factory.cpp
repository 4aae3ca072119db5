#include "framework/frames/bit_factory.h"

#include "framework/frames/bit_mouse_sprite.h"
#include "framework/frames/frame_catcher.h"
#include "runtime/art.h"
#include "runtime/bitmap_view.h"
#include "runtime/clip.h"
#include "runtime/shape.h"

namespace {
struct BitCache : Singleton {  // ends with the other services, before the runtime does
  std::unordered_map<std::string, Ref<FrameCollector>> collectorData;
  std::unordered_map<std::string, Ref<Bitmap>> bitmapdataData;
};
BitCache& cache() { return *Singleton::getInstanceOrCreate<BitCache>(); }

template <class T>
Ref<T> found(const std::unordered_map<std::string, Ref<T>>& in, const std::string& name) {
  auto at = in.find(name);
  return at == in.end() ? nullptr : at->second;
}

Ref<FrameCollector> rasterise(const Ref<Object>& art, const std::string& name) {
  if (auto clip = std::dynamic_pointer_cast<Clip>(art)) return FrameCatcher::catchFrameCollector(clip);
  auto frames = make<FrameCollector>();
  if (auto picture = std::dynamic_pointer_cast<BitmapView>(art))
    frames->set(0, make<BitFrame>(picture->bitmap));
  else if (auto shape = std::dynamic_pointer_cast<Shape>(art))
    frames->set(0, FrameCatcher::catchFrame(shape));
  else
    throw std::runtime_error("[BitFactory] " + name + " can't be drawn");
  return frames;
}
}  // namespace

Ref<FrameCollector> BitFactory::createBitFrameCollector(const std::string& className) {
  if (auto known = found(cache().collectorData, className)) return known;
  auto art = Art::create(className);
  if (!art) return nullptr;
  return cache().collectorData[className] = rasterise(art, className);
}

bool BitFactory::hasBitFrameCollector(const std::string& className) {
  return found(cache().collectorData, className) != nullptr;
}

Ref<Bitmap> BitFactory::createBitmapData(const std::string& mappingName) {
  if (auto known = found(cache().bitmapdataData, mappingName)) return known;
  auto frames = createBitFrameCollector(mappingName);
  auto first = frames ? frames->get(0) : nullptr;
  return first ? first->bitmapData : nullptr;
}

Ref<BitmapView> BitFactory::createBitmap(const std::string& mappingName, const std::string& pixelSnapping,
                                         bool smoothing) {
  return make<BitmapView>(createBitmapData(mappingName), pixelSnapping, smoothing);
}

bool BitFactory::hasBitmapData(const std::string& mappingName) { return createBitmapData(mappingName) != nullptr; }

Ref<BitMovieClip> BitFactory::createBitMovieClip(const std::string& className, int fps, bool useBitMouse) {
  auto frames = needFrames(className);
  if (useBitMouse) return make<BitMouseMovieClip>(frames, fps);
  return make<BitMovieClip>(frames, fps);
}

Ref<FrameCollector> BitFactory::needFrames(const std::string& className) {
  auto frames = createBitFrameCollector(className);
  if (!frames) throw std::runtime_error("[BitFactory]没有找到名为" + className + "的帧序列");
  return frames;
}

void BitFactory::mappingBitmapData(const std::string& mappingName, Ref<Bitmap> bitmap) {
  cache().bitmapdataData[mappingName] = std::move(bitmap);
}

void BitFactory::mappingFrameCollector(const std::string& mappingName, Ref<FrameCollector> collector) {
  cache().collectorData[mappingName] = std::move(collector);
}

void BitFactory::removeBitmapDataMapping(const std::string& mappingName) {
  if (auto bitmap = found(cache().bitmapdataData, mappingName)) bitmap->free();
  cache().bitmapdataData.erase(mappingName);
}

void BitFactory::removeFrameCollector(const std::string& mappingName) {
  if (auto frames = found(cache().collectorData, mappingName)) frames->dispose();
  cache().collectorData.erase(mappingName);
}
