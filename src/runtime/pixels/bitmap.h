#pragma once
// Pictures in memory. Everything that is drawn is first turned into such a picture: vector art, text, frames and loaded
// files.
#include <functional>
#include <string>
#include <vector>

#include "runtime/core/geometry.h"
#include "runtime/core/memory.h"
#include "runtime/core/object.h"

class Node;

// The buffer that the renderer reads: premultiplied 0xAARRGGBB, rows without gaps.
struct Pixels {
  static constexpr int MAX_SIDE = 16000;  // longer sides are cut, and logged
  Pixels(int width, int height);
  // Pixels without data. `create` fills them when they are first read.
  Pixels(int width, int height, std::function<void(Pixels&)> create);
  Pixels(const Pixels& from);
  int width, height;
  std::vector<uint32_t, Zeros<uint32_t>> data;  // empty while the pixels are freed
  // Identifies the content: changes with every change of the pixels, and no two buffers have the same stamp.
  uint64_t stamp;
  void changed();  // must be called after writing to `data`
  void clear();    // makes all pixels transparent, also if they were freed
  uint32_t* row(int y) { return data.data() + size_t(y) * size_t(width); }
  const uint32_t* row(int y) const { return data.data() + size_t(y) * size_t(width); }
  // Returns the picture at half its size, which is used when it is drawn small. Cached until the pixels change.
  const Pixels& half() const;
  size_t memory() const;  // bytes, including the smaller copies

  // Pixels that can be created again may be freed while nothing reads them; the GPU can still show its own copy of
  // them. Code that reads pixels that it hasn't made itself calls whole() first. It fills freed pixels and returns
  // *this.
  const Pixels& whole() const;
  void createWith(std::function<void(Pixels&)> create) { create_ = std::move(create); }  // valid until changed()
  bool canFree() const { return bool(create_); }
  void free() const;  // also frees the smaller copies; pixels that can't be created again stay

 private:
  std::function<void(Pixels&)> create_;
  mutable Ref<const Pixels> half_;
  mutable uint64_t halfOf_ = 0;
};

// A picture as the game uses it: sizes and positions in design pixels, colours not premultiplied. `density` is the
// number of real pixels per design pixel; pictures that the game makes itself have density 1.
class Bitmap : public Object {
 public:
  Bitmap(int width, int height, bool transparent = true, uint32_t fill = 0xFFFFFFFF);
  explicit Bitmap(Ref<Pixels> pixels, double density = 1);
  // A picture of a known size, in real pixels, that is read when its pixels are first needed.
  Bitmap(int width, int height, double density, std::function<Ref<Bitmap>()> read);

  int width() const;  // 0 after free()
  int height() const;
  double density() const { return density_; }
  const Ref<Pixels>& pixels() const;  // null after free()
  const Ref<Pixels>& shown() const;   // like pixels(), but for drawing: the pixels may be freed

  uint32_t pixel(int x, int y) const;  // 0xAARRGGBB; 0 outside the picture
  void pixel(int x, int y, uint32_t argb);
  void fill(const Rect& area, uint32_t argb);
  std::string bytes() const;  // A, R, G, B of each pixel, row by row
  void setBytes(const std::string& bytes);
  void copy(const Bitmap& from, const Rect& area, Point to);
  bool equals(const Bitmap& other) const;  // compares the size and all pixels
  Rect visibleRect() const;                // the smallest rectangle that contains all pixels with alpha
  // Draws a node in its own space: its position and scale are ignored, but its children, masks, filters and colour
  // aren't.
  void draw(const Ref<Node>& node, const Matrix& matrix = {}, bool smooth = false);
  // Returns a picture of what a node shows in its own space, cropped to the visible part, or null if nothing is
  // visible. Sets `corner` to the position of that part, in design pixels.
  static Ref<Bitmap> of(const Ref<Node>& node, double density, Point& corner);
  Ref<Bitmap> clone() const;
  void free();  // frees the pixels for all nodes that show them; calling it again does nothing

  // A picture that can be read again may free its pixels while it isn't shown. They are read again when they are next
  // needed. A picture that was changed after reading keeps its pixels.
  void reloadWith(std::function<Ref<Bitmap>()> read);
  bool canFreePixels() const { return pixels_ && pixels_->canFree(); }
  void freePixels();
  uint32_t lastUsed() const { return lastUsed_; }  // the time when the pixels were last needed
  size_t memory() const;                           // bytes; 0 while the pixels are freed

 private:
  Ref<Pixels> pixels_;
  mutable uint32_t lastUsed_ = 0;
  int wide_ = 0, high_ = 0;
  double density_ = 1;
  bool transparent_ = true;
};

// Reads WebP, PNG or JPEG, detected by content. Returns null and logs `name` if the data can't be read.
Ref<Bitmap> decodePicture(const std::string& data, const std::string& name);
// Returns a picture that calls `read` when its pixels are first needed. Only its size is taken from the data, where
// this is quick; otherwise all of it is decoded. Returns null and logs `name` if the data can't be read.
Ref<Bitmap> openPicture(const std::string& data, const std::string& name, std::function<Ref<Bitmap>()> read);
std::string encodePng(const Bitmap& bitmap);
// Writes a file with about a quarter of the size of a PNG, without a visible difference. If `flat` is true, outlines
// aren't blurred at all. The file is then smaller for lettering and signs, but much larger for other pictures.
std::string encodeWebp(const Bitmap& bitmap, bool flat = false);
