#pragma once
// A whole number drawn with digit bitmaps, for example the damage above monsters in a battle.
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
  void value(int v);  // negative numbers become 0
  void updateAlign();
  void clean();  // removes all digits

  int space;          // pixels between digits, may be negative
  std::string align;  // "right": extends to the right of the origin; "left": ends there; "center"
  bool smooth = false;

 protected:
  void created() override;

 private:
  int value_ = 0;
  Ref<FrameCollector> frameCollector_;
  std::vector<Ref<BitmapView>> bitmaps_;
  Ref<Container> container_;
};
