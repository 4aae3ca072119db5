// Shows a screen for the first time: reads its package, creates its children, and draws them.
#include "bench/bench.h"
#include "runtime/display/art.h"
#include "runtime/display/clip.h"
#include "runtime/pixels/bitmap.h"

static BenchScene::Frame open(const std::string& package, const std::string& name) {
  return [=] {
    Art::unload("baseui");
    Art::unload(package);
    Bitmap(640, 1136, false, 0).draw(std::dynamic_pointer_cast<Node>(Art::create(name)));
  };
}

BENCH(open_mailbox) { return open("mail", "ui.MsgPanelUI"); }
BENCH(open_meadow) { return open("farm", "ui.GroundUI1001"); }
