/*
 * Keeps a text twice, as UTF-8 in text_ and as single characters in characters_, with its formats
 * in runs_, which follow each other without gaps. Setters that affect the layout call changed(),
 * which drops the cached one; sizes, lines and positions are read through layout(), which builds
 * it again on demand. Code that edits the text must keep the three members in step and then call
 * changed(), because a layout points to the formats in runs_.
 */
#include "runtime/text/text_field.h"

#include "runtime/core/utf8.h"
#include "runtime/display/stage.h"
#include "runtime/text/text_layout.h"
#include "runtime/text/text_markup.h"

namespace {
// Calls `f` with a pointer to each member of TextFormat. A part that is missing here would be
// ignored by with() and format().
template <class F>
void eachPart(F&& f) {
  f(&TextFormat::font), f(&TextFormat::align), f(&TextFormat::url), f(&TextFormat::size), f(&TextFormat::leading);
  f(&TextFormat::letterSpacing), f(&TextFormat::colour), f(&TextFormat::bold);
}
}  // namespace

TextFormat TextFormat::with(const TextFormat& over) const {
  TextFormat all = *this;
  eachPart([&](auto part) {
    if (over.*part) all.*part = over.*part;
  });
  return all;
}

TextField::TextField() {
  // The layout reads size, leading, letterSpacing, align and bold without checking that they are
  // set. They must have values here, and with() never unsets a part.
  base_ = {
      .font = "", .align = "left", .size = 22, .leading = 0, .letterSpacing = 0, .colour = 0x4a2e1a, .bold = false};
}
TextField::~TextField() = default;

// ---- text and formats ------------------------------------------------------------------------------------------

void TextField::text(const std::string& t) {
  // Setting the same text again keeps the caret and the scroll position, but only if all of it has
  // the base format; otherwise the formats are reset below.
  if (t == text_ && runs_.size() <= 1 && (runs_.empty() || runs_[0].format == base_)) return;
  characters_ = fromUtf8(t);
  runs_.clear();
  if (!characters_.empty()) runs_.push_back({length(), base_});
  text_ = t;
  scrollLine_ = 1;
  anchor_ = caret_ = length();
  changed();
}

void TextField::htmlText(const std::string& html) {
  MarkedText marked = readMarkup(html);
  characters_ = std::move(marked.characters);
  runs_.clear();
  // Neighbours with equal formats share a run: formats A, A, B give runs that end at 2 and 3.
  for (size_t i = 0; i < marked.formats.size(); ++i)
    if (i == 0 || !(marked.formats[i] == marked.formats[i - 1]))
      runs_.push_back({int(i) + 1, base_.with(marked.formats[i])});
    else
      runs_.back().end = int(i) + 1;
  text_ = toUtf8(characters_);
  scrollLine_ = 1;
  anchor_ = caret_ = length();
  changed();
}

std::string TextField::htmlText() const {
  std::vector<const TextFormat*> formats;
  // resize() fills only the new places, so runs ending at 3 and 5 give three pointers to the first
  // format and two to the second.
  for (auto& run : runs_) formats.resize(size_t(run.end), &run.format);
  return writeMarkup(characters_, formats, base_);
}

void TextField::append(const std::string& more) {
  if (more.empty()) return;
  characters_ += fromUtf8(more);
  text_ += more;
  // The end of 0 is a placeholder, set by the next line. If the last run already has the base
  // format, it just grows.
  if (runs_.empty() || !(runs_.back().format == base_)) runs_.push_back({0, base_});
  runs_.back().end = length();
  changed();
}

std::string TextField::visibleText() const {
  // Pauses are removed after the cut, so they count: of "a", REST, "bc", a visibleLength of 3
  // shows "ab".
  auto seen = characters_.substr(0, size_t(visibleLength));
  std::erase(seen, char32_t(REST));
  return toUtf8(seen);
}

// Existing runs stay as they are, but an empty field takes its line height from base_, so the
// layout is dropped too.
void TextField::baseFormat(const TextFormat& format) {
  base_ = base_.with(format);
  changed();
}

void TextField::textColour(uint32_t rgb) {
  base_.colour = rgb;
  setFormat({.colour = rgb});
}

TextFormat TextField::format(int from, int to) const {
  if (from < 0) from = 0;
  if (to < 0) to = length();
  const TextFormat* first = nullptr;
  TextFormat shared = base_;
  int start = 0;
  for (auto& run : runs_) {
    bool inside = run.end > from && start < to;
    start = run.end;
    if (!inside) continue;
    if (!first) {
      first = &run.format;
      shared = run.format;
      continue;
    }
    // A part that differs is unset and stays so: sizes 22 and 30 leave no size, even if a third
    // run has 22 again.
    eachPart([&](auto part) {
      if (shared.*part != run.format.*part) (shared.*part).reset();
    });
  }
  return shared;
}

void TextField::setFormat(const TextFormat& format, int from, int to) {
  from = std::max(from, 0);
  to = to < 0 ? length() : std::min(to, length());
  if (from >= to) return;
  std::vector<Run> all;
  // Skips pieces that are empty or already covered, and joins equal neighbours.
  auto add = [&](int end, const TextFormat& f) {
    int start = all.empty() ? 0 : all.back().end;
    if (end <= start) return;
    if (!all.empty() && all.back().format == f)
      all.back().end = end;
    else
      all.push_back({end, f});
  };
  // Cuts each run into the pieces before, within and after the range. Formatting 3 to 6 in a run
  // that ends at 10 gives ends 3, 6 and 10.
  for (auto& run : runs_) {
    add(std::min(run.end, from), run.format);
    add(std::min(run.end, to), run.format.with(format));
    add(run.end, run.format);
  }
  runs_ = std::move(all);
  changed();
}

