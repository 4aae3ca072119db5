#include "framework/frames/director.h"

#include "framework/frames/bmc_pool.h"
#include "runtime/display/clip.h"

namespace {
// Watches one display object, and counts how often it has played to its end. The display object keeps this listener
// alive.
struct Watch : Object {
  Watch(const Ref<Node>& display, Callback<> onComplete, int loop, bool removes)
      : display(display), onComplete(std::move(onComplete)), left(loop), removes(removes) {}
  ~Watch() override;
  void frame();
  Weak<Node> display;
  Callback<> onComplete;
  int left;
  bool removes;       // removes the display object at the end
  bool seen = false;  // true once another frame than the first was shown
};

std::unordered_map<const Node*, Watch*>& watches() {
  // Never freed, because it must outlive all display objects.
  static auto& all = *new std::unordered_map<const Node*, Watch*>();
  return all;
}

Watch::~Watch() {
  std::erase_if(watches(), [&](auto& entry) { return entry.second == this; });
}

void watch(const Ref<Node>& display, const Callback<>& onComplete, int loop = 1, bool removes = false) {
  Director::removeOnce(display);
  auto one = make<Watch>(display, onComplete, loop, removes);
  watches()[display.get()] = one.get();
  display->addEventListener(Event::ENTER_FRAME, on<&Watch::frame>(one.get()).kept());
}

int frameOf(const Node& display) {
  if (auto clip = dynamic_cast<const BitMovieClip*>(&display)) return clip->currentFrame();
  auto clip = dynamic_cast<const Clip*>(&display);
  return clip ? clip->currentFrame() : 1;
}

void Watch::frame() {
  auto shown = display.lock();
  if (!shown) return;
  bool first = frameOf(*shown) == 1;
  if (!first) seen = true;
  if (!first || !seen) return;
  seen = false;
  if (--left > 0) return;
  auto self = refTo(this);
  Director::removeOnce(shown);  // before onComplete(), which may start to watch the display object again
  bool orphaned = onComplete.key().method && !onComplete;  // the owner of onComplete was destroyed
  if (removes || orphaned) Director::removeMovie(shown);
  if (auto clip = std::dynamic_pointer_cast<BitMovieClip>(shown); clip && orphaned) clip->dispose();
  onComplete();
}
}  // namespace

void Director::playOnce(const Ref<BitMovieClip>& clip, const Callback<>& onComplete, int loop) {
  Callback<> end = on<&BitMovieClip::dispose>(clip.get());
  watch(clip, onComplete ? onComplete : end, loop);
}

void Director::playOnceMC(const Ref<Clip>& clip, const Callback<>& onComplete) {
  clip->gotoAndPlay(1);
  watch(clip, onComplete, 1, !onComplete);
}

void Director::playOnceBMCO(const Ref<BitMovieClipOncer>& clip) {
  clip->gotoAndPlay(1);
  watch(clip, on<&BitMovieClipOncer::reset>(clip.get()));
}

void Director::removeOnce(const Ref<Node>& display) {
  auto at = watches().find(display.get());
  if (at == watches().end()) return;
  auto one = refTo(at->second);
  watches().erase(at);
  display->removeEventListener(Event::ENTER_FRAME, on<&Watch::frame>(one.get()));
}

void Director::removeMovie(const Ref<Node>& display) {
  if (!display) return;
  auto held = display;
  if (held->parent()) held->parent()->removeChild(held);
  if (auto clip = std::dynamic_pointer_cast<BitMovieClip>(held)) clip->stop();
  if (auto clip = std::dynamic_pointer_cast<Clip>(held)) clip->stop();
}

void Director::removeMoviesChild(const Ref<Container>& container) {
  if (container) container->removeChildren();
}
