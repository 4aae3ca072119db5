#pragma once
// A skill that makes "num" basic attacks in quick succession, one for each enemy in a list. If "once" is false, the
// remaining attacks hit random enemies of the list.
#include "battle/skills/skill.h"
#include "monsters/attacks/base_attack.h"

class Salvo : public Skill {
 protected:
  bool skillAi() override { return byChance(0.2) && !enemies().empty(); }

  Mons fireSalvo(const Mons& list, int apart) {  // returns the targets
    Mons targets;
    bool once = para()["once"].flag(true);
    for (size_t i = 0; int(i) < whole("num") && (i < list.size() || !once); ++i)
      targets.push_back(i < list.size() ? list[i] : Random::element(list));
    change(Trait::ATTACKABLE, false);
    int damage = toInt(attack() * para("damage"));
    for (int i = 0; auto target : targets) later(apart * i++, on<&Salvo::strike>(this, target, damage));
    pose(300);
    return targets;
  }

  void reattack() { restore(); }

 private:
  void strike(BattleMon* target, int damage) {
    mon->addEffectSound(mon->monVo->attack->sound_start_snd());
    mon->onAttack(target, damage);
  }
};
