// The ranch: ./play ranch, and for tours that begin there.
#include "gallery/scenes.h"
#include "screens/farm/farm_grounds.h"
#include "screens/farm/store_ground_panel.h"

static const bool ranchKnown = addKeeperScene("ranch", [] {
  FarmGrounds::getIns()->firstIn = false;  // without the gifts that greet a login
  StoreGroundPanel::getIns()->popIn();
});
