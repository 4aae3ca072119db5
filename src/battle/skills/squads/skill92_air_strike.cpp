// Planes cross the field in pairs and bomb the enemies below them. Fighters stay to help, and lose hit points until
// they die.
#include "battle/skills/summoning.h"
#include "ui/texts/lang.h"

namespace {
class Skill92AirStrike : public Summoning {
  static constexpr int FIGHTER = 9999039_monster, OTHER_FIGHTER = 9999040_monster, OTHER_LOOK = 5081011;
  static constexpr double RUN_UP = 150, SPREAD = 400, SPEED = 3;

  bool skillAi() override { return byCrowd(465, 400); }

  void start() override {
    leftNum_ = whole("planeNum");
    leftBoom_ = whole("num");
    boomCd_ = Cooldowner(whole("boomTime"), true);
    planeCd_ = Cooldowner(350, true);
    count_.clear();
    scope().eachFrame(on<&Skill92AirStrike::enterHandler>(this));
    recoil();
    sound("skill_plane");
    const Point speeds[] = {forward(-4, -7), forward(-4, 7), forward(-8)};
    for (int i = 0; i < whole("strikerNum"); ++i) addFighter(i < std::ssize(speeds) ? speeds[i] : Point{});
  }

  void addFighter(Point speed) const {
    auto fighter = twin({.mode = GROWN, .type = hasSkinOrType(OTHER_LOOK) ? OTHER_FIGHTER : FIGHTER},
                        {.ability = para("strikerAtk"),
                         .hp = lifeShare("strikerAtk"),
                         .reach = 400,
                         .apCost = 1,
                         .controlImmune = true});
    label(fighter, lang("自律战机"));
    fighter->container->y -= 100;
    fighter->monVo->spd_mov = 7;
    fighter->buff->buff_atkspd(4, 10);
    drain(fighter, fighter->hp() / para("strikerTime") + 3, WHITE);
    release(fighter, speed);
  }

  void enterHandler() {
    if (leftNum_ > 0 && planeCd_.cooldown()) {
      planeStart();
      planeStart();
      planeCd_.activity();
    }
    std::erase_if(planes_, [&](auto& plane) {
      plane->x += SPEED * plane->scaleX;
      bool gone = plane->scaleX < 0 ? plane->x < 0 : plane->scaleX > 0 && plane->x > ground().page().width;
      if (gone) plane->dispose();
      return gone;
    });
    if (leftBoom_ > 0 && boomCd_.cooldown()) dropBomb();
  }

  // Adds one plane. The planes of a pair fly above and below the caster, and each pair is further away from the caster
  // than the previous one.
  void planeStart() {
    --leftNum_;
    double row = std::ceil((para("planeNum") - leftNum_) / 2) * (leftNum_ % 2 == 0 ? 1 : -1);
    auto plane = picture({mon->x + RUN_UP * facing(), mon->y + row * SPREAD / para("planeNum")},
                         hasSkinOrType(OTHER_LOOK) ? "mon.skill92PlaneA2" : "mon.skill92PlaneA",
                         {.scale = {-facing(), 1}, .fps = 6, .layer = AMONG});
    growIn(plane, 0, 0.6);
    planes_.push_back(plane);
  }

  Mons below(Point place) const { return enemiesIn(boxAround(place, para("w"), para("h"))); }

  void dropBomb() {
    std::vector<Point> overEnemies;
    for (auto& plane : planes_)
      if (Point place{plane->x, plane->y}; !below(place).empty()) overEnemies.push_back(place);
    if (overEnemies.empty()) return;
    Point at = Random::element(overEnemies);
    boomCd_.activity();
    --leftBoom_;
    movieAt(at, "mov.hit84", {.scale = 2, .fps = 12, .layer = AMONG});
    fadeAway(picture(at, "mon.skill92Dash", {.scale = 1.3, .layer = UNDER}), 3, 1);
    int mostEach = ground().vo->battleMode == BattleModeType::PVE ? whole("pveNum") : 0;
    for (auto enemy : below(at))
      if (++count_[enemy] <= mostEach || mostEach == 0)
        hurt(enemy, attack() * para("atk"), {.pow = para("pow"), .origin = at, .flashTime = 600});
    sound("skill_boom");
  }

  int leftNum_ = 0, leftBoom_ = 0;
  Cooldowner boomCd_{0}, planeCd_{0};      // the time between bombs, and between planes; it also passes in pauses
  std::map<const BattleMon*, int> count_;  // bombs of this cast that have hit each enemy
  std::vector<Ref<BitMovieClip>> planes_;
};

const bool known92 = Skills::add<Skill92AirStrike>(92);
}  // namespace
