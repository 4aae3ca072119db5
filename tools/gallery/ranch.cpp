// Opens the ranch: `./play ranch`, or `scene ranch` in a tour.
#include "gallery/scenes.h"
#include "screens/farm/farm_grounds.h"
#include "screens/farm/store_ground_panel.h"

static const bool ranchKnown = addKeeperScene("ranch", [] {
  FarmGrounds::getIns()->firstIn = false;  // skips the gifts after a login
  StoreGroundPanel::getIns()->popIn();
});
