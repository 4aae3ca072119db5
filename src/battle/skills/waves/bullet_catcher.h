#pragma once
// A skill that catches enemy bullets in flight.
#include "battle/skills/skill.h"

class BulletCatcher : public Skill {
 protected:
  std::vector<Ref<BulletView>> hostileBulletsIn(const Rect& box) const {
    return only(ground().bullets, [&](auto& bullet) {
      return !bullet->remove && bullet->master->team() != mon->team() && bullet->atk >= 0 &&
             box.contains(Point{bullet->x, bullet->y});
    });
  }
};
