#pragma once
// A number that rises from a hit, fades out, and returns to its pool.
#include "framework/frames/bit_number.h"

class JumpNumber : public BitNumber {
 public:
  JumpNumber();
  void jump(int number, Point from, const Ref<BasePool<JumpNumber>>& pool);

 private:
  void land(const Weak<BasePool<JumpNumber>>& pool);
};
