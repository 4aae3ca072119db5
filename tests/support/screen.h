#pragma once
// Base of tests of screens: a headless program with the user interface started. Uses the art that tools/pack
// has packed last.
#include "support/headless.h"

class Screen : public Headless {
 protected:
  explicit Screen(const std::vector<std::string>& artPackages = {"baseui"});
};
