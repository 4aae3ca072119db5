// The game's program: opens the window and a scene, the one that the arguments name or the game itself.
#include <unistd.h>

#include <cstdio>

#include "gallery/gallery.h"
#include "runtime/system/application.h"
#include "runtime/system/window.h"
#include "runtime/time/loop.h"
#include "ui/resources/start_resources.h"
#include "ui/scenes.h"

int main(int argc, char** argv) {
  int status = 1;
  try {
    addGalleryScenes();
    Application::start({});
    if (!startResources()) throw std::runtime_error("The program's own files are damaged. Please install it again.");
    openScene(argc > 2 ? std::string(argv[1]) + " " + argv[2] : argc > 1 ? argv[1] : "phone");
    Loop::run();
    status = 0;
  } catch (const std::exception& failure) {
    fprintf(stderr, "%s\n", failure.what());
    if (!isatty(STDERR_FILENO)) Window::tellFailure(Application::Options().title, failure.what());
  }
  Application::end();
  return status;
}
