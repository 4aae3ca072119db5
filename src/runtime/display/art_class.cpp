#include "runtime/display/art_class.h"

#include <cmath>
#include <cstring>
#include <map>
#include <numbers>

#include "runtime/core/codec.h"

Matrix ArtKey::matrix() const {
  double turn = rotation * std::numbers::pi / 180, c = std::cos(turn), s = std::sin(turn);
  return {scaleX * c, scaleX * s, -scaleY * s, scaleY * c, x, y};
}

bool ArtChild::on(int frame) const {
  if (spans.empty()) return true;
  return std::any_of(spans.begin(), spans.end(), [&](auto& span) { return frame >= span.first && frame <= span.last; });
}

ArtKey ArtChild::at(int frame) const {
  if (keys.empty()) return {};
  auto next = std::find_if(keys.begin(), keys.end(), [&](auto& key) { return key.frame > frame; });
  if (next == keys.begin()) return keys.front();
  auto& from = next[-1];
  if (next == keys.end() || next->ease == ArtKey::HOLD) return from;
  double t = double(frame - from.frame) / (next->frame - from.frame);
  if (next->ease == ArtKey::IN) t = t * t;
  if (next->ease == ArtKey::OUT) t = t * (2 - t);
  if (next->ease == ArtKey::IN_OUT) t = t * t * (3 - 2 * t);
  ArtKey result;
  for (auto part : {&ArtKey::x, &ArtKey::y, &ArtKey::scaleX, &ArtKey::scaleY, &ArtKey::rotation, &ArtKey::alpha})
    result.*part = from.*part + (*next.*part - from.*part) * t;
  return result;
}

// ---- packages ------------------------------------------------------------------------------------------------------
// For each type, a function io(archive, value) lists the fields. It is used both for writing and for reading.

namespace {
constexpr uint32_t MAGIC = 0x3254524B;  // "KRT2"; must change with every change of the format

class ArtWriter {
 public:
  std::string bytes;
  void number(double v) { raw(float(v)); }
  void number(int v) { raw(int32_t(v)); }
  void number(uint32_t v) { raw(v); }
  template <class E>
  requires(std::is_enum_v<E> || std::same_as<E, bool> || std::same_as<E, uint8_t>) void number(E v) { raw(uint8_t(v)); }
  size_t count(size_t v) {
    raw(uint32_t(v));
    return v;
  }
  void text(const std::string& v) {
    count(v.size());
    bytes += v;
  }
  static constexpr bool reading = false;

 private:
  template <class T>
  void raw(T v) {
    bytes.append(reinterpret_cast<const char*>(&v), sizeof v);
  }
};

class ArtReader {
 public:
  explicit ArtReader(std::string_view bytes) : left_(bytes) {}
  void number(double& v) {
    v = double(raw<float>());
    if (!std::isfinite(v)) throw std::runtime_error("a value that isn't a finite number");
  }
  void number(int& v) { v = raw<int32_t>(); }
  void number(uint32_t& v) { v = raw<uint32_t>(); }
  template <class E>
  requires(std::is_enum_v<E> || std::same_as<E, bool> || std::same_as<E, uint8_t>) void number(E& v) {
    v = E(raw<uint8_t>());
  }
  // Reads the length of a list. Each element takes at least one byte, so a length above the number of remaining bytes
  // is an error.
  size_t count(size_t) {
    size_t n = raw<uint32_t>();
    if (n > left_.size()) throw std::runtime_error("a list longer than the file");
    return n;
  }
  void text(std::string& v) {
    size_t n = count(0);
    v = left_.substr(0, n);
    left_.remove_prefix(n);
  }
  static constexpr bool reading = true;
  int depth = 0;

