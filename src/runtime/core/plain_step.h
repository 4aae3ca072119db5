#pragma once
// One level of a value while it is being written, for example as JSON. An object is written as the map of its fields. A
// value that contains itself, or is nested deeper than DEEPEST, is written as null.
#include "runtime/core/value.h"

class PlainStep {
 public:
  static constexpr size_t DEEPEST = 500;  // readers reject data nested deeper, because it could overflow their stack

  PlainStep(std::vector<const void*>& above, const Value& value);
  ~PlainStep();
  PlainStep(const PlainStep&) = delete;
  const Value& operator*() const { return value_; }

 private:
  std::vector<const void*>& above_;
  Value value_;
  bool entered_ = false;
};
