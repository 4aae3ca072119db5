#pragma once
// The other keepers of this world, played by the server. They are the same in every run.
#include <string>
#include <vector>

struct Rival {
  std::string name;
  int level, avatar;
  double strength;  // 1 for the best

  // Each has boards that suit him, so that they don't all have the same leaders. Nobody is above `best`. Boards show
  // them rounded up, but go by the fractions: else two who are close would change places all week.
  double points(const std::string& board, double best) const;
  static const std::vector<Rival>& all();  // the best first
};
