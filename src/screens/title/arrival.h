#pragma once
// From the keeper's card to the ranch: loads the record, builds the game under a black cover, plays the first story for
// a new keeper, and lifts the cover. Its steps run in the order in which they stand here. It hears of a change of user
// until the keeper is logged out.
#include "game/centers/keeper_center.h"
#include "runtime/core/value.h"

class Arrival : public KeeperCenter {
 public:
  static void begin();

 private:
  void userChanged();
  void loaded(const Value& record);
  void cover();
  void build();
  void run();
  void openFarm();
  void arrived();
  Value record_;
};
