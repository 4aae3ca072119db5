#pragma once
// How a movie is shown on a monster (MonView::addMovByClass) or on the battle field (BattleGround::addMovInGround):
//   view->addMovByClass("mov.hit1", {.at = Movie::FEET, .scale = 2, .fps = 24, .layer = Movie::UNDER});
#include "runtime/core/geometry.h"

struct Movie {
  struct Scale {
    constexpr Scale(double both) : x(both), y(both) {}
    constexpr Scale(double x, double y) : x(x), y(y) {}
    double x, y;
  };
  // Of the monster's body; its feet and what is above it stay where they are while it is lifted. On the field, BELOW is
  // the ground on which it stands.
  enum Place : int { CENTER, ABOVE, RIGHT, FEET, LEFT, BELOW };
  enum Layer { OVER, AMONG, UNDER };  // the units of the field; on a monster: UNDER is behind its body

  Place at = CENTER;
  Scale scale = 1;
  int fps = 0;  // 0: sixty
  double rotation = 0;
  Point offset = {};
  Layer layer = OVER;
  int loop = 1;  // it plays so often, and is disposed of then
};
