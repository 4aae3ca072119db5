#pragma once
// Labelled boxes in place of art that isn't drawn yet. A box creates the children that a skin requires, so that a
// screen works with all its controls and cells before its art exists.
#include "runtime/core/fields.h"
#include "runtime/display/clip.h"

class StandInArt : public Clip {
 public:
  static Ref<StandInArt> forClass(const std::string& name, const FieldMap& fields = {});  // logs each name once
  static Ref<StandInArt> box(const std::string& name, const Rect& place);

  void provide(const FieldMap& fields);  // adds a child for each field that has none

 private:
  Rect room_;  // the area below the label
};
