#pragma once
// A table row that rules read often, as a struct whose fields are filled by name.
#include "runtime/fields.h"

struct Row {
  virtual ~Row() = default;
  virtual void fields(FieldMap&) {}
};
