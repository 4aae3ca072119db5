/*
 * Starts the tour before taking the stage; teardown goes in reverse.
 */
#include "support/headless.h"

#include "framework/device/mobi_tools.h"

Headless::Headless() {
  Tour::start();
  stage = Stage::getIns();
}

Headless::~Headless() {
  stage = nullptr;
  MobiTools::platformsString.clear();
  Tour::end();
}
