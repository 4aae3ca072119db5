// Measures the display tree without its pixels: creates the draw list, and finds the node below the pointer.
#include "bench/bench.h"
#include "runtime/display/bitmap_view.h"

namespace {
// Creates 20,000 nodes in a structure like that of screens: nested groups with a few pictures each.
Ref<Container> forest() {
  auto picture = make<Bitmap>(4, 4);
  auto top = make<Container>();
  for (int group = 0; group < 100; ++group) {
    auto panel = make<Container>();
    panel->x = group % 10 * 60;
    panel->y = group / 10 * 100;
    top->addChild(panel);
    for (int cell = 0; cell < 40; ++cell) {
      auto item = make<Container>();
      item->x = cell % 8 * 7;
      item->y = cell / 8 * 20;
      panel->addChild(item);
      for (int i = 0; i < 4; ++i) {
        auto view = make<BitmapView>(picture);
        view->y = i * 5;
        view->alpha = 0.9;
        item->addChild(view);
      }
    }
  }
  return top;
}
}  // namespace

BENCH(flatten20000) {
  struct Frame {
    Ref<Container> top = forest();
    DrawList list;
  };
  auto frame = std::make_shared<Frame>();
  return [frame] {
    frame->list.clear();
    frame->top->draw(frame->list, {{}, {}, {0, 0, 640, 1136}});
  };
}

BENCH(search20000) {  // no node contains the point, so all nodes are checked
  auto top = forest();
  return [top] { top->targetAt({5.5, 5.5}); };
}
