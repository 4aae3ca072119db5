#pragma once
// Simulated players on the leaderboards. They are the same in every run.
#include <string>
#include <vector>

struct Rival {
  std::string name;
  int level, avatar;
  double strength;  // 1 for the best rival

  // Returns the rival's points on a board, at most `best`. Each rival is better on some boards than on others, so that
  // the boards have different leaders. Boards display the points rounded up, but are sorted by the exact values.
  // Otherwise, two rivals with similar points would keep changing places during the week.
  double points(const std::string& board, double best) const;
  static const std::vector<Rival>& all();  // the best first
};
