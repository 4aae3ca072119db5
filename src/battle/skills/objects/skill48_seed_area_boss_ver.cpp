// A boss lays eggs all over the field. They hatch unless they are destroyed in time. Only scripts cast this skill.
#include "battle/skills/summoning.h"
#include "game/model/monster_vo.h"

namespace {
class Skill48SeedAreaBOSSVer : public Summoning {
  struct Laid {
    BattleMon* egg;
    int time;  // when the egg was laid, in ms of the battle clock
  };

  bool skillAi() override { return false; }

  void activity() override {
    if (mon->dead()) return;
    countNum_ = whole("num");
    repeat(200, ENDLESS, on<&Skill48SeedAreaBOSSVer::timerHandler>(this));
    Skill::activity();
    movieOn(mon, "mov.skill28start", {.scale = 1.6, .fps = 24});
    sound("skill_flash");
  }

  void timerHandler(int) {
    int now = ground().battleTime.passTime();
    for (auto laid : std::vector(eggs_))
      if (!laid.egg->dead() && now - laid.time > para("growTime")) hatch(laid.egg);
    std::erase_if(eggs_, [](const Laid& laid) { return laid.egg->dead(); });
    if (countNum_ <= 0) return;
    --countNum_;
    lay(now);
  }

  void lay(int now) {
    auto egg = ground().makeBattleMon(mon->vo->type, 1, mon->team(), EGG);
    if (!egg) return;
    egg->setModeItem(false);
    jumpOut(egg, Random::pointWithRectangle(ground().vo->battlefield()), para("eggHp"));
    sound("hit_slime1");
    movieOn(egg, "mov.skill48start", {.scale = 1.5, .fps = 12, .layer = UNDER});
    eggs_.push_back({egg, now});
  }

  void hatch(BattleMon* egg) const {
    if (auto young = ground().makeBattleMon(mon->vo->type, 10, mon->team(), YOUNG)) {
      young->monVo->atk = whole("atk");
      jumpOut(young, egg->place(), para("hp"));
    }
    sound("hit_slime2");
    egg->monVo->hp = 0;
    egg->checkDead();
  }

  void jumpOut(BattleMon* unit, Point place, double hp) const {
    setLife(unit, hp);
    unit->moveTo(place.x, place.y);
    unit->monVo->joinAction = "jumpOut";
    ground().addSummon(unit);
  }

  int countNum_ = 0;  // eggs that are still to be laid
  std::vector<Laid> eggs_;
};

const bool known48 = Skills::add<Skill48SeedAreaBOSSVer>(48);
}  // namespace
