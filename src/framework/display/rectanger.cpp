/*
 * Reads rectangles from display objects, so that children placed in the art can serve as named
 * markers.
 */
#include "framework/display/rectanger.h"

#include "runtime/display/stage.h"

std::map<std::string, Rect> Rectanger::pickUpRect(const Ref<Container>& target, const std::string& preName,
                                                  bool remove) {
  std::map<std::string, Rect> found;
  auto children = target->children();
  // The name is the key, so of several children with the same name the last one counts.
  for (auto& child : children)
    if (child->name.starts_with(preName)) found[child->name] = child->outline(target.get());
  // Removes only after all outlines are measured, and goes through the list taken before, so
  // removing doesn't disturb the loop.
  for (auto& child : children)
    if (remove && child->name.starts_with(preName)) target->removeChild(child);
  return found;
}

Rect Rectanger::dis2Rect(const Ref<Node>& dis) { return {dis->x, dis->y, dis->width(), dis->height()}; }
Rect Rectanger::absDis2Rect(const Ref<Node>& dis) { return Stage::getIns()->outline(dis.get()); }