 private:
  template <class T>
  T raw() {
    if (left_.size() < sizeof(T)) throw std::runtime_error("it ends too early");
    T v;
    std::memcpy(&v, left_.data(), sizeof v);
    left_.remove_prefix(sizeof v);
    return v;
  }
  std::string_view left_;
};

template <class A, class T>
void io(A& a, T& v) requires(std::is_arithmetic_v<std::remove_const_t<T>> || std::is_enum_v<std::remove_const_t<T>>) {
  a.number(v);
}
template <class A>
void io(A& a, std::conditional_t<A::reading, std::string, const std::string>& v) {
  a.text(v);
}
template <class A, class... T>
void all(A& a, T&... fields) {
  (io(a, fields), ...);
}
template <class A, class T>
void list(A& a, T& v) {
  size_t n = a.count(v.size());
  if constexpr (A::reading) v.resize(n);
  for (auto& one : v) io(a, one);
}
template <class A, class T>
void maybe(A& a, T& v) {  // writes or reads a std::optional or a Ref, which may be empty
  bool there = bool(v);
  a.number(there);
  if constexpr (A::reading) {
    if (!there) return;
    if constexpr (requires { typename T::element_type; }) {
      auto made = std::make_shared<std::remove_const_t<typename T::element_type>>();
      io(a, *made);
      v = std::move(made);
    } else {
      v.emplace();
      io(a, *v);
    }
  } else if (there) {
    io(a, *v);
  }
}

// Defines io() for a type, both for writing (const) and for reading.
#define IO(Type, ...)                                                       \
  template <class A, class T>                                               \
  void io(A& a, T& v) requires std::same_as<std::remove_const_t<T>, Type> { \
    __VA_ARGS__;                                                            \
  }
IO(Point, all(a, v.x, v.y))
IO(Rect, all(a, v.x, v.y, v.width, v.height))
IO(Matrix, all(a, v.a, v.b, v.c, v.d, v.tx, v.ty))
IO(Paint::Stop, all(a, v.offset, v.rgb, v.opacity))
IO(Paint, io(a, v.kind); if (v.kind == Paint::NONE) return; all(a, v.rgb, v.opacity);
   if (v.kind != Paint::SOLID) list(a, v.stops), all(a, v.from, v.to, v.radius, v.matrix))
IO(Path, list(a, v.steps); list(a, v.points))
IO(Outline, all(a, v.layer, v.path, v.fill, v.stroke, v.strokeWidth, v.cap, v.join, v.dashOffset, v.evenOdd,
                v.strokeFirst, v.matrix, v.opacity);
   list(a, v.dashes))
IO(Drawing, list(a, v.outlines))
IO(ArtText, auto& f = v.format; all(a, v.text, v.width, v.height, v.wraps, v.input, v.edgeWidth, v.edgeColour);
   maybe(a, f.size), maybe(a, f.colour), maybe(a, f.bold), maybe(a, f.align), maybe(a, f.letterSpacing))
IO(ArtKey, all(a, v.frame, v.x, v.y, v.scaleX, v.scaleY, v.rotation, v.alpha, v.ease))
IO(ArtChild::Span, all(a, v.first, v.last))
IO(FrameLabel, all(a, v.name, v.frame))
IO(ArtClass::Mark, all(a, v.frame, v.signal))
IO(ArtClass::Loop, all(a, v.last, v.first))
template <class A, class T>
void io(A& a, T& v) requires std::same_as<std::remove_const_t<T>, ArtClass>;
IO(ArtChild, all(a, v.name, v.matrix, v.alpha, v.mask, v.className, v.caption, v.start); list(a, v.spans);
   list(a, v.keys); maybe(a, v.drawing), maybe(a, v.nineSlice), maybe(a, v.text), maybe(a, v.clip))
#undef IO
template <class A, class T>
void io(A& a, T& v) requires std::same_as<std::remove_const_t<T>, ArtClass> {
  if constexpr (A::reading) {
    if (++a.depth > 64) throw std::runtime_error("too many clips inside each other");
  }
  all(a, v.name, v.frames, v.picture, v.sound);
  list(a, v.labels), list(a, v.marks), list(a, v.loops), list(a, v.children);
  if constexpr (A::reading) --a.depth;
}

constexpr double FARTHEST = 20'000;  // the largest position and size in art, in design pixels
constexpr int MOST_FRAMES = 100'000;

bool within(double bound, std::initializer_list<double> values) {
  return std::ranges::all_of(values, [&](double value) { return std::abs(value) < bound; });
}

// Rejects damaged data: path steps without their points, frames and masks that don't exist, and sizes that would use up
// all memory.
void checkArt(const Drawing& drawing) {
  for (auto& o : drawing.outlines) {
    size_t need = 0;
    for (auto step : o.path.steps) {
      if (step > Path::CLOSE) throw std::runtime_error("an unknown step in a path");
      need += step == Path::CURVE ? 3 : step == Path::CLOSE ? 0 : 1;
    }
    if (need != o.path.points.size()) throw std::runtime_error("a path without all its points");
    double dashes = 0;
    for (double dash : o.dashes) dashes += dash < 0 ? NAN : dash;
    if (!o.dashes.empty() && !(dashes > 0)) throw std::runtime_error("dashes without a length");
  }
  Rect box = drawing.bounds();
  if (!within(FARTHEST, {box.x, box.y, box.width, box.height}))
    throw std::runtime_error("a drawing larger than any screen");
}
void checkArt(const ArtText& text) {
  constexpr double LARGEST_LETTER = 500, WIDEST_EDGE = 100;
  double size = text.format.size.value_or(1);
  if (size <= 0 || text.edgeWidth < 0 || !within(LARGEST_LETTER, {size, text.format.letterSpacing.value_or(0)}) ||
      !within(WIDEST_EDGE, {text.edgeWidth}) || !within(FARTHEST, {text.width, text.height}))
    throw std::runtime_error("a text of an impossible size");
}
void checkArt(const Matrix& m) {
  constexpr double LARGEST_SCALE = 200;
  if (!within(LARGEST_SCALE, {m.a, m.b, m.c, m.d}) || !within(FARTHEST, {m.tx, m.ty}))
    throw std::runtime_error("an impossible place or scale");
}
void checkArt(const ArtClass& art) {
  if (art.frames < 1 || art.frames > MOST_FRAMES) throw std::runtime_error("an impossible number of frames");
  for (auto& loop : art.loops)
    if (loop.first < 1 || loop.first > art.frames) throw std::runtime_error("a loop outside the timeline");
  for (size_t i = 0; i < art.children.size(); ++i) {
    auto& child = art.children[i];
    if (child.mask >= int(art.children.size()) || child.mask == int(i))
      throw std::runtime_error("a mask that isn't there");
    if (child.drawing && child.text) throw std::runtime_error("a child of two kinds");
    checkArt(child.matrix);
    for (auto& key : child.keys) {
      if (key.frame < 0 || key.frame > MOST_FRAMES) throw std::runtime_error("a key outside the timeline");
      checkArt(key.matrix());
    }
    if (child.text) checkArt(*child.text);
    if (child.drawing) checkArt(*child.drawing);
    if (child.clip) checkArt(*child.clip);
  }
}
}  // namespace

