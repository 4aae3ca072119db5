// Stones fall, one after the other, near the places where enemies stood at the cast.
#include "battle/skills/skill.h"

namespace {
class Skill112StoneFallen : public Skill {
  bool skillAi() override { return byChance(0.2) && !enemies().empty(); }

  void activity() override {
    Skill::activity();
    sound("skill_flash");
  }

  // Three or more enemies get one stone each, and the remaining stones fall near the caster. Fewer enemies share all
  // stones.
  void start() override {
    auto all = Random::randomArr(enemies());
    points_.clear();
    for (size_t i = 0; int(i) < whole("num"); ++i) {
      auto enemy = all.size() < 3 ? Random::element(all) : i < all.size() ? all[i] : nullptr;
      points_.push_back(enemy ? enemy->place() : about(mon->place(), 200, 200));
    }
    pulse(800, int(points_.size()), on<&Skill112StoneFallen::startHit>(this));
  }

  static Point about(Point place, int dx, int dy) {
    return {place.x + Random::integer(-dx, dx), place.y + Random::integer(-dy, dy)};
  }

  void startHit(int left) {
    Point at = about(points_.rbegin()[left], 90, 60);
    movieAt(at, "mon.skill112", {.fps = 50, .layer = AMONG});
    movieAt(at, "mon.skill112c", {.scale = 2, .fps = 25, .layer = UNDER});
    sound("shoot_flash");
    later(300, on<&Skill112StoneFallen::hitMon>(this, at));
  }

  void hitMon(Point at) const {
    sound("skill_planeBoom");
    auto crater = movieAt(at, "mon.skill112b", {.fps = 30, .layer = UNDER});
    crater->width(para("w") * 0.4);
    crater->height(para("h") * 0.4);
    shakeField(0, 6);
    for (auto enemy : enemiesIn(boxAround(at, para("w"), para("h"))))
      hurt(enemy, para("damage") + para("atkAdd") * attack(),
           {.pow = 8, .origin = at, .flashColor = 0xFFFF00, .flashTime = 400});
  }

  std::vector<Point> points_;
};

const bool known112 = Skills::add<Skill112StoneFallen>(112);
}  // namespace
