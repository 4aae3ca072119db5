// Masks and filters.
#include "runtime/node_extras.h"

void Node::drawWithEffects(DrawList& list, const Pose& above) {
  Pose pose = above;
  if (auto clip = mask()) {
    // An upright rectangle, as around lists, only narrows the area that is drawn.
    Rect r = clip->boundsBy(pose.matrix * stageMatrix().inverse() * clip->stageMatrix(), false);
    pose.clip = pose.clip.cut(
        {int(std::lround(r.x)), int(std::lround(r.y)), int(std::lround(r.right())), int(std::lround(r.bottom()))});
    if (pose.clip.empty()) return;
  }
  drawContent(list, pose);
}
