// Measures the game's memory on a phone with 1080 × 2340 pixels, after all its drawings, clips and pictures were shown.
#include <sys/resource.h>

#include <cstdio>
#include <filesystem>
#include <sstream>

#include "autoplay/tour.h"
#include "bench/bench.h"
#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/ff.h"
#include "framework/frames/net_bit_img.h"
#include "game/tables/table.h"
#include "runtime/display/art.h"
#include "runtime/display/stage.h"
#include "runtime/system/file.h"
#include "runtime/time/loop.h"

namespace {
// Puts drawings, clips and pictures on the stage one after another, then prints the peak memory of
// the process and the size of the app folder. showFootprint() sets up the window and the tables
// first, then walks the art catalogue and the files of the app folder. Each node it gets goes
// through show(), which draws two frames of it and takes it off the stage again.
void show(const Ref<Node>& node) {
  auto stage = Stage::getIns();
  stage->addChild(node);
  for (int frame = 0; frame < 2; ++frame) {
    Loop::step();
    stage->picture();
  }
  stage->removeChild(node);
  Loop::stepFor(300);  // pauses as players do between screens, so that not everything is in use at once
}
}  // namespace

void showFootprint() {
  constexpr double MB = 1 << 20;
  Tour::start();
  Stage::getIns()->windowSize(1080, 2340);
  Table::startUp(tableFolder("content/tables"));
  std::istringstream catalogue(File::resolve(Art::CATALOGUE).read());
  for (std::string line, package, name; std::getline(catalogue, line);) {
    std::istringstream words(line);
    // The first word of a catalogue line is the package, and the words after it are names in that
    // package.
    for (words >> package; words >> name;)
      if (package == "clips")
        show(FF::getBMC(name));
      else if (auto node = std::dynamic_pointer_cast<Node>(Art::create(name)))
        show(node);
  }
  auto app = File::resolve("app:/").systemPath();
  double packed = 0;
  for (auto& entry : std::filesystem::recursive_directory_iterator(app)) {
    if (!entry.is_regular_file()) continue;
    // Counts each regular file towards the package size, not just the pictures shown below.
    packed += double(entry.file_size());
    auto path = entry.path().lexically_relative(app).generic_string();
    if (path.ends_with(".png") || path.ends_with(".jpg")) show(make<NetBitImg>(path));
  }
  // This is read last because ru_maxrss is the peak so far. Linux gives it in KiB: 204,800 is
  // printed as 200 MB.
  rusage usage{};
  getrusage(RUSAGE_SELF, &usage);
  std::printf("memory %.0f MB\npackage %.0f MB\n", double(usage.ru_maxrss) * 1024 / MB, packed / MB);
  Tour::end();
}
