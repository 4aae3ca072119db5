// Packs content/ into the files that the game reads: tool_pack CONTENT OUT
// Each step looks after one folder, does only what is out of date, and returns how many faults it met. A fault never
// stops the rest: the game should start with whatever is sound.
#include <chrono>
#include <filesystem>
#include <iostream>

#include "runtime/art.h"
#include "runtime/art_class.h"
#include "runtime/bitmap.h"
#include "runtime/file.h"
#include "runtime/log.h"
#include "runtime/svg/svg_reader.h"

namespace fs = std::filesystem;

namespace {

fs::file_time_type changed = fs::file_time_type::min();  // the packer itself

fs::file_time_type newest(const fs::path& folder) {
  auto latest = changed;
  if (!fs::exists(folder)) return latest;
  for (auto& entry : fs::recursive_directory_iterator(folder)) latest = std::max(latest, entry.last_write_time());
  return latest;
}

bool upToDate(const fs::path& file, fs::file_time_type since) {
  return fs::exists(file) && fs::last_write_time(file) > since;
}

// Art packages: each folder of content/art becomes the file ui/NAME.
int packArtFolders(const fs::path& content, const fs::path& out) {
  auto since = newest(content / "art");
  SvgReader reader((content / "art").string());
  for (auto& package : reader.packages()) {
    auto file = out / "ui" / package;
    if (upToDate(file, since)) continue;
    std::vector<Ref<const ArtClass>> classes;
    for (auto& name : reader.classes(package)) classes.push_back(reader.read(name));
    File::at(file.string()).write(packArt(classes));
  }
  return reader.faults();
}

// Pictures that the game loads by path: content/pictures/item/item_1.png.svg becomes data/img/item/item_1.png.
int packPictures(const fs::path& content, const fs::path& out) {
  auto from = content / "pictures";
  if (!fs::exists(from)) return 0;
  auto parts = newest(content / "art");
  std::unique_ptr<SvgReader> reader;
  for (auto& entry : fs::recursive_directory_iterator(from)) {
    if (entry.path().extension() != ".svg") continue;
    auto file = out / "data" / "img" / fs::relative(entry.path(), from).replace_extension();
    if (upToDate(file, std::max(parts, entry.last_write_time()))) continue;
    if (!reader) reader = std::make_unique<SvgReader>((content / "art").string());
    auto art = reader->readText(File::at(entry.path().string()).read(), entry.path().string());
    if (art->page.empty()) {
      logLine(entry.path().string() + ": a picture needs a viewBox");
      continue;
    }
    auto picture = make<Bitmap>(int(art->page.width), int(art->page.height), true, 0);
    picture->draw(make<Clip>(art), {1, 0, 0, 1, -art->page.x, -art->page.y}, true);
    File::at(file.string()).write(encodePng(*picture));
  }
  return reader ? reader->faults() : 0;
}

struct Step {
  const char* name;
  int (*run)(const fs::path& content, const fs::path& out);
};
constexpr Step STEPS[] = {{"art", packArtFolders}, {"pictures", packPictures}};

}  // namespace

int main(int argc, char** argv) {
  if (argc != 3) {
    std::cerr << "tool_pack CONTENT OUT\n";
    return 2;
  }
  changed = fs::last_write_time(fs::read_symlink("/proc/self/exe"));
  int faults = 0;
  for (auto& step : STEPS) try {
      faults += step.run(argv[1], argv[2]);
    } catch (const std::exception& failure) {
      logLine("packing", step.name, "failed:", failure.what());
      ++faults;
    }
  if (faults) logLine(faults, "faults in", argv[1]);
  return 0;
}
