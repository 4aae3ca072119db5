#pragma once
// Art classes by name ("mov.hit", "skin.YesNoPanelUI"): vector clips, pictures and sounds, one space of names. A
// package loads by itself when one of its classes is first asked for.
// content/art/README.md tells how they are drawn, art_class.h what they are made of.
#include "runtime/core/fields.h"
#include "runtime/display/node.h"
#include "runtime/pixels/bitmap.h"

struct ArtClass;

namespace Art {
constexpr auto CATALOGUE = "ui/catalogue.txt";  // a line for each package: its id, then its classes
// The file that takes the place of an installed one ("ui/bag") after an update. Unset: the installed ones count. It may
// come from others, or from another build: what it lacks is taken from the installed one.
extern std::function<std::string(const std::string& path)> locate;

// A new instance: a Clip, a Shape when the art carries a nine-slice grid of its own, a BitmapView or a Sound. None when
// unknown; the miss isn't remembered.
Ref<Object> create(const std::string& name);
bool has(const std::string& name);
std::string nameOf(const Node& node);  // of the art class it was made from; empty for plain nodes
// Makes a package's classes known. `read` gives each when it is first asked for, or throws what is wrong with it.
using Reader = std::function<Ref<const ArtClass>(const std::string& name)>;
void add(const std::string& packageId, const std::vector<std::string>& names, Reader read);
// Adds a packed one. False and a log line when its bytes can't be read.
bool load(const std::string& packageId, const std::string& bytes);
void unload(const std::string& packageId);
void unloadAll();
Ref<Node> root(const std::string& packageId);  // a clip that holds the package's classes as its frames' children
}  // namespace Art
