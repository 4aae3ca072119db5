#pragma once
// Fits displays into boxes and turns texts and pictures into bitmaps.
#include "runtime/display/bitmap_view.h"

class TextField;

class Drawer {
 public:
  static Ref<BitmapView> getBlackRect();     // one for all, 16 × 16, to be stretched
  static Ref<BitmapView> createBlackRect();  // a new one, which becomes the shared one

  static void scaleInBox(const Ref<Node>& target, double width, double height);   // only shrinks
  static void scaleOutBox(const Ref<Node>& target, double width, double height);  // covers the box
  static Ref<Bitmap> createTinyImg(const Ref<Bitmap>& target, int w, int h);      // on white, cut evenly

  static Ref<BitmapView> drawTextField(const Ref<TextField>& textField);  // with room for its filters

  struct Cut {
    Ref<Bitmap> bmd;
    Point fix;  // where it lay in the given one
  };
  static Cut cutAlpha(const Ref<Bitmap>& bmd);  // without its transparent border

  struct Raw {
    int width = 0, height = 0;
    std::string pixels;  // alpha, red, green, blue of each
  };
  static Raw bit2arr(const Ref<Bitmap>& bm);
  static Ref<Bitmap> arr2bit(const Raw& arr);  // 0 × 0 gives one white pixel
};
