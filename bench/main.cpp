// Measures frames: benchmarks [--chip] [--low] [--worst] [NAME…]
//
// Prints one line per scene: the median time of a frame, and the CPU time of all threads (`work`).
//   --worst  adds the slowest frame
//   --chip   draws through the GPU renderer, without the GPU's own time
//   --low    uses the picture quality for slow devices
#include <algorithm>
#include <chrono>
#include <cstdio>
#include <cstring>
#include <ctime>
#include <string>
#include <vector>

#include "autoplay/headless_game.h"
#include "autoplay/tour.h"
#include "bench/bench.h"
#include "bench/presenters.h"
#include "game/centers/session/game.h"
#include "ui/resources/start_resources.h"

namespace {
struct Known {
  const char* name;
  BenchScene::Frame (*setUp)();
};
std::vector<Known>& scenes() {
  static std::vector<Known> all;
  return all;
}

struct Times {
  double median, worst, work;  // work: CPU time of all threads
};
double workMs() { return double(std::clock()) * 1000 / CLOCKS_PER_SEC; }
Times measure(const BenchScene::Frame& frame) {
  using Clock = std::chrono::steady_clock;
  constexpr int WARM_UP = 10, AT_LEAST = 30;
  constexpr auto TIME = std::chrono::milliseconds(1500);
  for (int i = 0; i < WARM_UP; ++i) frame();
  std::vector<double> took;
  double work = workMs();
  for (auto end = Clock::now() + TIME; took.size() < AT_LEAST || Clock::now() < end;) {
    auto begin = Clock::now();
    frame();
    took.push_back(std::chrono::duration<double, std::milli>(Clock::now() - begin).count());
  }
  work = (workMs() - work) / double(took.size());
  std::sort(took.begin(), took.end());
  return {took[took.size() / 2], took.back(), work};
}
}  // namespace

BenchScene::BenchScene(const char* name, Frame (*setUp)()) { scenes().push_back({name, setUp}); }

int main(int argc, char** argv) {
  std::vector<std::string> names(argv + 1, argv + argc);
  if (names == std::vector<std::string>{FIRST_FRAME}) return showFirstFrame(), 0;
  if (names == std::vector<std::string>{FOOTPRINT}) return showFootprint(), 0;
  bool worst = std::erase(names, "--worst") > 0, withGpu = std::erase(names, "--chip") > 0;
  bool low = std::erase(names, "--low") > 0;
  if (withGpu) drawWithGpu();
  std::sort(scenes().begin(), scenes().end(), [](auto& a, auto& b) { return std::strcmp(a.name, b.name) < 0; });
  int status = 0;
  for (auto& name : names)
    if (std::none_of(scenes().begin(), scenes().end(), [&](auto& scene) { return scene.name == name; })) {
      std::fprintf(stderr, "There is no scene %s.\n", name.c_str());
      status = 1;
    }
  for (auto& scene : scenes())
    if (names.empty() || std::find(names.begin(), names.end(), scene.name) != names.end()) {
      Tour::start();
      if (low && startResources()) {
        Game::getIns()->setting->quality = 1;
        Game::getIns()->showQuality();
      }
      auto times = measure(scene.setUp());
      std::printf("%s %.2f ms, work %.2f ms", scene.name, times.median, times.work);
      if (worst) std::printf(", worst %.2f ms", times.worst);
      std::puts("");
      std::fflush(stdout);
      if (Singleton::hasIns<HeadlessGame>()) HeadlessGame::getIns()->logOut();  // ends fights before the next scene
      Tour::end();
    }
  return status;
}
