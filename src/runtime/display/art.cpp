#include "runtime/display/art.h"

#include <map>
#include <set>
#include <sstream>

#include "runtime/core/log.h"
#include "runtime/display/art_class.h"
#include "runtime/display/bitmap_view.h"
#include "runtime/display/shape.h"
#include "runtime/sound/sound.h"
#include "runtime/svg/svg_reader.h"
#include "runtime/system/file.h"

std::function<std::string(const std::string& path)> Art::locate;

namespace {

struct Package {
  std::string bytes;                    // of a packed one
  std::unique_ptr<SvgReader> drawings;  // of one that is read from its folder
  std::vector<std::string> names;
};
struct Entry {
  std::string package;
  PackedArt packed;
  Ref<const ArtClass> art;  // once it was asked for
};
struct Registry {
  std::map<std::string, Package> packages;
  std::map<std::string, Entry, std::less<>> classes;
  std::string catalogueFile;
  std::map<std::string, std::string> catalogue;  // packages by class
};
Registry& registry() {
  static Registry all;
  return all;
}

File located(const std::string& path) { return File::resolve(Art::locate ? Art::locate(path) : path); }

// The package that would bring the class; none when it is loaded already, or there is no such class.
std::string packageFor(const std::string& name) try {
  auto& r = registry();
  if (auto file = located(Art::CATALOGUE); file.systemPath() != r.catalogueFile) {
    r.catalogueFile = file.systemPath();
    r.catalogue.clear();
    std::istringstream lines(file.read());
    for (std::string line, package, one; std::getline(lines, line);) {
      std::istringstream words(line);
      for (words >> package; words >> one;) r.catalogue[one] = package;
    }
  }
  auto at = r.catalogue.find(name);
  return at == r.catalogue.end() || r.packages.contains(at->second) ? "" : at->second;
} catch (const FileError&) {
  return "";  // tools work without packed content
}

void fetch(const std::string& package) try {
  if (!package.empty()) Art::load(package, located("ui/" + package).read());
} catch (const FileError& error) {
  logLine("art package", package, "can't be read:", error.what());
}

Ref<const ArtClass> find(const std::string& name) {
  auto& r = registry();
  if (!r.classes.contains(name)) fetch(packageFor(name));
  auto at = r.classes.find(name);
  if (at == r.classes.end()) return nullptr;
  auto& entry = at->second;
  if (entry.art) return entry.art;
  auto& package = r.packages[entry.package];
  try {
    entry.art = package.drawings ? package.drawings->read(name) : unpackArt(package.bytes, entry.packed);
  } catch (const std::exception& failure) {
    logLine("art package", entry.package + ":", name, "can't be read:", failure.what());
    r.classes.erase(at);
    return nullptr;
  }
  return entry.art;
}

void add(const std::string& id, Package package, const std::vector<PackedArt>& classes) {
  Art::unload(id);
  auto& r = registry();
  for (auto& one : classes) {
    package.names.push_back(one.name);
    r.classes[one.name] = {id, one, nullptr};  // of two with one name, the later package's counts
  }
  r.packages[id] = std::move(package);
}

}  // namespace

Ref<Object> Art::create(const std::string& name) {
  auto art = find(name);
  if (!art) return nullptr;
  static int depth = 0;
  struct Deeper {
    Deeper() { ++depth; }
    ~Deeper() { --depth; }
  } deeper;
  if (depth > 40) {
    logLine("art class", name, "holds itself");
    return nullptr;
  }
  if (!art->picture.empty()) return make<BitmapView>(decodePicture(art->picture, name));
  if (!art->sound.empty()) return Sound::fromBytes(art->sound, name);
  if (art->frames == 1 && art->children.size() == 1 && art->children[0].nineSlice) {
    auto shape = make<Shape>(art->children[0].drawing);
    shape->nineSlice = art->children[0].nineSlice;
    return shape;
  }
  return make<Clip>(art);
}

bool Art::has(const std::string& name) { return registry().classes.contains(name) || !packageFor(name).empty(); }

std::string Art::nameOf(const Node& node) {
  auto clip = dynamic_cast<const Clip*>(&node);
  return clip && clip->art() ? clip->art()->name : "";
}

bool Art::load(const std::string& packageId, const std::string& bytes) {
  try {
    auto classes = listPackedArt(bytes);
    Package package;
    package.bytes = bytes;
    add(packageId, std::move(package), classes);
    return true;
  } catch (const std::exception& failure) {
    logLine("art package", packageId, "can't be read:", failure.what());
    return false;
  }
}

bool Art::loadFolder(const std::string& packageId, const std::string& folder) {
  try {
    auto slash = folder.find_last_of('/');
    if (slash == folder.npos) throw std::runtime_error("a package is a folder inside the art folder");
    Package package;
    package.drawings = std::make_unique<SvgReader>(folder.substr(0, slash));
    std::vector<PackedArt> classes;
    for (auto& name : package.drawings->classes(folder.substr(slash + 1), true)) classes.push_back({name, 0, 0});
    add(packageId, std::move(package), classes);
    return true;
  } catch (const std::exception& failure) {
    logLine("art folder", folder, "can't be read:", failure.what());
    return false;
  }
}

void Art::unload(const std::string& packageId) {
  auto& r = registry();
  std::erase_if(r.classes, [&](auto& one) { return one.second.package == packageId; });
  r.packages.erase(packageId);
}

Ref<Node> Art::root(const std::string& packageId) {
  auto& r = registry();
  auto package = r.packages.find(packageId);
  if (package == r.packages.end()) return nullptr;
  auto art = std::make_shared<ArtClass>();
  art->marks.push_back({1, ""});
  for (auto& name : package->second.names) {
    ArtChild child;
    child.className = name;
    art->frames = int(art->children.size()) + 1;
    child.spans.push_back({art->frames, art->frames});
    art->children.push_back(std::move(child));
  }
  return make<Clip>(art);
}
