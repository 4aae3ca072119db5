#pragma once
// How writers see a value on their way down through a tree: an object counts as the map of its fields, and what holds
// itself, or lies too deep to come back from, counts as none.
#include "runtime/core/value.h"

class PlainStep {
 public:
  static constexpr size_t DEEPEST = 500;  // readers refuse what is nested deeper, or it would use up their stack

  PlainStep(std::vector<const void*>& above, const Value& value);
  ~PlainStep();
  PlainStep(const PlainStep&) = delete;
  const Value& operator*() const { return value_; }

 private:
  std::vector<const void*>& above_;
  Value value_;
  bool entered_ = false;
};
