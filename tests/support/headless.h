#pragma once
// Base of tests that need the running program. There is no window, the stage has its design size, and tests step each
// frame themselves (Loop::step, Tour::wait). Taps and drags go through the real pointer code
// (Tour::tap("Panel/btn_ok")). Each test starts from a clean state.
#include <gtest/gtest.h>

#include "autoplay/tour.h"
#include "runtime/display/input.h"
#include "runtime/display/stage.h"
#include "runtime/system/application.h"
#include "runtime/time/loop.h"

class Headless : public testing::Test {
 protected:
  Headless();
  ~Headless() override;
  Ref<Stage> stage;
};
