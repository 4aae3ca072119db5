/*
 * Starts the game for one keeper on a simulated 1080 by 2340 Android screen; platform and size are
 * set before the resources start.
 */
#include "autoplay/headless_game.h"
#include "bench/bench.h"
#include "framework/device/mobi_tools.h"
#include "framework/device/platform.h"
#include "runtime/display/stage.h"
#include "ui/resources/start_resources.h"

void startOnTallPhone(const std::string& keeper) {
  MobiTools::platformsString = Platform::ANDORID;
  Stage::getIns()->windowSize(1080, 2340);
  startResources();
  HeadlessGame::getIns()->logIn(keeper);
}
