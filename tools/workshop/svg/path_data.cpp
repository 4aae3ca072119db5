/*
 * Turns the text of an SVG path into steps of a Path. NumberList hands out numbers, flags and
 * command letters from the front of the text; PathReader asks it for a letter and then for groups
 * of numbers as long as they follow. Pen, subpath start and last handle are kept as absolute
 * points, so relative commands differ only in the origin that is added. Arcs and quadratic curves
 * are converted to cubic ones. What was added before an error stays in the path.
 */
#include "workshop/svg/path_data.h"

#include <charconv>
#include <numbers>

void NumberList::skip() {
  while (!text_.empty() && (text_[0] == ',' || (text_[0] >= 0 && text_[0] <= ' '))) text_.remove_prefix(1);
}

// from_chars() takes the longest number it can and knows no plus sign. So "10-5.5.2" gives 10,
// -5.5 and .2 in three calls. Returns false without moving past the number if it is beyond a
// million, infinite or not a number.
bool NumberList::next(double& number) {
  skip();
  if (!text_.empty() && text_[0] == '+') text_.remove_prefix(1);
  auto [end, error] = std::from_chars(text_.data(), text_.data() + text_.size(), number);
  if (error != std::errc() || !std::isfinite(number) || std::abs(number) > 1e6) return false;
  text_.remove_prefix(size_t(end - text_.data()));
  return true;
}

// Takes a single character, because "0110" can mean the flags 0 and 1 followed by the number 10.
bool NumberList::flag(bool& on) {
  skip();
  if (text_.empty() || (text_[0] != '0' && text_[0] != '1')) return false;
  on = text_[0] == '1';
  text_.remove_prefix(1);
  return true;
}

char NumberList::letter() {
  skip();
  if (text_.empty() || !((text_[0] | 32) >= 'a' && (text_[0] | 32) <= 'z')) return 0;
  char c = text_[0];
  text_.remove_prefix(1);
  return c;
}

bool NumberList::done() {
  skip();
  return text_.empty();
}

namespace {
// Adds an elliptical arc as Bézier curves of at most a quarter turn each.
void arc(Path& path, Point from, Point radius, double turn, bool large, bool sweep, Point to) {
  double rx = std::abs(radius.x), ry = std::abs(radius.y);
  if (from == to) return;
  if (rx < 1e-9 || ry < 1e-9) {
    path.lineTo(to.x, to.y);
    return;
  }
  double cosine = std::cos(turn * std::numbers::pi / 180), sine = std::sin(turn * std::numbers::pi / 180);
  // x, y: half the line between the two ends, in the axes of the ellipse. If the radii are too small to reach both
  // ends, they are enlarged.
  double dx = (from.x - to.x) / 2, dy = (from.y - to.y) / 2;
  double x = cosine * dx + sine * dy, y = cosine * dy - sine * dx;
  double reach = x * x / (rx * rx) + y * y / (ry * ry);
  // Example: radii of 5 with ends 20 apart give x = 10 and reach = 4, so both radii double to 10
  // and the arc becomes a half circle.
  if (reach > 1) {
    rx *= std::sqrt(reach);
    ry *= std::sqrt(reach);
  }
  double across = rx * rx * y * y + ry * ry * x * x;
  // Two ellipses of this size pass through both ends; the sign picks one by the flags. After
  // enlarging, rounding can push the difference just below 0, where the root would be NaN.
  double factor = std::sqrt(std::max(0.0, rx * rx * ry * ry / across - 1)) * (large == sweep ? -1 : 1);
  double cx = factor * rx * y / ry, cy = -factor * ry * x / rx;
  Matrix place{cosine * rx,
               sine * rx,
               -sine * ry,
               cosine * ry,
               cosine * cx - sine * cy + (from.x + to.x) / 2,
               sine * cx + cosine * cy + (from.y + to.y) / 2};  // maps the unit circle to the ellipse
  double begin = std::atan2((y - cy) / ry, (x - cx) / rx), end = std::atan2((-y - cy) / ry, (-x - cx) / rx);
  double span = end - begin;
  // Example: from 170° to -170° the span is -340°. With sweep it becomes 20°, without it stays
  // -340°.
  if (sweep && span < 0) span += 2 * std::numbers::pi;
  if (!sweep && span > 0) span -= 2 * std::numbers::pi;
  // The 1e-9 keeps a rounding error from cutting a half circle into 3 pieces instead of 2.
  int pieces = std::max(1, int(std::ceil(std::abs(span) / (std::numbers::pi / 2) - 1e-9)));
  double step = span / pieces, handle = 4.0 / 3 * std::tan(step / 4);
  for (int i = 0; i < pieces; ++i) {
    double a = begin + i * step, b = a + step;
    Point one = place * Point{std::cos(a) - handle * std::sin(a), std::sin(a) + handle * std::cos(a)};
    Point two = place * Point{std::cos(b) + handle * std::sin(b), std::sin(b) - handle * std::cos(b)};
    // Ends exactly at `to`, where the next command continues, and not at a rounded point beside
    // it.
    Point last = i + 1 == pieces ? to : place * Point{std::cos(b), std::sin(b)};
    path.curveTo(one.x, one.y, two.x, two.y, last.x, last.y);
  }
}

// Adds the commands of a path one after the other.
class PathReader {
 public:
  PathReader(std::string_view data, Path& path) : in_(data), path_(path) {}

