/*
 * Replaces the shown monster with new art for a species and pose, or shows none if there is no
 * such clip.
 */
#include "gallery/monster_view.h"

#include "runtime/display/art.h"
#include "runtime/display/clip.h"

void MonsterView::show(const std::string& species, const std::string& pose) {
  if (shown_) removeChild(shown_);
  shown_ = std::dynamic_pointer_cast<Clip>(Art::create("monster." + species));
  if (!shown_) return;
  shown_->gotoAndStop(pose);
  addChild(shown_);
}
