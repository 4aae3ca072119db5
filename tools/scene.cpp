// Opens a scene of tools/gallery/ in a window, as ./play NAME does: to try things out.
#include "gallery/scenes.h"
#include "ui/start_up.h"

int main(int argc, char** argv) {
  std::string words = argc > 1 ? argv[1] : "gallery";
  for (int i = 2; i < argc; ++i) words += std::string(" ") + argv[i];
  return runInWindow([&] { openScene(words); });
}
