#pragma once
// Fits display objects into boxes, and turns texts and pictures into bitmaps.
#include "runtime/display/bitmap_view.h"

class TextField;

class Drawer {
 public:
  static Ref<BitmapView> getBlackRect();     // a shared black picture of 16 × 16 pixels, to be stretched
  static Ref<BitmapView> createBlackRect();  // creates a new black picture, which getBlackRect() then returns

  // Shrinks the target to fit into the box; never enlarges it.
  static void scaleInBox(const Ref<Node>& target, double width, double height);
  // Scales the target so that it covers the whole box.
  static void scaleOutBox(const Ref<Node>& target, double width, double height);
  // Returns a small picture of w × h pixels on a white ground. If the proportions differ, opposite sides are cropped
  // equally.
  static Ref<Bitmap> createTinyImg(const Ref<Bitmap>& target, int w, int h);

  // Returns a picture of the text field, with space for its filters.
  static Ref<BitmapView> drawTextField(const Ref<TextField>& textField);

  struct Cut {
    Ref<Bitmap> bmd;
    Point fix;  // position of `bmd` in the given bitmap
  };
  static Cut cutAlpha(const Ref<Bitmap>& bmd);  // returns the bitmap without its transparent border

  struct Raw {
    int width = 0, height = 0;
    std::string pixels;  // alpha, red, green and blue of each pixel
  };
  static Raw bit2arr(const Ref<Bitmap>& bm);
  static Ref<Bitmap> arr2bit(const Raw& arr);  // 0 × 0 gives one white pixel
};
