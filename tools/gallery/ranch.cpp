// The ranch of a keeper who is logged in already, for tours that begin there:  keeper rich, scene ranch
#include "gallery/scenes.h"
#include "screens/farm/farm_grounds.h"
#include "screens/farm/store_ground_panel.h"

static const bool ranchKnown = addScene("ranch", [] {
  FarmGrounds::getIns()->firstIn = false;  // without the gifts that greet a login
  StoreGroundPanel::getIns()->popIn();
});
