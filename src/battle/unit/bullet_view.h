#pragma once
// A bullet of a basic attack or a skill. It keeps the attack value that its shooter had at launch, and hits on arrival.
// Pass it to BattleGround::addBullet() after init().
#include "monsters/attacks/bullet.h"

class BattleMon;

class BulletView : public Bullet {
 public:
  // If `setatk` is −1, the shooter's current attack value is used. If `pow` is −1, the knock-back is the one that the
  // shooter has when the bullet arrives.
  void init(BattleMon* at, BattleMon* shooter, const Ref<BaseAttack>& byAttack, int setatk = -1, double pow = -1);
  BattleMon* target() const;  // null once the target is lost
  void hit() override;

  BattleMon* master = nullptr;
  int atk = 0;
  double setpow = -1;
  int atime = 0;               // BattleGround::now() at the launch
  bool force_crit = false;     // shows its damage as a critical hit
  bool virtualBullet = false;  // does no damage, only calls onHit
  bool skillBullet = false;    // thorns don't react to it
  Callback<BattleMon*> onHit;  // called after the hit, unless the target was lost

 protected:
  virtual void land(BattleMon& on);
};

class BulletCureView : public BulletView {  // heals the target by `atk`
  void land(BattleMon& on) override;
};
