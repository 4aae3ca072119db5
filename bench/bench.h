#pragma once
// Scenes that tools/bench measures, without a window. The body of BENCH sets a scene up. It returns a function that
// runs one frame, which is called repeatedly and measured:
//
//   BENCH(list_of_mails) {
//     auto list = …;
//     return [list] { list->addRollSpeed(40); Loop::step(); };
//   }
#include <functional>
#include <string>

class DrawList;

struct BenchScene {
  using Frame = std::function<void()>;
  BenchScene(const char* name, Frame (*setUp)());
};

#define BENCH(name)                                                  \
  static BenchScene::Frame bench_##name();                           \
  static const BenchScene bench_##name##_scene(#name, bench_##name); \
  static BenchScene::Frame bench_##name()

// Starts the game on a phone with 1080 × 2340 pixels, without an open screen. Logs a ready keeper in (docs/server.md).
void startOnTallPhone(const std::string& keeper = "rich");

// Draw the stage or a draw list: on the CPU or, with `benchmarks --chip`, through the GPU renderer.
void showFrame();
void showList(const DrawList& list, int width, int height);

// Starts the game and draws its first frame. Runs in a separate process: `benchmarks --first-frame`.
constexpr const char* FIRST_FRAME = "--first-frame";
void showFirstFrame();

// Prints the game's peak memory use and the size of its content: `benchmarks --footprint`.
constexpr const char* FOOTPRINT = "--footprint";
void showFootprint();
