#pragma once
// The steps from the keeper's card to the ranch. They load the keeper's record, build the game under a black cover,
// play the first story for a new keeper, and lift the cover. The steps run in the order in which they are declared.
// userChanged() is called if the player changes the account, until the keeper is logged out.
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
