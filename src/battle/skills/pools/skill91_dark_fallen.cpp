// Waves of stars fall on marked places of the field, while the caster stands still. Only scripts and players cast this
// skill.
#include "battle/skills/skill.h"

namespace {
class Skill91DarkFallen : public Skill {
  struct Star {
    Ref<VuSprite> holder;  // on the ground, so that the star is sorted among the units by its landing place
    Ref<BitMovieClip> picture;
  };

  // The cooldown and the clock for the waves also run in pauses.
  void onInit() override { cder.speedup = std::exchange(cder, Cooldowner(cd(), true)).speedup; }
  bool skillAi() override { return false; }

  void activity() override {
    Skill::activity();
    sound("skill_flash");
    movieOn(mon, "mov.skill35start2", {.scale = 1.5, .fps = 30});
  }

  void start() override {
    waveClock_ = Cooldowner(whole("interval"), true);
    wavesLeft_ = whole("time");
    scope().eachFrame(on<&Skill91DarkFallen::startFallen>(this));
  }

  void startFallen() {
    for (auto& star : stars_)
      if ((star.picture->y += para("fallSpd")) > 3) land(star);
    std::erase_if(stars_, [](Star& star) { return !star.holder->parent(); });
    if (wavesLeft_ > 0 && waveClock_.cooldown()) wave();
  }

  void wave() {
    waveClock_.activity();
    --wavesLeft_;
    mon->buff->buff_stun(whole("interval"));
    Rect field = ground().vo->battlefield();
    for (int i = 0; i < whole("num"); ++i) {
      Point at{field.x + field.width * Random::number(0.2, 0.8), field.y + field.height * Random::number(0.2, 0.8)};
      movieAt(at, "mov.skill53start", {.scale = 2, .fps = 12, .layer = UNDER, .loop = 2});
      scope().after(whole("waitTime"), on<&Skill91DarkFallen::drop>(this, at));
    }
  }

  void drop(Point at) {
    Star star{make<VuSprite>(),
              picture({0, -600.0 + Random::integer(1, 200)}, "mov.bullet26", {.scale = 2, .fps = 30, .rotation = 90})};
    star.holder->moveTo(at.x, at.y);
    star.holder->tappable(false);
    ground().container->addChild(star.holder);
    star.holder->addChild(star.picture);
    star.picture->play();
    stars_.push_back(star);
    pose(600);
  }

  void land(const Star& star) {
    Point at{star.holder->x, star.holder->y};
    star.holder->dispose();
    movieAt(at, "mov.bullet25", {.scale = 5, .fps = 40});
    shakeField();
    for (auto enemy : enemiesIn(boxAround(at, para("w"), para("h"))))
      hurt(enemy, attack() * para("damage"), {.isCrit = true, .pow = 8});
  }

  Cooldowner waveClock_{0};
  int wavesLeft_ = 0;
  std::vector<Star> stars_;
};

const bool known91 = Skills::add<Skill91DarkFallen>(91);
}  // namespace
