#pragma once
// A possible drop or a reward in a paged list: on stages, expeditions and gifts.
#include "screens/shared/things/thing_cells.h"

class DropListItem : public ThingCell {
 public:
  using ThingCell::ThingCell;
  bool modeResult = false;  // true: items show their count
  FIELDS(ThingCell, modeResult)

 private:
  void onThing(const Thing& thing) override {
    bool item = thing.kind == Thing::ITEM || thing.kind == Thing::EQUIP;
    if (thing.kind != Thing::CURRENCY) showCount(modeResult && item ? std::to_string(thing.count) : "");
    tip(thing.name);
  }
};
