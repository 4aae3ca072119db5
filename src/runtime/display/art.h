#pragma once
// Creates art by class name ("mov.hit", "skin.YesNoPanelUI"). Vector clips, pictures and sounds share one namespace. A
// package is loaded automatically when one of its classes is first used.
// content/art/README.md describes how art is drawn, art_class.h how it is stored.
#include "runtime/core/fields.h"
#include "runtime/display/node.h"
#include "runtime/pixels/bitmap.h"

struct ArtClass;

namespace Art {
constexpr auto CATALOGUE = "ui/catalogue.txt";  // one line per package: its id, then its classes
// Returns the path of the file that replaces an installed one ("ui/bag") after an update. If unset, the installed files
// are used. An updated file may come from somebody else or from another build, so classes that it lacks are taken from
// the installed one.
extern std::function<std::string(const std::string& path)> locate;

// Returns a new instance: a Clip, a Shape if the art has its own nine-slice grid, a BitmapView or a Sound. Returns null
// if the class is unknown; the next call searches again.
Ref<Object> create(const std::string& name);
bool has(const std::string& name);
std::string nameOf(const Node& node);  // the art class from which the node was made; empty for plain nodes
// Registers the classes of a package. `read` is called when a class is first used. If the class can't be read, `read`
// throws an exception with the reason.
using Reader = std::function<Ref<const ArtClass>(const std::string& name)>;
void add(const std::string& packageId, const std::vector<std::string>& names, Reader read);
// Adds a packed package. Returns false and logs the reason if its bytes can't be read.
bool load(const std::string& packageId, const std::string& bytes);
void unload(const std::string& packageId);
void unloadAll();
Ref<Node> root(const std::string& packageId);  // a clip with one frame for each class of the package
}  // namespace Art
