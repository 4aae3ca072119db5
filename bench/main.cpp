// Measures frames: benchmarks [NAME…] prints a line a scene, `NAME MEDIAN ms, worst WORST ms`.
#include <algorithm>
#include <chrono>
#include <cstdio>
#include <cstring>
#include <vector>

#include "bench/bench.h"
#include "runtime/tour.h"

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
  double median, worst;
};
Times measure(const BenchScene::Frame& frame) {
  using Clock = std::chrono::steady_clock;
  constexpr int WARM_UP = 10, AT_LEAST = 30;
  constexpr auto TIME = std::chrono::milliseconds(1500);
  for (int i = 0; i < WARM_UP; ++i) frame();
  std::vector<double> took;
  for (auto end = Clock::now() + TIME; took.size() < AT_LEAST || Clock::now() < end;) {
    auto begin = Clock::now();
    frame();
    took.push_back(std::chrono::duration<double, std::milli>(Clock::now() - begin).count());
  }
  std::sort(took.begin(), took.end());
  return {took[took.size() / 2], took.back()};
}
}  // namespace

BenchScene::BenchScene(const char* name, Frame (*setUp)()) { scenes().push_back({name, setUp}); }

int main(int argc, char** argv) {
  std::sort(scenes().begin(), scenes().end(), [](auto& a, auto& b) { return std::strcmp(a.name, b.name) < 0; });
  int status = 0;
  auto wanted = [&](const char* name) {
    return argc < 2 || std::any_of(argv + 1, argv + argc, [&](char* arg) { return !std::strcmp(arg, name); });
  };
  for (int i = 1; i < argc; ++i)
    if (std::none_of(scenes().begin(), scenes().end(), [&](auto& s) { return !std::strcmp(s.name, argv[i]); })) {
      std::fprintf(stderr, "There is no scene %s.\n", argv[i]);
      status = 1;
    }
  for (auto& scene : scenes())
    if (wanted(scene.name)) {
      Tour::start();
      auto [median, worst] = measure(scene.setUp());
      std::printf("%s %.2f ms, worst %.2f ms\n", scene.name, median, worst);
      std::fflush(stdout);
      Tour::end();
    }
  return status;
}
