#include "framework/frames/bit_factory.h"

#include <map>

#include "framework/frames/bit_mouse_sprite.h"
#include "framework/frames/frame_catcher.h"
#include "runtime/art.h"
#include "runtime/bitmap_view.h"
#include "runtime/clip.h"
#include "runtime/memory.h"
#include "runtime/shape.h"

namespace {
size_t budget = 48 << 20;  // bytes that nobody uses now

template <class T>
struct Entry {
  Ref<T> held;
  size_t bytes = 0;  // none when it can't be made again: such a one stays
  uint64_t asked = 0;
};
template <class T>
using Entries = std::unordered_map<std::string, Entry<T>>;

struct BitCache : Singleton {  // ends with the other services, before the runtime does
  Entries<FrameCollector> collectorData;
  Entries<Bitmap> bitmapdataData;
  uint64_t questions = 0;
};
BitCache& cache() { return *Singleton::getInstanceOrCreate<BitCache>(); }

template <class T>
Ref<T> found(Entries<T>& in, const std::string& name) {
  auto at = in.find(name);
  if (at == in.end()) return nullptr;
  at->second.asked = ++cache().questions;
  return at->second.held;
}

size_t memoryOf(const Ref<Bitmap>& bitmap) {
  return bitmap && bitmap->pixels() ? bitmap->pixels()->data.size() * 4 : 0;
}

size_t memoryOf(const FrameCollector& frames) {
  size_t sum = 0;
  for (int i = 0; i < frames.length(); ++i)
    if (auto& bitmap = frames.get(i)->bitmapData; i == 0 || bitmap != frames.get(i - 1)->bitmapData)
      sum += memoryOf(bitmap);
  return sum;
}

// Of what nobody holds, that goes first which was asked for longest ago. What is held doesn't count, or a large fight
// would leave no room, and draw the same hits anew at every blow.
void makeRoom(size_t wanted) {
  std::map<uint64_t, std::function<void()>> unused;
  auto survey = [&](auto& entries) {
    for (auto& [name, entry] : entries) {
      if (entry.bytes == 0 || entry.held.use_count() > 1) continue;
      wanted += entry.bytes;
      unused[entry.asked] = [&wanted, &entries, name] { wanted -= entries.extract(name).mapped().bytes; };
    }
  };
  survey(cache().collectorData);
  survey(cache().bitmapdataData);
  if (wanted <= budget || unused.empty()) return;
  for (auto next = unused.begin(); wanted > budget * 7 / 8 && next != unused.end(); ++next) next->second();
  returnFreeMemory();
}

template <class T>
void keep(Entries<T>& in, const std::string& name, Ref<T> what, size_t bytes) {
  makeRoom(bytes);
  in[name] = {std::move(what), bytes, ++cache().questions};
}

Ref<FrameCollector> framesOf(const Ref<Object>& art, const std::string& name) {
  if (auto clip = std::dynamic_pointer_cast<Clip>(art)) return FrameCatcher::catchArt(clip->art());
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

void BitFactory::keepUpTo(size_t bytes) { budget = bytes; }

Ref<FrameCollector> BitFactory::createBitFrameCollector(const std::string& className) {
  if (auto known = found(cache().collectorData, className)) return known;
  auto art = Art::create(className);
  if (!art) return nullptr;
  auto frames = framesOf(art, className);
  keep(cache().collectorData, className, frames, memoryOf(*frames));
  return frames;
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
  bool isPath = mappingName.find('/') != mappingName.npos;
  keep(cache().bitmapdataData, mappingName, bitmap, isPath ? memoryOf(bitmap) : 0);
}

void BitFactory::mappingFrameCollector(const std::string& mappingName, Ref<FrameCollector> collector) {
  keep(cache().collectorData, mappingName, std::move(collector), 0);
}

void BitFactory::removeBitmapDataMapping(const std::string& mappingName) {
  if (auto bitmap = found(cache().bitmapdataData, mappingName)) bitmap->free();
  cache().bitmapdataData.erase(mappingName);
}

void BitFactory::removeFrameCollector(const std::string& mappingName) {
  if (auto frames = found(cache().collectorData, mappingName)) frames->dispose();
  cache().collectorData.erase(mappingName);
}
