// Draws a page of text that changes every frame, and many labels that don't change.
#include "bench/bench.h"
#include "runtime/core/utf8.h"
#include "runtime/pixels/render.h"
#include "runtime/text/text_field.h"

namespace {
std::string chinese(int count, int from) {
  std::u32string text;
  for (int i = 0; i < count; ++i) text += i % 17 == 16 ? U'，' : char32_t(0x4E00 + (from + i * 7) % 3000);
  return toUtf8(text);
}

struct Page {
  Ref<Container> top = make<Container>();
  Pixels target{640, 1136};
  void draw() {
    DrawList list;
    top->draw(list, {{}, {}, {0, 0, target.width, target.height}});
    std::fill(target.data.begin(), target.data.end(), 0xFFFFFFFF);
    render(list, target);
  }
};
}  // namespace

// The text is laid out and drawn again in each frame, with characters that are already cached.
BENCH(text500) {
  auto page = std::make_shared<Page>();
  auto text = make<TextField>();
  text->wraps(true);
  text->width(600);
  text->height(1100);
  page->top->addChild(text);
  return [page, text, turn = 0]() mutable {
    text->text(chinese(500, ++turn % 2));
    page->draw();
  };
}

BENCH(labels1000) {
  auto page = std::make_shared<Page>();
  for (int i = 0; i < 1000; ++i) {
    auto label = make<TextField>();
    label->baseFormat({.size = 18});
    label->text(chinese(4, i));
    label->x = i % 8 * 80;
    label->y = i / 8 * 9;
    page->top->addChild(label);
  }
  return [page] { page->draw(); };
}
