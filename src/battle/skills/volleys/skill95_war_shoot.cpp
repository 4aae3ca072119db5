// Several salvos at the enemies on one side of the caster. If the skill is cast again meanwhile, the new salvos are
// added to the remaining ones.
#include "battle/skills/volleys/salvo.h"

namespace {
class Skill95WarShoot : public Salvo {
  void activity() override {
    movieOn(mon, "mon.skill96start", {.at = FEET, .scale = 2, .fps = 50, .layer = UNDER});
    Skill::activity();
  }

  void start() override {
    mon->showFace(Face::SPARKLE);
    leftNum_ += whole("round");
    mon->stopTargetMove();
    shootRound();
  }

  void shootRound() {
    if (leftNum_ <= 0 || mon->dead()) return reattack();
    --leftNum_;
    auto list = enemies();
    if (list.empty()) return reattack();
    auto first = list.front();
    mon->faceToward(first->x);
    std::erase_if(list, [&](BattleMon* enemy) { return enemy != first && (enemy->x - mon->x) * facing() > 0; });

    auto pick = Random::element(list);
    for (auto target : fireSalvo(list, 90)) {
      movieAt(target->place(), "mov.skill53start", {.fps = 12, .layer = UNDER});
      mon->monVo->attack->addStartAttackMov(*mon, *pick);
    }
    later(whole("num") * 300, on<&Skill95WarShoot::shootRound>(this));
  }

  int leftNum_ = 0;
};

const bool known95 = Skills::add<Skill95WarShoot>(95);
}  // namespace
