#pragma once
// What the brick game keeps on this device, and its sound switch.
#include "runtime/core/value.h"

struct BrickGame {
  static void save(const std::string& name, const Value& value);
  static Value get(const std::string& name);

  // The switch turns the volumes of the whole application; MiniGame6_BrickHero puts them back when it ends.
  static bool sound();
  static void soundOn();
  static void soundOff();
};
