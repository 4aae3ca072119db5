/*
 * Makes frame sequences and bitmaps by name and caches them. createBitFrameCollector() looks in
 * collectorData first; otherwise it creates the art, lets framesOf() turn it into frames and keeps
 * them. createBitmapData() prefers a registered bitmap and falls back to the first frame of the
 * sequence with that name. Each successful lookup renews the entry's time, and listUnused() offers
 * unneeded entries and pixels to Spares, so a name may have to be made again later.
 */
#include "framework/frames/bit_factory.h"

#include "framework/frames/bit_mouse_sprite.h"
#include "framework/frames/frame_catcher.h"
#include "runtime/display/art.h"
#include "runtime/display/bitmap_view.h"
#include "runtime/display/clip.h"
#include "runtime/display/shape.h"
#include "runtime/pixels/spares.h"
#include "runtime/time/loop.h"

namespace {
template <class T>
struct Entry {
  Ref<T> held;
  bool stays;      // never freed, because it can't be made again
  uint32_t asked;  // clockMs() of the last request
};
template <class T>
using Entries = std::unordered_map<std::string, Entry<T>>;

struct BitCache : Singleton {  // a service, so that it ends before the runtime does
  Entries<FrameCollector> collectorData;
  Entries<Bitmap> bitmapdataData;
};
BitCache& cache() { return *Singleton::getInstanceOrCreate<BitCache>(); }

// The result is null both for an unknown name and for a name registered with null.
template <class T>
Ref<T> found(Entries<T>& in, const std::string& name) {
  auto at = in.find(name);
  if (at == in.end()) return nullptr;
  at->second.asked = clockMs();
  return at->second.held;
}

template <class T>
void keep(Entries<T>& in, const std::string& name, Ref<T> what, bool stays) {
  in[name] = {std::move(what), stays, clockMs()};
}

void addUsage(const Bitmap& bitmap, Spare& into) {
  into.used = std::max(into.used, bitmap.lastUsed());
  into.bytes += bitmap.memory();
}

void addUsage(const FrameCollector& frames, Spare& into) {
  // A bitmap shared by neighbouring frames counts once: A, A, B adds A and B.
  for (int i = 0; i < frames.length(); ++i)
    if (auto& bitmap = frames.get(i)->bitmapData; bitmap && (i == 0 || bitmap != frames.get(i - 1)->bitmapData))
      addUsage(*bitmap, into);
}

template <class T>
void listUnheld(Entries<T>& entries, std::vector<Spare>& into) {
  for (auto at = entries.begin(); at != entries.end(); ++at)
    if (auto& entry = at->second; !entry.stays && entry.held.use_count() == 1) {
      // The iterator stays valid while other entries are erased, but an insertion may rehash the
      // map, so this must run before names are added.
      into.push_back({entry.asked, 0, [&entries, at] { entries.erase(at); }});
      addUsage(*entry.held, into.back());
    }
}

// Lists what the cache can free: entries to which no other code refers, and pixels that can be read again from a file.
void listUnused(std::vector<Spare>& into) {
  // The list may be requested before the cache exists, and that mustn't create it.
  if (!Singleton::hasIns<BitCache>()) return;
  listUnheld(cache().collectorData, into);
  listUnheld(cache().bitmapdataData, into);
  for (auto& [_, entry] : cache().bitmapdataData)
    if (auto picture = entry.held.get(); picture && picture->canFreePixels()) {
      // Holds a plain pointer, so the bitmap must still exist when this runs. Entries registered
      // with a reader stay, so they aren't also offered as a whole.
      into.push_back({entry.asked, 0, [picture] { picture->freePixels(); }});
      addUsage(*picture, into.back());
    }
}
const Spares::CacheRegistration bitCache(listUnused);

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

Ref<FrameCollector> BitFactory::createBitFrameCollector(const std::string& className) {
  if (auto known = found(cache().collectorData, className)) return known;
  auto art = Art::create(className);
  // Nothing is kept for an unknown name, so a later request tries again.
  if (!art) return nullptr;
  auto frames = framesOf(art, className);
  keep(cache().collectorData, className, frames, false);
  return frames;
}

// Only looks in the cache, unlike hasBitmapData(), which may create the art.
bool BitFactory::hasBitFrameCollector(const std::string& className) {
  return found(cache().collectorData, className) != nullptr;
}

Ref<Bitmap> BitFactory::createBitmapData(const std::string& mappingName) {
  if (auto known = found(cache().bitmapdataData, mappingName)) return known;
  // The first frame's bitmap gets no entry of its own; it lives as long as the sequence or a user
  // holds it.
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
  bool isPath = mappingName.find('/') != mappingName.npos;
  // Must come before readAgain is moved from. "ui/a.png" without a reader may be dropped as a
  // whole; "a", or a name with a reader, stays.
  bool stays = !bitmap || readAgain || !isPath;
  if (bitmap && readAgain) bitmap->reloadWith(std::move(readAgain));
  keep(cache().bitmapdataData, mappingName, std::move(bitmap), stays);
}

void BitFactory::mappingFrameCollector(const std::string& mappingName, Ref<FrameCollector> collector) {
  // Stays, because the name alone can't bring back a collector that the caller made.
  keep(cache().collectorData, mappingName, std::move(collector), true);
}

void BitFactory::removeBitmapDataMapping(const std::string& mappingName) {
  // free() acts on the shared bitmap itself, so other holders are affected too.
  if (auto bitmap = found(cache().bitmapdataData, mappingName)) bitmap->free();
  cache().bitmapdataData.erase(mappingName);
}

void BitFactory::removeFrameCollector(const std::string& mappingName) {
  // Likewise, movies that still use this collector share the disposed object.
  if (auto frames = found(cache().collectorData, mappingName)) frames->dispose();
  cache().collectorData.erase(mappingName);
}
