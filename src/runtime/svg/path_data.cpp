/*
 * Reads the path data of an SVG file and adds its steps to a Path. NumberList eats the text from
 * the front, and readPath() takes one command letter at a time and then as many groups of numbers
 * as follow it. Quadratic curves and arcs are turned into cubic ones, so the path receives only
 * moves, lines, cubic curves and closings. At the first error readPath() returns false, and the
 * steps added until then stay in the path.
 */
#include "runtime/svg/path_data.h"

#include <charconv>
#include <numbers>

void NumberList::skip() {
  while (!text_.empty() && (text_[0] == ',' || (text_[0] >= 0 && text_[0] <= ' '))) text_.remove_prefix(1);
}

// from_chars accepts neither blanks nor a plus sign in front, so both are removed first. It stops
// where the number can't go on, so "10-5" yields 10 and then -5, and "1.5.5" yields 1.5 and then
// .5. Infinity, NaN and sizes above a million are refused.
bool NumberList::next(double& number) {
  skip();
  if (!text_.empty() && text_[0] == '+') text_.remove_prefix(1);
  auto [end, error] = std::from_chars(text_.data(), text_.data() + text_.size(), number);
  if (error != std::errc() || !std::isfinite(number) || std::abs(number) > 1e6) return false;
  text_.remove_prefix(size_t(end - text_.data()));
  return true;
}

// Takes just one digit, because flags may stand without separators: in "0110" an arc finds the
// flags 0 and 1 and then the number 10.
bool NumberList::flag(bool& on) {
  skip();
  if (text_.empty() || (text_[0] != '0' && text_[0] != '1')) return false;
  on = text_[0] == '1';
  text_.remove_prefix(1);
  return true;
}

// Returns 0 at the end of the text and also before anything that isn't a letter; done() tells the
// two apart.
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
// An elliptical arc as curves of at most a quarter turn.
void arc(Path& path, Point from, Point radius, double turn, bool large, bool sweep, Point to) {
  double rx = std::abs(radius.x), ry = std::abs(radius.y);
  if (from == to) return;
  if (rx < 1e-9 || ry < 1e-9) {
    path.lineTo(to.x, to.y);
    return;
  }
  double cosine = std::cos(turn * std::numbers::pi / 180), sine = std::sin(turn * std::numbers::pi / 180);
  // Half the chord in the ellipse's own axes; radii that can't reach grow until they do.
  double dx = (from.x - to.x) / 2, dy = (from.y - to.y) / 2;
  double x = cosine * dx + sine * dy, y = cosine * dy - sine * dx;
  double reach = x * x / (rx * rx) + y * y / (ry * ry);
  // From (0, 0) to (10, 0) with both radii 3, half the chord is 5 and `reach` is 25/9, so the
  // radii grow by 5/3 to 5.
  if (reach > 1) {
    rx *= std::sqrt(reach);
    ry *= std::sqrt(reach);
  }
  double across = rx * rx * y * y + ry * ry * x * x;
  // Two ellipses pass through both points, and the sign chooses between their centres. After the
  // radii have grown, the root is of about 0, and rounding could make that negative.
  double factor = std::sqrt(std::max(0.0, rx * rx * ry * ry / across - 1)) * (large == sweep ? -1 : 1);
  double cx = factor * rx * y / ry, cy = -factor * ry * x / rx;
  Matrix place{cosine * rx,
               sine * rx,
               -sine * ry,
               cosine * ry,
               cosine * cx - sine * cy + (from.x + to.x) / 2,
               sine * cx + cosine * cy + (from.y + to.y) / 2};  // from the unit circle
  double begin = std::atan2((y - cy) / ry, (x - cx) / rx), end = std::atan2((-y - cy) / ry, (-x - cx) / rx);
  double span = end - begin;
  // atan2 stays within half a turn either way, so the difference may run the wrong way round: from
  // 170° to -170° it is -340°, which becomes 20° with `sweep`.
  if (sweep && span < 0) span += 2 * std::numbers::pi;
  if (!sweep && span > 0) span -= 2 * std::numbers::pi;
  // The small subtraction keeps a rounding error from adding a piece: half a turn gives 2, not 3.
  int pieces = std::max(1, int(std::ceil(std::abs(span) / (std::numbers::pi / 2) - 1e-9)));
  // The length of the handles with which a cubic curve follows the unit circle; about 0.552 for a
  // quarter turn.
  double step = span / pieces, handle = 4.0 / 3 * std::tan(step / 4);
  for (int i = 0; i < pieces; ++i) {
    double a = begin + i * step, b = a + step;
    Point one = place * Point{std::cos(a) - handle * std::sin(a), std::sin(a) + handle * std::cos(a)};
    Point two = place * Point{std::cos(b) + handle * std::sin(b), std::sin(b) - handle * std::cos(b)};
    // The last piece ends at exactly the given point, so rounding leaves no gap before the next
    // step.
    Point last = i + 1 == pieces ? to : place * Point{std::cos(b), std::sin(b)};
    path.curveTo(one.x, one.y, two.x, two.y, last.x, last.y);
  }
}
}  // namespace

