#pragma once
// One monster attacks another as in a battle, but without damage. 0,0 is on the ground between them.
#include "monsters/attacks/fighter.h"

class BaseAttack;
class BaseHitAction;

class Duel : public VuSprite {
 public:
  static constexpr auto HIT = "hit";  // sent when the attack hits
  Duel(const std::string& attackId, int attackerType, int targetType, bool fromLeft);
  const Ref<BaseAttack> attack;
  void strike();
  void dispose() override;

 protected:
  void created() override;

 private:
  struct Shot;
  void blow();
  void land();
  Ref<Fighter> attacker_, target_;
  Ref<BaseHitAction> action_;
};