void TextField::changed() { layout_ = nullptr; }

const TextField::Layout& TextField::layout() const {
  // Text that is too long is shrunk in steps of STEP, but not below LEAST. Both are shares of the font size.
  constexpr double LEAST = 0.25, STEP = 0.05;
  // `password` is a public member that can change without a call of changed(), so it is compared
  // here.
  if (layout_ && layout_->password == password) return *layout_;
  layout_ = std::make_shared<Layout>(*this);
  for (double size = 1 - STEP; fits_ && size > LEAST && layout_->overflows(); size -= STEP)
    layout_ = std::make_shared<Layout>(*this, size);
  return *layout_;
}

// ---- size and lines --------------------------------------------------------------------------------------------

double TextField::width() const { return contentBounds(false).width * std::abs(scaleX); }
double TextField::height() const { return contentBounds(false).height * std::abs(scaleY); }

void TextField::width(double w) {
  // Divides by the scale so that a field of fixed size then reports `w`: 100 at scale 0.5 stores
  // 200. At scale 0 the old width stays.
  if (scaleX != 0) width_ = w / std::abs(scaleX);
  changed();
}

void TextField::height(double h) {
  if (scaleY != 0) height_ = h / std::abs(scaleY);
  changed();
}

Rect TextField::contentBounds(bool) const {
  if (autoSize_ == AutoSize::NONE) return {0, 0, width_, height_};
  // An empty field is 1 px high: it keeps its place, but takes no room.
  double high = characters_.empty() ? 1 : textHeight() + 2 * GUTTER;
  // An auto-sized field that wraps keeps its set width and grows only in height.
  return {0, 0, wraps_ ? width_ : textWidth() + 2 * GUTTER, high};
}

bool TextField::hitsContent(Point local) const {
  constexpr double FRAME = 20;  // the drawn frame above and below an input field also takes taps
  Rect box = contentBounds(true);
  if (input) box.y -= FRAME, box.height += 2 * FRAME;
  return box.contains(local);
}

double TextField::textWidth() const { return layout().width; }
double TextField::textHeight() const { return layout().height; }
// Even an empty text is laid out as one line, so lines[0] exists.
double TextField::baseline() const { return layout().lines[0].baseline; }
int TextField::numLines() const { return int(layout().lines.size()); }

TextField::Line TextField::line(int index) const {
  auto& l = layout();
  if (index < 0 || index >= int(l.lines.size())) return {0, 0, {}, 0};
  Line line = l.lines[size_t(index)];
  // The layout also counts unconfirmed characters of an input method; callers get positions in the
  // text itself.
  line.from = l.positionOf(line.from);
  line.to = l.positionOf(line.to);
  return line;
}

std::string TextField::lineText(int index) const {
  Line l = line(index);
  return toUtf8(characters_.substr(size_t(l.from), size_t(l.to - l.from)));
}

Rect TextField::characterBox(int at) const {
  auto& l = layout();
  int i = l.shownAt(std::clamp(at, 0, length()));
  auto& line = l.lines[size_t(l.lineOf(i))];
  // A character reaches to the start of the next one, or to the end of the line's box if it is the
  // last. Blanks beyond that box get width 0.
  double x = l.left[size_t(i)], right = i < line.to ? i + 1 < line.to ? l.left[size_t(i) + 1] : line.box.right() : x;
  return {x, line.box.y, std::max(0.0, right - x), line.box.height};
}

int TextField::characterAt(Point local) const {
  auto& l = layout();
  double x = local.x + shift(), y = local.y + up();
  // Finds the last line that starts at or above the point. Points above the text get the first
  // line, points below it the last.
  size_t at = 0;
  while (at + 1 < l.lines.size() && y >= l.lines[at + 1].box.y) ++at;
  auto& line = l.lines[at];
  // Goes past a character once the point is right of its middle: for one from 10 to 18, x = 15
  // gives the position after it.
  int i = line.from;
  while (i < line.to && x > (l.left[size_t(i)] + (i + 1 < line.to ? l.left[size_t(i) + 1] : line.box.right())) / 2) ++i;
  return l.positionOf(i);
}

bool TextField::typing() const { return stage() && stage()->focus().get() == this; }
double TextField::up() const { return layout().lines[size_t(scrollLine()) - 1].box.y - layout().lines[0].box.y; }

double TextField::shift() const {
  constexpr double CARET_ROOM = 3;
  if (!input || !typing() || layout().width + 2 * GUTTER <= layout().fieldWidth) return 0;
  // In a field 100 wide, a caret at 130 shifts the line by 33; one at 50 doesn't shift it.
  return std::max(0.0, layout().left[size_t(layout().shownAt(caret_))] + CARET_ROOM - width_);
}

void TextField::autoSize(AutoSize mode) {
  if (mode == AutoSize::NONE && autoSize_ != mode) {  // the field keeps its current size
    // Must be measured before the mode changes, since a fixed field reports width_ and height_
    // themselves.
    Rect now = contentBounds(false);
    width_ = now.width;
    height_ = now.height;
  }
  autoSize_ = mode;
  changed();
}

void TextField::manyLines(bool on) { manyLines_ = on; }

void TextField::wraps(bool on) {
  wraps_ = on;
  changed();
}

void TextField::fits(bool on) {
  fits_ = on;
  changed();
}

bool TextField::smaller() const { return layout().size < 1; }

// Clamped again when read, because a later change can leave fewer lines to scroll than when
// scrollLine_ was set.
int TextField::scrollLine() const { return std::clamp(scrollLine_, 1, maxScrollLine()); }
void TextField::scrollLine(int line) { scrollLine_ = std::clamp(line, 1, maxScrollLine()); }
int TextField::maxScrollLine() const { return layout().maxFirstLine + 1; }
