#pragma once
// Pictures in memory. Everything drawn ends as one: vector art, text, frames, loaded pictures.
#include <functional>
#include <string>
#include <vector>

#include "runtime/core/geometry.h"
#include "runtime/core/memory.h"
#include "runtime/core/object.h"

class Node;

// The raw buffer that the renderer reads: premultiplied 0xAARRGGBB, rows without gaps.
struct Pixels {
  static constexpr int MAX_SIDE = 16000;  // larger ones are cut, with a log line
  Pixels(int width, int height);
  int width, height;
  std::vector<uint32_t, Zeros<uint32_t>> data;
  uint64_t stamp;  // another value after every change, unique among all buffers
  void changed();  // whoever writes to data calls this
  uint32_t* row(int y) { return data.data() + size_t(y) * size_t(width); }
  const uint32_t* row(int y) const { return data.data() + size_t(y) * size_t(width); }
  const Pixels& half() const;  // the same at half the size, for drawing it small; kept until it changes
  size_t memory() const;       // bytes, with those of the halves

 private:
  mutable Ref<const Pixels> half_;
  mutable uint64_t halfOf_ = 0;
};

// What the game sees: sizes and places in design pixels, colours not premultiplied. `density` tells how many real
// pixels make one design pixel; pictures that the game makes itself have density 1.
class Bitmap : public Object {
 public:
  Bitmap(int width, int height, bool transparent = true, uint32_t fill = 0xFFFFFFFF);
  explicit Bitmap(Ref<Pixels> pixels, double density = 1);

  int width() const;  // 0 once freed
  int height() const;
  double density() const { return density_; }
  const Ref<Pixels>& pixels() const;  // none once freed

  uint32_t pixel(int x, int y) const;  // 0xAARRGGBB; outside: 0
  void pixel(int x, int y, uint32_t argb);
  void fill(const Rect& area, uint32_t argb);
  std::string bytes() const;  // A, R, G, B of each pixel, row by row
  void setBytes(const std::string& bytes);
  void copy(const Bitmap& from, const Rect& area, Point to);
  bool equals(const Bitmap& other) const;  // size and every pixel
  Rect visibleRect() const;                // smallest that holds every pixel with alpha
  // Draws a node in its own space: its position and scale don't count, its children, masks, filters and colour do.
  void draw(const Ref<Node>& node, const Matrix& matrix = {}, bool smooth = false);
  // What a node shows in its own space, cropped to what is visible. `corner` tells where that lies, in design pixels.
  // None when nothing shows.
  static Ref<Bitmap> of(const Ref<Node>& node, double density, Point& corner);
  Ref<Bitmap> clone() const;
  void free();  // ends the pixels for every display that shows them; a second time does nothing

  // A picture that can be read again may rest while nobody looks at it: its pixels go, and are back when they are next
  // wanted. One that was painted on doesn't rest.
  void readAgainBy(std::function<Ref<Bitmap>()> read);
  bool mayRest() const;
  void rest();
  uint32_t wanted() const { return wanted_; }  // when somebody last wanted the pixels
  size_t memory() const;                       // bytes; none while it rests

 private:
  mutable Ref<Pixels> pixels_;
  std::function<Ref<Bitmap>()> read_;
  mutable uint64_t asRead_ = 0;  // the stamp of unchanged pixels
  mutable uint32_t wanted_ = 0;
  int wide_ = 0, high_ = 0;
  double density_ = 1;
  bool transparent_ = true;
};

// WebP, PNG or JPEG, told apart by content. None, and one log line with `name`, when the data can't be read.
Ref<Bitmap> decodePicture(const std::string& data, const std::string& name);
std::string encodePng(const Bitmap& bitmap);
// A quarter of the size of a PNG, and nobody sees the difference. With `flat` no outline blurs at all, which is smaller
// for lettering and signs, and much larger for pictures.
std::string encodeWebp(const Bitmap& bitmap, bool flat = false);
