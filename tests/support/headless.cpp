#include "support/headless.h"

#include <cstdlib>
#include <filesystem>

#include "runtime/random.h"

Headless::Headless() {
  std::string folder = (std::filesystem::temp_directory_path() / "keeper-test-XXXXXX").string();
  if (!mkdtemp(folder.data())) throw std::runtime_error("can't make a folder for the test's saves: " + folder);
  storage_ = folder;
  seedRandom(1);
  Application::start({.window = false, .storage = storage_});
  stage = Stage::getIns();
}

Headless::~Headless() {
  stage = nullptr;
  Application::end();
  std::filesystem::remove_all(storage_);
}
