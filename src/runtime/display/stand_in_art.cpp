/*
 * Builds placeholder controls as rounded boxes with a text label, laid out in a grid of two
 * columns. forClass() makes the outer box and sizes it by the number of fields. provide() then
 * fills the room below the label with one child per missing name, either a plain label or another
 * box. That room is computed once, in box(), so provide() needs an object that was made there.
 */
#include "runtime/display/stand_in_art.h"

#include <set>

#include "runtime/core/log.h"
#include "runtime/display/shape.h"
#include "runtime/text/text_field.h"

namespace {
constexpr uint32_t PAPER = 0xfff6e0, LINE = 0x8a6a4a;
constexpr double GAP = 4, LABEL = 20;
constexpr int COLUMNS = 2;

Ref<TextField> label(std::string_view text, const Rect& place) {
  auto field = make<TextField>();
  TextFormat format;
  format.size = 14;
  format.colour = LINE;
  field->baseFormat(format);
  field->text(std::string(text));
  field->x = place.x;
  field->y = place.y;
  field->width(place.width);
  field->height(place.height);
  return field;
}
}  // namespace

Ref<StandInArt> StandInArt::forClass(const std::string& name, const FieldMap& fields) {
  static std::set<std::string> told;
  if (told.insert(name).second) logLine("no art yet for", name);
  constexpr double WIDTH = 280, HEIGHT = 90;
  // Rounds up: five fields need (5 + 1) / 2 = 3 rows, which makes the box 560 wide and 20 + 8 +
  // 270 = 298 high.
  int rows = (int(fields.all.size()) + COLUMNS - 1) / COLUMNS;
  auto top = box(name, {0, 0, rows ? COLUMNS * WIDTH : 120, LABEL + 2 * GAP + rows * HEIGHT});
  // The label keeps the text. While the name is empty, provide() adds no numbered children to this
  // box.
  top->name.clear();
  return top;
}

Ref<StandInArt> StandInArt::box(const std::string& name, const Rect& place) {
  auto box = ::make<StandInArt>();
  box->name = name;
  box->x = place.x;
  box->y = place.y;
  // A low box gives its label at most a quarter of its height, and the room keeps sides of at
  // least 1.
  double top = std::min(LABEL, place.height / 4);
  box->room_ = {GAP, top, std::max(place.width - 2 * GAP, 1.0), std::max(place.height - top - GAP, 1.0)};
  auto frame = ::make<Shape>();
  frame->fillPath(Path().rect({0, 0, place.width, place.height}, 10, 10), Paint::solid(PAPER), Paint::solid(LINE), 2);
  box->addChild(frame);
  box->addChild(label(name, {GAP, 0, box->room_.width, LABEL}))->takesTaps = false;
  return box;
}

void StandInArt::provide(const FieldMap& fields) {
  std::vector<std::string> wanted;
  for (auto& field : fields.all)
    if (field.type->put && !childByName(field.name)) wanted.emplace_back(field.name);
  // Tabs and paged lists have numbered children, which aren't listed as fields.
  bool tabs = name.starts_with("switch"), pages = name.starts_with("list") && !fields.find("mc_mask");
  for (int i = 1; (tabs || pages) && i <= 3; ++i) wanted.push_back((tabs ? "btn_" : "item_") + std::to_string(i));

  int rows = (int(wanted.size()) + COLUMNS - 1) / COLUMNS, at = 0;
  for (auto& child : wanted) {
    double width = room_.width / COLUMNS, height = room_.height / rows;
    // The integer operations come first: cell 3 is in column 1 and row 1. Without wanted names,
    // rows is 0, but then nothing divides by it.
    Rect place{room_.x + at % COLUMNS * width, room_.y + at / COLUMNS * height, width, height};
    if (child == "mc_mask") place = {0, 0, room_.right(), room_.bottom()};  // the visible part of a list
    ++at;
    if (child.starts_with("text"))
      addChild(label(child, place))->name = child;
    else
      addChild(box(child, place));
  }
}
