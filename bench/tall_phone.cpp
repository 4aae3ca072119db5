#include "bench/bench.h"
#include "framework/device/mobi_tools.h"
#include "framework/device/platform.h"
#include "runtime/display/stage.h"
#include "touring/rehearsal.h"
#include "ui/resources/start_resources.h"

void playOnATallPhone(const std::string& keeper) {
  MobiTools::platformsString = Platform::ANDORID;
  Stage::getIns()->windowSize(1080, 2340);
  startResources();
  Rehearsal::getIns()->logIn(keeper);
}
