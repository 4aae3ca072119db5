#pragma once
// The farm slots.
#include "runtime/value.h"

class StackVo;

class StackCenter : public Singleton {
 public:
  static Ref<StackCenter> getIns();
  static Ref<StackVo> getStackByStackData(const Value& row);
};
