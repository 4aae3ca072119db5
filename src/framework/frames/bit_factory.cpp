#include "framework/frames/bit_factory.h"

#include <map>

#include "framework/frames/bit_mouse_sprite.h"
#include "framework/frames/frame_catcher.h"
#include "runtime/core/memory.h"
#include "runtime/display/art.h"
#include "runtime/display/bitmap_view.h"
#include "runtime/display/clip.h"
#include "runtime/display/shape.h"
#include "runtime/time/loop.h"

namespace {
size_t budget = 48 << 20;        // bytes that nobody uses now
constexpr uint32_t SHOWN = 250;  // milliseconds after which a picture that nobody has drawn again isn't in use

using Moment = std::pair<uint32_t, uint64_t>;  // the clock, and which question it was

template <class T>
struct Entry {
  Ref<T> held;
  size_t bytes = 0;  // none when it can't be made again: such a one stays
  Moment asked;
};
template <class T>
using Entries = std::unordered_map<std::string, Entry<T>>;

struct BitCache : Singleton {  // ends with the other services, before the runtime does
  Entries<FrameCollector> collectorData;
  Entries<Bitmap> bitmapdataData;
  uint64_t questions = 0;
};
BitCache& cache() { return *Singleton::getInstanceOrCreate<BitCache>(); }
Moment now() { return {clockMs(), ++cache().questions}; }

template <class T>
Ref<T> found(Entries<T>& in, const std::string& name) {
  auto at = in.find(name);
  if (at == in.end()) return nullptr;
  at->second.asked = now();
  return at->second.held;
}

size_t memoryOf(const Ref<Bitmap>& bitmap) { return bitmap ? bitmap->memory() : 0; }

size_t memoryOf(const FrameCollector& frames) {
  size_t sum = 0;
  for (int i = 0; i < frames.length(); ++i)
    if (auto& bitmap = frames.get(i)->bitmapData; i == 0 || bitmap != frames.get(i - 1)->bitmapData)
      sum += memoryOf(bitmap);
  return sum;
}

// Of what nobody holds, and of pictures from files that nobody sees, that goes first which was used longest ago. What
// is in use doesn't count, or a large fight would leave no room, and draw the same hits anew at every blow.
void makeRoom(size_t wanted) {
  std::map<Moment, std::function<void()>> unused;
  auto survey = [&](auto& entries) {
    for (auto& [name, entry] : entries) {
      if (entry.bytes == 0 || entry.held.use_count() > 1) continue;
      wanted += entry.bytes;
      unused[entry.asked] = [&wanted, &entries, name = name] { wanted -= entries.extract(name).mapped().bytes; };
    }
  };
  survey(cache().collectorData);
  survey(cache().bitmapdataData);
  for (auto& [_, entry] : cache().bitmapdataData) {
    auto& picture = entry.held;
    if (!picture || !picture->mayRest()) continue;
    if (picture.use_count() > 1 && clockMs() - picture->wanted() < SHOWN) continue;
    wanted += picture->memory();
    unused[std::max(entry.asked, {picture->wanted(), entry.asked.second})] = [&wanted, picture] {
      wanted -= picture->memory();
      picture->rest();
    };
  }
  if (wanted <= budget || unused.empty()) return;
  for (auto next = unused.begin(); wanted > budget * 7 / 8 && next != unused.end(); ++next) next->second();
  returnFreeMemory();
}

template <class T>
void keep(Entries<T>& in, const std::string& name, Ref<T> what, size_t bytes) {
  makeRoom(bytes);
  in[name] = {std::move(what), bytes, now()};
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

void BitFactory::mappingBitmapData(const std::string& mappingName, Ref<Bitmap> bitmap,
                                   std::function<Ref<Bitmap>()> readAgain) {
  size_t bytes = memoryOf(bitmap);
  if (bitmap && readAgain) {
    makeRoom(bytes);
    bitmap->readAgainBy([bytes, readAgain = std::move(readAgain)] {
      makeRoom(bytes);
      return readAgain();
    });
    bytes = 0;
  }
  bool isPath = mappingName.find('/') != mappingName.npos;
  keep(cache().bitmapdataData, mappingName, std::move(bitmap), isPath ? bytes : 0);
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
