#pragma once
// A skill that catches the other side's bullets in flight.
#include "battle/skills/skill.h"

class BulletCatcher : public Skill {
 protected:
  std::vector<Ref<BulletView>> hostileBulletsIn(const Rect& box) const {
    auto found = ground().bullets;
    std::erase_if(found, [&](auto& bullet) {
      return bullet->remove || bullet->master->team() == mon->team() || bullet->atk < 0 ||
             !box.contains(Point{bullet->x, bullet->y});
    });
    return found;
  }
};
