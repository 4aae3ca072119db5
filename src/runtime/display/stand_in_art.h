#pragma once
// Labelled boxes in the place of art that isn't drawn yet. A box grows the children that a skin asks of it, so that a
// screen runs with all its controls and cells before anyone has drawn it.
#include "runtime/core/fields.h"
#include "runtime/display/clip.h"

class StandInArt : public Clip {
 public:
  static Ref<StandInArt> forClass(const std::string& name, const FieldMap& fields = {});  // one log line a name
  static Ref<StandInArt> box(const std::string& name, const Rect& place);

  void provide(const FieldMap& fields);  // a child for each field that has none

 private:
  Rect room_;  // below the label
};