// A package consists of MAGIC, the classes, each compressed separately, a table of the classes, and the position of
// that table.
std::string packArt(const NamedArt& classes) {
  std::map<const ArtClass*, PackedArt> written;
  ArtWriter out, table;
  out.number(MAGIC);
  table.count(classes.size());
  for (auto& [name, art] : classes) {
    auto [at, fresh] = written.try_emplace(art.get(), PackedArt{name, out.bytes.size(), 0});
    if (fresh) {
      ArtWriter one;
      io(one, *art);
      out.bytes += deflate(one.bytes);
      at->second.size = out.bytes.size() - at->second.from;
    }
    table.text(name);
    table.number(uint32_t(at->second.from));
    table.number(uint32_t(at->second.size));
  }
  auto begin = uint32_t(out.bytes.size());
  out.bytes += table.bytes;
  out.number(begin);
  return std::move(out.bytes);
}

std::vector<PackedArt> listPackedArt(const std::string& package) {
  std::string_view bytes = package;
  uint32_t magic, begin;
  if (bytes.size() < 12) throw std::runtime_error("it is too short");
  ArtReader(bytes).number(magic);
  ArtReader(bytes.substr(bytes.size() - 4)).number(begin);
  if (magic != MAGIC) throw std::runtime_error("it isn't a package of this version");
  if (begin > bytes.size() - 8) throw std::runtime_error("its table lies outside the file");
  ArtReader in(bytes.substr(begin, bytes.size() - 4 - begin));
  std::vector<PackedArt> all(in.count(0));
  for (auto& one : all) {
    uint32_t from, size;
    in.text(one.name);
    in.number(from);
    in.number(size);
    if (from > begin || size > begin - from) throw std::runtime_error("a class lies outside the file");
    one.from = from;
    one.size = size;
  }
  return all;
}

Ref<const ArtClass> unpackArt(const std::string& package, const PackedArt& which) {
  auto bytes = inflate(package.substr(which.from, which.size));
  if (!bytes) throw std::runtime_error("its bytes are damaged");
  ArtReader in(*bytes);
  auto art = std::make_shared<ArtClass>();
  io(in, *art);
  checkArt(*art);
  return art;
}
