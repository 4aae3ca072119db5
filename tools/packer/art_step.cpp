// Packs each folder of content/art as the art package ui/NAME. The catalogue lists the classes of each package.
#include "packer/sources.h"
#include "packer/steps.h"
#include "runtime/display/art.h"
#include "workshop/svg/svg_reader.h"

void packArtFolders(Packer& packer, SvgReader& reader) {
  // This call only reports files that aren't drawings. Its result isn't needed, because the reader finds the drawings.
  sources(packer.content / "art", {".svg"}, "art is drawn as .svg, see content/art/README.md");
  std::string catalogue;
  for (auto& package : reader.packages()) {
    auto names = reader.classes(package, true);
    std::string line = package, drawings;
    for (auto& name : names) {
      line += " " + name;
      drawings += reader.fingerprint(reader.file(name));
    }
    catalogue += line + "\n";
    packer.add(package, {line, drawings}, [=, &reader](Packer::Files& files) {
      reader.forget();
      NamedArt classes;
      for (auto& name : names) classes.emplace_back(name, reader.read(name));
      files["ui/" + package] = packArt(classes);
    });
  }
  packer.add("catalogue", {catalogue}, [=](Packer::Files& files) { files[Art::CATALOGUE] = catalogue; });
}
