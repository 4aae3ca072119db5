// Draws text fields: one cached picture per field, and plain bars for caret, selection and border.
#include "runtime/display/stage.h"
#include "runtime/pixels/font.h"
#include "runtime/pixels/rasters.h"
#include "runtime/text/text_layout.h"
#include "runtime/time/loop.h"

struct TextField::Picture {
  struct Look {  // everything that the pixels depend on
    Ref<const Layout> layout;
    Point scale;  // device pixels per design pixel, horizontally and vertically
    double edgeWidth;
    uint32_t edgeColour;
    int firstLine, endLine, visibleLength;
    double shift, up;  // how far the text is shifted left and up
    int font;          // Font::version()
    bool operator==(const Look&) const = default;
  };
  Look look{};
  Ref<Pixels> pixels;
  Matrix place;  // from the pixels to the field's space
  Zoom zoom;
  void draw();
};

void TextField::Picture::draw() {
  auto& [layout, scale, edgeWidth, edgeColour, firstLine, endLine, visibleLength, shift, up, font] = look;
  auto& l = *layout;
  const size_t first = size_t(firstLine), end = size_t(endLine);

  // Letters may extend slightly beyond their line, and the dark edges around them always do, so the picture is higher
  // than the lines. Left and right, it is cut to the field.
  Rect box;
  double largest = 0;
  for (size_t i = first; i < end; ++i) {
    box = box.with(l.lines[i].box);
    largest = std::max(largest, l.lines[i].box.height);
  }
  box.x -= shift;
  box.y -= up;
  box = box.grown(edgeWidth / 2 + largest * 0.12);
  if (!std::isinf(l.fieldWidth)) box = box.cut({-edgeWidth / 2, box.y, l.fieldWidth + edgeWidth, box.height});
  const int left = int(std::floor(box.x * scale.x)) - 1, top = int(std::floor(box.y * scale.y)) - 1;
  pixels = std::make_shared<Pixels>(int(std::ceil(box.right() * scale.x)) + 1 - left,
                                    int(std::ceil(box.bottom() * scale.y)) + 1 - top);

  for (bool edge : {true, false}) {
    if (edge && edgeWidth <= 0) continue;
    for (size_t i = first; i < end; ++i) {
      auto& line = l.lines[i];
      const int baseline = int(std::lround((line.baseline - up) * scale.y)) - top;
      for (size_t c = size_t(line.from); c < size_t(std::min(line.to, visibleLength)); ++c) {
        if (l.shown[c] <= ' ') continue;
        auto& format = *l.formats[c];
        // Chinese characters are placed on whole pixels. So they all look alike, and fewer glyph pictures are needed.
        const int part = Font::advance(l.shown[c], false) < 1 ? 1 : 4;
        const int quarters = int(std::lround((l.left[c] - shift) * scale.x * 4 / part)) * part - left * 4;
        auto& glyph =
            Font::picture({l.shown[c], float(*format.size * l.size * scale.x), float(*format.size * l.size * scale.y),
                           *format.bold, edge ? float(edgeWidth / *format.size) : 0, uint8_t(quarters & 3)});
        Font::stamp(*pixels, glyph, quarters >> 2, baseline, edge ? edgeColour : *format.colour);
      }
    }
  }
  pixels->changed();
  place = {1 / scale.x, 0, 0, 1 / scale.y, left / scale.x, top / scale.y};
}

namespace {
constexpr uint32_t CARET = 0xF5A32F, SELECTION = 0xFBD98B, BLINK_MS = 530;

void drawBar(DrawList& list, Pose pose, const Rect& r, uint32_t rgb) {
  static const auto white = [] {
    Pixels one(1, 1);
    one.data[0] = 0xFFFFFFFF;
    one.changed();
    return one;
  }();
  auto part = [&](int shift) { return float(rgb >> shift & 255) / 255; };
  pose.colour = pose.colour * ColourTransform{.r = part(16), .g = part(8), .b = part(0)};
  list.add(white, {r.width, 0, 0, r.height, r.x, r.y}, pose, false);
}
}  // namespace

void TextField::drawContent(DrawList& list, const Pose& pose) {
  if (!composition_.empty() && !typing()) compose("");  // the field has lost the focus while text was being composed
  auto& l = layout();
  const double left = shift(), above = up();
  auto bar = [&](Rect r, uint32_t rgb) { drawBar(list, pose, {r.x - left, r.y - above, r.width, r.height}, rgb); };

  if (border) {
    Rect r = contentBounds(false);
    for (Rect side :
         {Rect{0, 0, r.width, 1}, {0, r.height - 1, r.width, 1}, {0, 0, 1, r.height}, {r.width - 1, 0, 1, r.height}})
      drawBar(list, pose, side, borderColour);
  }
  // Calls `draw` with a rectangle for each visible line that has characters between the two positions.
  auto eachLine = [&](int from, int to, auto&& draw) {
    for (int i = scrollLine() - 1, end = l.endOfPage(i); i < end; ++i) {
      auto& line = l.lines[size_t(i)];
      int first = std::max(from, line.from), last = std::min(to, line.to);
      if (first >= last) continue;
      double x = l.left[size_t(first)], right = last < line.to ? l.left[size_t(last)] : line.box.right();
      draw(Rect{x, line.box.y, right - x, line.box.height});
    }
  };
  if (typing() && anchor_ != caret_) eachLine(selectionStart(), selectionEnd(), [&](Rect r) { bar(r, SELECTION); });
  if (!l.shown.empty()) drawText(list, pose);
  if (l.composed)
    eachLine(l.composedAt, l.composedAt + l.composed, [&](Rect r) { bar({r.x, r.bottom() - 2, r.width, 2}, CARET); });
  if (typing() && input && (clockMs() - caretMoved_) / BLINK_MS % 2 == 0) drawBar(list, pose, caretBox(), CARET);
}

void TextField::drawText(DrawList& list, const Pose& pose) {
  auto& m = pose.matrix;
  if (m.determinant() == 0) return;
  // If another node scrolls a long text, only the lines around the visible ones are drawn.
  constexpr int MANY = 64, BLOCK = 16;
  int first = scrollLine() - 1, end = layout().endOfPage(first);
  if (end - first > MANY) {
    auto& clip = pose.clip;
    Rect seen = m.inverse() * Rect{double(clip.left), double(clip.top), double(clip.right - clip.left),
                                   double(clip.bottom - clip.top)};
    auto blockAt = [&](double y) {
      auto& lines = layout().lines;
      auto below =
          std::upper_bound(lines.begin(), lines.end(), y, [](double at, auto& line) { return at < line.box.y; });
      return int(below - lines.begin()) / BLOCK;
    };
    first = std::max(first, (blockAt(seen.y + up()) - 1) * BLOCK);
    end = std::min(end, (blockAt(seen.bottom() + up()) + 1) * BLOCK);
    if (first >= end) return;
  }
  if (!picture_) picture_ = std::make_shared<Picture>();
  Point scale{std::hypot(m.a, m.b), std::hypot(m.c, m.d)};
  if (!pose.still) scale = picture_->zoom.at(scale.x, scale.y);
  Picture::Look look{layout_, scale, edgeWidth, edgeColour, first, end, visibleLength, shift(), up(), Font::version()};
  if (!(picture_->look == look)) {
    picture_->look = look;
    picture_->draw();
  }
  list.add(*picture_->pixels, picture_->place, pose);
}
