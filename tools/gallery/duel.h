#pragma once
// One monster strikes another with any attack, as it would in a fight but without harm. The ground between them is 0,0.
#include "monsters/attacks/fighter.h"

class BaseAttack;
class BaseHitAction;

class Duel : public VuSprite {
 public:
  static constexpr auto HIT = "hit";  // sent when the blow or the bullet lands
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
