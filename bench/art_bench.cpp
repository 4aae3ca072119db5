// What a screen costs the first time: its classes read from a package, its children made, its drawings in pixels.
#include "bench/bench.h"
#include "runtime/art.h"
#include "runtime/art_class.h"
#include "runtime/bitmap.h"
#include "runtime/clip.h"
#include "runtime/svg/svg_reader.h"

static std::string pack(SvgReader& reader, const std::string& package) {
  NamedArt classes;
  for (auto& name : reader.classes(package, true)) classes.emplace_back(name, reader.read(name));
  return packArt(classes);
}

static BenchScene::Frame open(const std::string& name) {
  SvgReader reader("content/art");
  return [name, kit = pack(reader, "baseui"), own = pack(reader, "mainui")] {
    Art::load("baseui", kit);
    Art::load("mainui", own);
    Bitmap(640, 1136, false, 0).draw(std::dynamic_pointer_cast<Node>(Art::create(name)));
  };
}

BENCH(open_mailbox) { return open("ui.MsgPanelUI"); }
BENCH(open_meadow) { return open("ui.GroundUI1001"); }
