// The time until players see the first frame.
#include <spawn.h>
#include <sys/wait.h>

#include <stdexcept>

#include "autoplay/tour.h"
#include "bench/bench.h"
#include "gallery/gallery.h"
#include "runtime/display/stage.h"
#include "runtime/time/loop.h"
#include "ui/resources/start_resources.h"

// Opens the gallery and draws one frame in a process of its own, which the scene `start` launches
// and times from outside.
void showFirstFrame() {
  Tour::start();
  if (!startResources()) throw std::runtime_error("the program's files are damaged");
  openGallery();
  Loop::step();
  Stage::getIns()->picture();
  Tour::end();
}

BENCH(start) {
  return [] {
    std::string program = "/proc/self/exe", argument = FIRST_FRAME;
    // FIRST_FRAME has to be the only argument, as main() compares the whole list. The null pointer
    // ends the array.
    char* arguments[] = {program.data(), argument.data(), nullptr};
    pid_t child;
    // Starts as a failure, so that a failed spawn is reported just like a child that exits with an
    // error.
    int status = 1;
    // Waits for the child to end, so its shutdown counts too.
    if (posix_spawn(&child, program.c_str(), nullptr, nullptr, arguments, environ) == 0) waitpid(child, &status, 0);
    if (status != 0) throw std::runtime_error("the program doesn't start");
  };
}
