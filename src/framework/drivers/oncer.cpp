#include "framework/drivers/oncer.h"

#include <algorithm>
#include <unordered_set>

#include "framework/drivers/enter_frame_driver.h"
#include "runtime/time/inner_loop.h"

namespace {
struct Onces : Singleton {
  uint32_t frame = 0;  // the frame to which the other members belong
  std::unordered_set<std::string> names;
  Callbacks<> ran;
  std::vector<Callback<>> queue;

  static Ref<Onces> ofThisFrame() {
    auto driver = EnterFrameDriver::getIns();  // provides the number of the current frame
    auto all = InnerLoop::service<Onces>();
    if (std::exchange(all->frame, driver->frame) != driver->frame) {
      all->names.clear();
      all->ran.clear();
    }
    return all;
  }

  void run() {  // also runs callbacks that are added while this function runs
    for (size_t i = 0; i < queue.size(); ++i) Callback<>(queue[i]).guarded();
    // `done` is destroyed at the end of this function. This may destroy the owners of the callbacks, whose destructors
    // may add callbacks to the queue.
    auto done = std::exchange(queue, {});
    EnterFrameDriver::getIns()->remove(on<&Onces::run>(this));
  }
};
}  // namespace

bool Oncer::runnable(const std::string& name) { return Onces::ofThisFrame()->names.insert(name).second; }

void Oncer::firstRun(const Callback<>& callback) {
  if (callback && Onces::ofThisFrame()->ran.add(callback)) callback();
}

void Oncer::lastRun(const Callback<>& callback) {
  auto all = Onces::ofThisFrame();
  if (!callback || std::count(all->queue.begin(), all->queue.end(), callback)) return;
  all->queue.push_back(callback);
  EnterFrameDriver::getIns()->regist(on<&Onces::run>(all.get()));
}
