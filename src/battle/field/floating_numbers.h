#pragma once
// The numbers that leap from whoever is hurt and rise from whoever is healed, on one layer. They are used again.
#include "framework/data/base_pool.h"
#include "runtime/core/geometry.h"

class BitNumber;
class Container;

class FloatingNumbers : public Object {
 public:
  struct Leap {  // how large hits begin, and how far they drift at most
    double scale = 1.1, critScale = 3, drift = 105;
  };
  explicit FloatingNumbers(Ref<Container> layer, Leap leap);
  // direction: 1 leaps to the right, −1 to the left.
  void hitNumJump(Point from, int value, int direction = 1, bool isCrit = false, bool isCounter = false);
  void cureNumJump(Point from, int value);

 private:
  using Pool = BasePool<BitNumber>;
  Ref<BitNumber> show(Pool& pool, Point at, int value);
  void putBack(Pool* pool, const Ref<BitNumber>& number);
  Ref<Container> layer_;
  Leap leap_;
  Ref<Pool> hitNumPool_, cureNumPool_;
};
