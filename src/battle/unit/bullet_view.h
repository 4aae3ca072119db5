#pragma once
// A shot of a basic attack or of a skill. It carries the damage that its shooter had at the launch, and strikes on
// arrival. After init() it goes to BattleGround::addBullet.
#include "monsters/attacks/bullet.h"

class BattleMon;

class BulletView : public Bullet {
 public:
  // −1: the shooter's attack now, and its knock-back on arrival.
  void init(BattleMon* at, BattleMon* shooter, const Ref<BaseAttack>& byAttack, int setatk = -1, double pow = -1);
  BattleMon* target() const;  // none once it is lost
  void hit() override;

  BattleMon* master = nullptr;
  int atk = 0;
  double setpow = -1;
  int atime = 0;               // BattleGround::now() at the launch
  bool force_crit = false;     // its number looks critical
  bool virtualBullet = false;  // strikes nobody; only tells
  bool skillBullet = false;    // thorns don't answer it
  Callback<BattleMon*> onHit;  // after the strike, unless the target was lost

 protected:
  virtual void land(BattleMon& on);
};

class BulletCureView : public BulletView {  // heals by `atk`
  void land(BattleMon& on) override;
};
