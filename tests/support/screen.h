#pragma once
// A headless program with the user interface up: for tests of screens. Drawings are those that tools/pack made last.
#include "support/headless.h"

class Screen : public Headless {
 protected:
  explicit Screen(const std::vector<std::string>& artPackages = {"baseui"});
};
