#pragma once
// How a movie is shown on a monster (MonView::addMovByClass) or on the battlefield (BattleGround::addMovInGround):
//   view->addMovByClass("mov.hit1", {.at = Movie::FEET, .scale = 2, .fps = 24, .layer = Movie::UNDER});
#include "runtime/core/geometry.h"

struct Movie {
  struct Scale {
    constexpr Scale(double both) : x(both), y(both) {}
    constexpr Scale(double x, double y) : x(x), y(y) {}
    double x, y;
  };
  // A point of the monster's body. FEET and ABOVE don't follow the body while the monster is in the air. On the
  // battlefield, BELOW is the ground under the monster.
  enum Place : int { CENTER, ABOVE, RIGHT, FEET, LEFT, BELOW };
  // The position relative to the units of the battlefield. On a monster, UNDER is behind its body.
  enum Layer { OVER, AMONG, UNDER };

  Place at = CENTER;
  Scale scale = 1;
  int fps = 0;  // 0 means 60
  double rotation = 0;
  Point offset = {};
  Layer layer = OVER;
  int loop = 1;  // how often the movie plays before it is disposed
};
