#include "runtime/text/text_layout.h"

#include "runtime/pixels/font.h"

namespace {
bool breaks(char32_t c) { return c == '\n' || c == '\r'; }
// Characters without a picture, such as marks that change the character before them.
bool invisible(char32_t c) {
  return c < ' ' || (c >= 0x200B && c <= 0x200F) || c == 0x2060 || (c >= 0xFE00 && c <= 0xFE0F) || c == 0xFEFF;
}
bool wide(char32_t c) { return c >= 0x2E80 || (c >= 0x2010 && c <= 0x2027); }
bool notFirst(char32_t c) {
  constexpr std::u32string_view marks = U"、。，．：；？！）》」』】〉〕”’…—·％℃,.:;?!)]}%~";
  return c == TextField::REST || marks.find(c) != marks.npos;
}
bool notLast(char32_t c) {
  constexpr std::u32string_view marks = U"（《「『【〈〔“‘([{$¥￥";
  return marks.find(c) != marks.npos;
}

bool mayBreakBetween(char32_t before, char32_t after) {
  if (after == ' ') return false;  // blanks may stand beyond the end of the line
  if (before == ' ') return true;
  if (notFirst(after) || notLast(before)) return false;
  return wide(before) || wide(after) || (before == '-' && after >= 'A');
}

bool cutsName(std::u32string_view line) {  // true if the line would end within 【】
  auto bracket = line.find_last_of(U"【】");
  return bracket != line.npos && line[bracket] == U'【';
}

// True if at most one character of the paragraph would follow, apart from punctuation marks.
bool leavesOne(std::u32string_view rest) {
  int characters = 0;
  for (size_t i = 0; i < rest.size() && !breaks(rest[i]) && rest[i] != TextField::REST && characters < 2; ++i)
    characters += !notFirst(rest[i]) && !notLast(rest[i]) && rest[i] != ' ';
  return characters < 2;
}

// Returns where a line ends if it has room for the characters up to `full`. This is the last possible place, unless the
// break would cut a name in 【】 or leave a single character for the next line: then an earlier place is used, if there
// is a better one. A word that is wider than the line is cut.
size_t endOfLine(std::u32string_view text, size_t from, size_t full) {
  size_t end = full;
  for (int least = INT_MAX; full > from && least > 0; --full) {
    if (!mayBreakBetween(text[full - 1], text[full])) continue;
    int harm = 2 * cutsName(text.substr(from, full - from)) + leavesOne(text.substr(full));
    if (harm < least) end = full, least = harm;
  }
  return end;
}
}  // namespace

TextField::Layout::Layout(const TextField& field, double size)
    : shown(field.characters_),
      size(size),
      password(field.password),
      composedAt(field.caret_),
      composed(int(field.composition_.size())),
      fieldWidth(field.autoSize_ == AutoSize::NONE ? field.width_ : INFINITY),
      fieldHeight(field.autoSize_ == AutoSize::NONE ? field.height_ : INFINITY) {
  if (password) std::fill(shown.begin(), shown.end(), U'●');
  for (auto& run : field.runs_) formats.resize(size_t(run.end), &run.format);
  auto composedFormat = composedAt > 0 ? formats[size_t(composedAt) - 1] : &field.base_;
  shown.insert(size_t(composedAt), field.composition_);
  formats.insert(formats.begin() + composedAt, size_t(composed), composedFormat);

  const size_t count = shown.size();
  const double room = std::max(0.0, field.width_ - 2 * GUTTER);
  const double ascent = Font::ascent(), descent = Font::descent();
  left.resize(count + 1);
  double top = GUTTER;
  for (size_t i = 0; i <= count;) {
    const size_t from = i;
    double x = 0;
    bool full = false;
    for (; i < count && !breaks(shown[i]); ++i) {
      char32_t c = shown[i];
      left[i] = x;
      double advance = invisible(c) ? 0 : Font::advance(c, *formats[i]->bold) * *formats[i]->size * size;
      full = field.wraps_ && i > from && c != ' ' && x + advance > room + 0.01;
      if (full) break;
      x += advance + *formats[i]->letterSpacing;
    }
    if (full)
      i = endOfLine(shown, from, i);
    else
      left[i] = x;
    size_t seen = i;  // blanks may stand beyond the end of the line
    while (seen > from && shown[seen - 1] == ' ') --seen;
    const double visible = seen > from ? left[seen] - *formats[seen - 1]->letterSpacing : 0;
    // A line is as high as its largest character. An empty line is as high as its line break or, at the end, as the
    // text before it.
    auto& first = from < count ? *formats[from] : count ? *formats.back() : field.base_;
    double largest = *first.size * size;
    for (size_t k = from; k < i; ++k) largest = std::max(largest, *formats[k]->size * size);
    lines.push_back({int(from), int(i), {GUTTER, top, visible, largest * (ascent + descent)}, top + largest * ascent});
    width = std::max(width, visible);
    height = lines.back().box.bottom() - GUTTER;
    top += lines.back().box.height + *first.leading;
    if (full) continue;
    i += i + 1 < count && shown[i] == '\r' && shown[i + 1] == '\n' ? 2 : 1;
  }

  const double across = field.autoSize_ == AutoSize::NONE || field.wraps_ ? room : width;
  for (auto& line : lines) {
    auto& first = size_t(line.from) < count ? *formats[size_t(line.from)] : count ? *formats.back() : field.base_;
    double share = *first.align == "center" ? 0.5 : *first.align == "right" ? 1 : 0;
    line.box.x += std::max(0.0, across - line.box.width) * share;
    for (int i = line.from; i < line.to; ++i) left[size_t(i)] += line.box.x;
    bool wrapped = &line != &lines.back() && (&line)[1].from == line.to;
    if (!wrapped) left[size_t(line.to)] += line.box.x;
  }
  if (!field.wraps_ && lines.size() == 1) {  // text that was made smaller stays vertically centred
    double lower = lines[0].box.height * (1 / size - 1) / 2;
    lines[0].box.y += lower;
    lines[0].baseline += lower;
  }
  while (endOfPage(maxFirstLine) < int(lines.size())) ++maxFirstLine;
}

int TextField::Layout::lineOf(int at) const {
  auto next = std::upper_bound(lines.begin(), lines.end(), at, [](int i, auto& line) { return i < line.from; });
  return int(next - lines.begin()) - 1;
}

int TextField::Layout::endOfPage(int firstLine) const {
  double top = lines[size_t(firstLine)].box.y - GUTTER;
  int end = firstLine + 1;
  while (end < int(lines.size()) && lines[size_t(end)].baseline - top <= fieldHeight) ++end;
  return end;
}
