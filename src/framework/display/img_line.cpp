/*
 * Draws a line by rotating the whole sprite towards a point and stretching its picture to the
 * distance.
 */
#include "framework/display/img_line.h"

#include "framework/maths/angler.h"

void ImgLine::created() {
  VuSprite::created();
  if (!img) return;
  img->x = img->y = 0;
  addChild(img);
}

void ImgLine::setByPoint(double x2, double y2) {
  rotation = Angler::getP2P(x2, y2);
  if (!img) return;
  img->width(std::hypot(x2, y2));
  // At scaleX 3 the scaleY is 1; at scaleX 0.5 it stays 3.
  constexpr double THICK = 3;
  // If the line is longer than the picture, it gets thinner.
  img->scaleY = img->scaleX > 1 ? THICK / img->scaleX : THICK;
}

void ImgLine::toPoint(double x2, double y2) { setByPoint(x2 - x, y2 - y); }
// Uses only the offset between the two. The line doesn't move, so it has to stand at `dis1`
// already.
void ImgLine::setByDis(const Node& dis1, const Node& dis2) { setByPoint(dis2.x - dis1.x, dis2.y - dis1.y); }
