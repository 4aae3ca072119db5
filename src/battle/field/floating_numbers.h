#pragma once
// Shows damage and healing as numbers that jump or rise from a unit, on one layer. The number displays are reused.
#include "framework/data/base_pool.h"
#include "runtime/core/geometry.h"

class BitNumber;
class Container;

class FloatingNumbers : public Object {
 public:
  struct JumpSize {  // initial size of damage numbers, and their largest sideways drift
    double scale = 1.1, critScale = 3, drift = 105;
  };
  explicit FloatingNumbers(Ref<Container> layer, JumpSize size);
  // `direction` is 1 to jump to the right, −1 to the left.
  void hitNumJump(Point from, int value, int direction = 1, bool isCrit = false, bool isCounter = false);
  void cureNumJump(Point from, int value);

 private:
  using Pool = BasePool<BitNumber>;
  Ref<BitNumber> show(Pool& pool, Point at, int value);
  void putBack(Pool* pool, const Ref<BitNumber>& number);
  Ref<Container> layer_;
  JumpSize size_;
  Ref<Pool> hitNumPool_, cureNumPool_;
};
