/*
 * Keeps idle clips by art class: get() takes the one waiting longest or creates one, and reset()
 * stops a clip and passes it to drop().
 */
#include "framework/frames/bmc_pool.h"

#include "framework/frames/director.h"
#include "framework/frames/ff.h"

void BitMovieClipOncer::reset() {
  stop();
  if (auto pool = targetPool.lock()) pool->drop(std::static_pointer_cast<BitMovieClipOncer>(shared_from_this()));
}

void BitMovieClipOncer::dispose() {
  targetPool.reset();
  BitMovieClip::dispose();
}

Ref<BitMovieClipOncer> BMCPool::get(const std::string& classname, int fps) {
  auto& idle = dic_[classname];
  if (idle.empty()) idle.push_back(FF::getBMCO(classname, refTo(this), fps));
  auto clip = idle.front();
  idle.erase(idle.begin());
  clip->init();
  return clip;
}

void BMCPool::drop(const Ref<BitMovieClipOncer>& clip) {
  Director::removeMovie(clip);
  auto& idle = dic_[clip->classname];
  // A clip dropped twice is stored once; otherwise get() could give it to two users.
  if (std::find(idle.begin(), idle.end(), clip) == idle.end()) idle.push_back(clip);
}
