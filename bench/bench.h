#pragma once
// Scenes that tools/bench measures, each in a program of its own without a window. A scene is set up once and gives
// what happens in a frame:
//
//   BENCH(list_of_mails) {
//     auto list = …;
//     return [list] { list->scrollBy(3); Loop::step(); };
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

// The running game of a ready keeper (docs/server.md lists them), with no screen open, on a phone of 1080 × 2340.
void playOnATallPhone(const std::string& keeper = "rich");

// Shows what the stage, or a list, looks like now: to the processors or, with `benchmarks --chip`, to a graphics chip.
void showFrame();
void showList(const DrawList& list, int width, int height);

// The whole program from its start to its first frame, for a process of its own: `benchmarks --first-frame`.
constexpr const char* FIRST_FRAME = "--first-frame";
void showFirstFrame();

// Prints the most memory that the game takes, and the size of its content: `benchmarks --footprint`.
constexpr const char* FOOTPRINT = "--footprint";
void showFootprint();
