// What a screen costs the first time: its classes read from a package, its children made, its drawings in pixels.
#include "bench/bench.h"
#include "runtime/art.h"
#include "runtime/bitmap.h"
#include "runtime/clip.h"
#include "runtime/file.h"

static BenchScene::Frame open(const std::string& name) {
  return [name, kit = File::resolve("app:/ui/baseui").read(), own = File::resolve("app:/ui/mainui").read()] {
    Art::load("baseui", kit);
    Art::load("mainui", own);
    Bitmap(640, 1136, false, 0).draw(std::dynamic_pointer_cast<Node>(Art::create(name)));
  };
}

BENCH(open_mailbox) { return open("ui.MsgPanelUI"); }
BENCH(open_meadow) { return open("ui.GroundUI1001"); }
