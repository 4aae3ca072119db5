#pragma once
// The running program without a window, for any test: the stage at its design size, every frame stepped by hand
// (Loop::step, Tour::wait), taps and drags through the real pointer code (Tour::tap("Panel/btn_ok")). Each test starts
// afresh; what it leaves behind ends with it.
#include <gtest/gtest.h>

#include "runtime/application.h"
#include "runtime/input.h"
#include "runtime/loop.h"
#include "runtime/stage.h"
#include "runtime/tour.h"

class Headless : public testing::Test {
 protected:
  Headless();
  ~Headless() override;
  Ref<Stage> stage;
};