  // letter() returns 0 both at the end and before an unexpected character; done() tells the two
  // apart.
  bool read() {
    for (char command = in_.letter(); command; command = in_.letter()) {
      char kind = char(command & ~32);
      if (path_.steps.empty() && kind != 'M') return false;
      if (kind == 'Z') {
        path_.close();
        at_ = start_;
        before_ = kind;
      } else if (!repeated(kind, command & 32)) {
        return false;
      }
    }
    return in_.done();
  }

 private:
  // A command is repeated as long as numbers follow.
  bool repeated(char kind, bool fromPen) {
    if (!in_.next(n_[0])) return false;
    bool first = true;
    do {
      // Set again for each repetition: "l1 0 1 0" moves the pen by 2, because the second pair
      // counts from the end of the first.
      from_ = fromPen ? at_ : Point{};
      // After Z the pen is back at the start of the closed subpath, and a new subpath has to begin
      // there.
      if (before_ == 'Z' && kind != 'M') path_.moveTo(at_.x, at_.y);
      if (!step(kind, first)) return false;
      before_ = kind;
      first = false;
    } while (in_.next(n_[0]));
    return true;
  }

  bool step(char kind, bool first) {
    switch (kind) {
      case 'M':
        if (!rest(2)) return false;
        // Further pairs after M are lines: "M0 0 10 0" draws one.
        if (!first) return line(point(0));
        at_ = start_ = point(0);
        path_.moveTo(at_.x, at_.y);
        return true;
      case 'L':
        return rest(2) && line(point(0));
      case 'H':
        return line({from_.x + n_[0], at_.y});
      case 'V':
        return line({at_.x, from_.y + n_[0]});
      case 'C':
        return rest(6) && cubic(point(0), point(2), point(4));
      case 'S':
        return rest(4) && cubic(mirrored('C', 'S'), point(0), point(2));
      case 'Q':
        return rest(4) && quadratic(point(0), point(2));
      case 'T':
        return rest(2) && quadratic(mirrored('Q', 'T'), point(0));
      case 'A': {
        bool large, sweep;
        if (!in_.next(n_[1]) || !in_.next(n_[2]) || !in_.flag(large) || !in_.flag(sweep) || !in_.next(n_[3]) ||
            !in_.next(n_[4]))
          return false;
        // Only the end point is relative. The pen moves first, and the arc gets its old place.
        Point from = std::exchange(at_, point(3));
        arc(path_, from, {n_[0], n_[1]}, n_[2], large, sweep, at_);
        return true;
      }
      default:
        return false;
    }
  }

  bool rest(int count) {  // reads a command's numbers after the first, which repeated() has read
    for (int i = 1; i < count; ++i)
      if (!in_.next(n_[i])) return false;
    return true;
  }
  Point point(int i) const { return {from_.x + n_[i], from_.y + n_[i + 1]}; }
  // Example: pen 10,0 and handle 8,3 give 12,-3. After another kind of command handle_ is out of
  // date, so the pen itself serves as the handle.
  Point mirrored(char one, char other) const {
    return before_ == one || before_ == other ? Point{2 * at_.x - handle_.x, 2 * at_.y - handle_.y} : at_;
  }

  bool line(Point to) {
    path_.lineTo(to.x, to.y);
    at_ = to;
    return true;
  }
  bool cubic(Point a, Point b, Point to) {
    path_.curveTo(a.x, a.y, b.x, b.y, to.x, to.y);
    handle_ = b;
    at_ = to;
    return true;
  }
  bool quadratic(Point middle, Point to) {
    cubic({at_.x + (middle.x - at_.x) * 2 / 3, at_.y + (middle.y - at_.y) * 2 / 3},
          {to.x + (middle.x - to.x) * 2 / 3, to.y + (middle.y - to.y) * 2 / 3}, to);
    // Replaces the handle that cubic() has stored, because a following T mirrors the quadratic
    // one.
    handle_ = middle;
    return true;
  }

  NumberList in_;
  Path& path_;
  Point at_, start_, handle_;  // pen, start of the current subpath, second handle of the last curve
  Point from_;                 // origin of the command's coordinates: the pen for lower-case commands, otherwise 0,0
  char before_ = 0;            // the last command, in capitals
  double n_[6];
};
}  // namespace

bool readPath(std::string_view data, Path& path) { return PathReader(data, path).read(); }
