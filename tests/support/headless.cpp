#include "support/headless.h"

Headless::Headless() {
  Tour::start();
  stage = Stage::getIns();
}

Headless::~Headless() {
  stage = nullptr;
  Tour::end();
}
