#pragma once
// A whole number drawn with digit bitmaps, as the damage over fighting monsters.
#include "framework/data/base_pool.h"
#include "framework/display/vu_sprite.h"
#include "framework/frames/bit_frame.h"
#include "runtime/display/bitmap_view.h"

class BitNumber : public VuSprite {
 public:
  static BasePool<BitmapView>& BitmapPool();  // digit displays, shared by all numbers

  // Frame i of the sequence is digit i.
  explicit BitNumber(Ref<FrameCollector> frameCollector, int fontSpace = 0, std::string textAlign = "right");

  int value() const { return value_; }
  void value(int v);  // below 0: 0
  void updateAlign();
  void clean();  // no digit shows

  int space;          // pixels between digits, may be negative
  std::string align;  // "right": grows to the right from the origin; "left": ends there; "center"
  bool smooth = false;

 protected:
  void created() override;

 private:
  int value_ = 0;
  Ref<FrameCollector> frameCollector_;
  std::vector<Ref<BitmapView>> bitmaps_;
  Ref<Container> container_;
};
