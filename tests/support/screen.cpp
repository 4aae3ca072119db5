#include "support/screen.h"

#include "runtime/art.h"
#include "ui/start_up.h"

Screen::Screen(const std::vector<std::string>& artPackages) {
  startUserInterface({});
  for (auto& package : artPackages) Art::loadFolder(package, "content/art/" + package);
}