bool readPath(std::string_view data, Path& path) {
  NumberList in(data);
  Point at, start, handle;  // the pen, where this piece began, the last curve's second handle
  char before = 0;          // the last command, in capitals
  for (char command = in.letter(); command; command = in.letter()) {
    char kind = char(command & ~32);
    Point from = command & 32 ? at : Point{};  // small letters count from the pen
    if (path.steps.empty() && kind != 'M') return false;
    if (kind == 'Z') {
      path.close();
      at = start;
      before = kind;
      continue;
    }
    double n[6];
    // A letter holds for all groups after it, so "L 1 2 3 4" draws two lines. Only the first group
    // is required; if no further number follows, the next letter is read.
    for (bool first = true;; first = false) {
      // Each group of a small letter counts from where the previous one ended.
      if (command & 32) from = at;
      if (!in.next(n[0])) {
        if (first) return false;
        break;
      }
      auto point = [&](int i) { return Point{from.x + n[i], from.y + n[i + 1]}; };
      auto rest = [&](int count) {
        for (int i = 1; i < count; ++i)
          if (!in.next(n[i])) return false;
        return true;
      };
      // Continues the last curve smoothly: with the pen at (10, 0) and the handle at (8, 3), the
      // result is (12, -3). After any other kind of command it is the pen itself.
      auto mirrored = [&](char one, char other) {
        return before == one || before == other ? Point{2 * at.x - handle.x, 2 * at.y - handle.y} : at;
      };
      auto cubic = [&](Point a, Point b, Point to) {
        path.curveTo(a.x, a.y, b.x, b.y, to.x, to.y);
        handle = b;
        at = to;
      };
      // The cubic handles lie two thirds of the way to the middle point: from (0, 0) over (3, 3)
      // to (6, 0) they are (2, 2) and (4, 2).
      auto quadratic = [&](Point middle, Point to) {
        cubic({at.x + (middle.x - at.x) * 2 / 3, at.y + (middle.y - at.y) * 2 / 3},
              {to.x + (middle.x - to.x) * 2 / 3, to.y + (middle.y - to.y) * 2 / 3}, to);
        // Replaces what cubic() has stored, because a following T mirrors the middle point and not
        // the cubic handle.
        handle = middle;
      };
      // After a closing without a new M, the next piece begins where the closed one did.
      if (before == 'Z' && kind != 'M') path.moveTo(at.x, at.y);
      switch (kind) {
        case 'M':
          if (!rest(2)) return false;
          at = point(0);
          if (first) {
            path.moveTo(at.x, at.y);
            // Further pairs after M are lines and leave `start` alone, so Z returns to the first
            // pair.
            start = at;
          } else {
            path.lineTo(at.x, at.y);
          }
          break;
        case 'L':
          if (!rest(2)) return false;
          at = point(0);
          path.lineTo(at.x, at.y);
          break;
        case 'H':
          at.x = from.x + n[0];
          path.lineTo(at.x, at.y);
          break;
        case 'V':
          at.y = from.y + n[0];
          path.lineTo(at.x, at.y);
          break;
        case 'C':
          if (!rest(6)) return false;
          cubic(point(0), point(2), point(4));
          break;
        case 'S':
          if (!rest(4)) return false;
          cubic(mirrored('C', 'S'), point(0), point(2));
          break;
        case 'Q':
          if (!rest(4)) return false;
          quadratic(point(0), point(2));
          break;
        case 'T': {
          if (!rest(2)) return false;
          quadratic(mirrored('Q', 'T'), point(0));
          break;
        }
        case 'A': {
          bool large, sweep;
          if (!in.next(n[1]) || !in.next(n[2]) || !in.flag(large) || !in.flag(sweep) || !in.next(n[3]) ||
              !in.next(n[4]))
            return false;
          Point to = point(3);
          arc(path, at, {n[0], n[1]}, n[2], large, sweep, to);
          at = to;
          break;
        }
        default:
          return false;
      }
      before = kind;
    }
  }
  // The loop also ends at a character that isn't a letter, and then text is left. Empty data is
  // valid and adds nothing.
  return in.done();
}
