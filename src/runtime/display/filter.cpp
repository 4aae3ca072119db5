/*
 * Gives nodes glows, a grey tone or a blur by reading their filter list, changing it and setting
 * it as a whole.
 */
#include "runtime/display/filter.h"

#include "runtime/display/node.h"

namespace {
// They add up to 1, so white stays white; colorration() also recognises the grey matrix by RED.
constexpr double RED = 0.3086, GREEN = 0.6094, BLUE = 0.082;  // weights of the channels in the brightness

void append(const Ref<Node>& obj, Filter filter) {
  auto all = obj->filters();
  all.push_back(std::move(filter));
  obj->filters(std::move(all));
}
}  // namespace

void Filter::bitBorder(const Ref<Node>& obj, uint32_t color) {
  append(obj, Glow{.rgb = color, .blurX = 2, .blurY = 2, .strength = 6});
}

void Filter::lightBorder(const Ref<Node>& obj, uint32_t color, double length) {
  append(obj, Glow{.rgb = color, .blurX = length, .blurY = length, .strength = 2});
}

void Filter::discoloration(const Ref<Node>& obj) {
  append(obj, ColourMatrix{{RED, GREEN, BLUE, 0, 0, RED, GREEN, BLUE, 0, 0, RED, GREEN, BLUE, 0, 0, 0, 0, 0, 1, 0}});
}

void Filter::colorration(const Ref<Node>& obj) {
  auto all = obj->filters();
  // Removes repeated grey matrices together and keeps the other filters in order.
  std::erase_if(all, [](auto& filter) {
    auto matrix = std::get_if<ColourMatrix>(&filter);
    return matrix && matrix->m[0] == RED;
  });
  obj->filters(std::move(all));
}

// Replaces all other filters, glows and grey included; two zeros leave none.
void Filter::blur(const Ref<Node>& obj, double x, double y, int quality) {
  if (x == 0 && y == 0) return clean(obj);
  obj->filters({Blur{x, y, quality}});
}

void Filter::clean(const Ref<Node>& obj) { obj->filters({}); }
