#pragma once
// A headless program with the user interface up and the drawings of content/art at hand: for tests of screens. Nothing
// needs packing first.
#include "support/headless.h"

class Screen : public Headless {
 protected:
  explicit Screen(const std::vector<std::string>& artPackages = {"baseui"});
};
