#pragma once
// The brick game's values that are saved on this device, and its sound switch.
#include "runtime/core/value.h"

struct BrickGame {
  static void save(const std::string& name, const Value& value);
  static Value get(const std::string& name);

  // The switch changes the volumes of the whole program. MiniGame6_BrickHero restores them when it ends.
  static bool sound();
  static void soundOn();
  static void soundOff();
};
