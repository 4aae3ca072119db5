#pragma once
// The running program without a window, for any test: the stage at its design size, every frame stepped by hand
// (Loop::step, Tour::wait), taps and drags through the real pointer code (Tour::tap("Panel/btn_ok")). Each test starts
// afresh; what it leaves behind ends with it.
#include <gtest/gtest.h>

#include "runtime/display/input.h"
#include "runtime/display/stage.h"
#include "runtime/system/application.h"
#include "runtime/time/loop.h"
#include "touring/tour.h"

class Headless : public testing::Test {
 protected:
  Headless();
  ~Headless() override;
  Ref<Stage> stage;
};
