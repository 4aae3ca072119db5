// Opens a scene of tools/gallery/ in a window, for ./play NAME. Everything that the game saves is deleted at the end.
#include <iostream>

#include "autoplay/tour.h"
#include "gallery/scenes.h"
#include "runtime/system/crash_report.h"
#include "runtime/time/loop.h"
#include "ui/resources/start_resources.h"

int main(int argc, char** argv) {
  std::string words = argc > 1 ? argv[1] : "gallery";
  for (int i = 2; i < argc; ++i) words += std::string(" ") + argv[i];
  reportCrashes([&] { return words; });
  int status = 1;
  try {
    checkScene(words);
    Tour::start(true);
    if (startResources()) {
      openScene(words);
      Loop::run();
      status = 0;
    }
  } catch (const std::exception& failure) {
    std::cerr << failure.what() << "\n";
  }
  Tour::end();
  return status;
}
