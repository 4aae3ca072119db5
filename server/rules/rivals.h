#pragma once
// The other keepers of this world, played by the server. They are the same in every run.
#include <string>
#include <vector>

struct Rival {
  std::string name;
  int level, avatar;
  double strength;  // 1 for the best

  static const std::vector<Rival>& all();  // the best first
};
