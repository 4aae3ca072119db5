#pragma once
// What makes a town more than its houses: what drifts through its air (the art class ui.TownLifeN), what one hears now
// and then (the sound town_N), and the monsters out for a walk, who answer a tap.
#include "runtime/display/node.h"

class Scope;

class TownLife : public Container {
 public:
  explicit TownLife(Ref<Container> walkers) : walkers_(std::move(walkers)) {}  // may be none
  void begin(int city, Scope& visit);

 private:
  void created() override;
  void sound() const;
  void greet(const std::string& voice, Event& tap);
  Ref<Container> walkers_;
  int city_ = 0;
};
