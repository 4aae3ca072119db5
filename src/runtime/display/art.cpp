#include "runtime/display/art.h"

#include <map>
#include <set>
#include <sstream>

#include "runtime/core/log.h"
#include "runtime/display/art_class.h"
#include "runtime/display/bitmap_view.h"
#include "runtime/display/shape.h"
#include "runtime/sound/sound.h"
#include "runtime/system/file.h"

std::function<std::string(const std::string& path)> Art::locate;

namespace {

struct Package {
  std::vector<std::string> names;
  Art::Reader read;
};
struct Entry {
  std::string package;
  Ref<const ArtClass> art;  // null until the class is first used
};
struct Catalogue {
  std::string file;
  std::map<std::string, std::string> packages;  // class name → package
};
struct Registry {
  std::map<std::string, Package> packages;
  std::map<std::string, Entry, std::less<>> classes;
  Catalogue current, installed;
};
Registry& registry() {
  static Registry all;
  return all;
}

File installed(const std::string& path) { return File::resolve("app:/" + path); }
File located(const std::string& path) { return Art::locate ? File::resolve(Art::locate(path)) : installed(path); }

// Returns the package that contains the class, or an empty text if there is none.
std::string packageOf(const std::string& name, Catalogue& catalogue, const File& file) try {
  if (file.systemPath() != catalogue.file) {
    catalogue = {file.systemPath(), {}};
    std::istringstream lines(file.read());
    for (std::string line, package, one; std::getline(lines, line);) {
      std::istringstream words(line);
      for (words >> package; words >> one;) catalogue.packages[one] = package;
    }
  }
  auto at = catalogue.packages.find(name);
  return at == catalogue.packages.end() ? "" : at->second;
} catch (const FileError&) {
  return "";  // there is no catalogue; tools also run without packed content
}

// Registers the classes of a package. If `behind` is true, only classes that aren't known yet are added. Returns false
// if the package can't be read.
bool addPacked(const std::string& id, const std::string& bytes, bool behind = false) try {
  auto classes = listPackedArt(bytes);
  if (behind) std::erase_if(classes, [](auto& one) { return registry().classes.contains(one.name); });
  std::vector<std::string> names;
  for (auto& one : classes) names.push_back(one.name);
  Art::add(id, names, [bytes = bytes, classes = std::move(classes)](const std::string& name) {
    return unpackArt(bytes, *std::ranges::find(classes, name, &PackedArt::name));
  });
  return true;
} catch (const std::exception& failure) {
  logLine("art package", id, "can't be read:", failure.what());
  return false;
}

void fetch(const std::string& package, const std::string& id, const File& file, bool behind) try {
  if (!package.empty() && !registry().packages.contains(id)) addPacked(id, file.read(), behind);
} catch (const FileError& error) {
  logLine("art package", package, "can't be read:", error.what());
}

// Loads the package that contains the class. Returns false if there is none.
bool fetchFor(const std::string& name) {
  auto& r = registry();
  if (r.classes.contains(name)) return true;
  auto package = packageOf(name, r.current, located(Art::CATALOGUE));
  fetch(package, package, located("ui/" + package), false);
  if (r.classes.contains(name)) return true;
  package = packageOf(name, r.installed, installed(Art::CATALOGUE));
  fetch(package, package + " as installed", installed("ui/" + package), true);
  return r.classes.contains(name);
}

Ref<const ArtClass> find(const std::string& name) {
  auto& r = registry();
  if (!fetchFor(name)) return nullptr;
  auto at = r.classes.find(name);
  auto& entry = at->second;
  if (entry.art) return entry.art;
  try {
    entry.art = r.packages[entry.package].read(name);
  } catch (const std::exception& failure) {
    logLine("art package", entry.package + ":", name, "can't be read:", failure.what());
    r.classes.erase(at);
    return nullptr;
  }
  return entry.art;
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
    logLine("art class", name, "contains itself");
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

bool Art::has(const std::string& name) {
  auto& r = registry();
  return r.classes.contains(name) || !packageOf(name, r.current, located(CATALOGUE)).empty() ||
         !packageOf(name, r.installed, installed(CATALOGUE)).empty();
}

std::string Art::nameOf(const Node& node) {
  auto clip = dynamic_cast<const Clip*>(&node);
  return clip && clip->art() ? clip->art()->name : "";
}

void Art::add(const std::string& packageId, const std::vector<std::string>& names, Reader read) {
  unload(packageId);
  auto& r = registry();
  // If two packages have a class of the same name, the later one is used.
  for (auto& name : names) r.classes[name] = {packageId, nullptr};
  r.packages[packageId] = {names, std::move(read)};
}

bool Art::load(const std::string& packageId, const std::string& bytes) { return addPacked(packageId, bytes); }

void Art::unload(const std::string& packageId) {
  auto& r = registry();
  std::erase_if(r.classes, [&](auto& one) { return one.second.package == packageId; });
  r.packages.erase(packageId);
}

void Art::unloadAll() { registry() = {}; }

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
