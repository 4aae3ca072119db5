#pragma once
// What a field tells whoever shows it. A fight runs the same without one. These are called outside the fight's loop,
// so their tweens and timers are the screen's own.

class BattleMon;

struct BattleHud {
  virtual void updateApInfo() {}
  virtual void apRecovered() {}           // one of the keeper's monsters has brought action points
  virtual void apAsked(bool /*paid*/) {}  // for the keeper's cast or order
  virtual void updateWaitMonNum() {}
  virtual void updateStageMonList() {}  // the keeper's units on the field
  virtual void updateTime() {}
  virtual void updateBossDamage() {}
  virtual void showProtectKill() {}
  virtual void showDestroyKill() {}
  virtual void showSelected(BattleMon* /*orNone*/) {}
  virtual void updateSelected(BattleMon&) {}  // its life has changed
  virtual void showAutoSkill(bool /*on*/) {}
  virtual void castShowing(bool /*begins*/) {}  // the lower bar takes no taps meanwhile
  virtual void battleStopped() {}               // close what was open; the field's onComplete follows

 protected:
  ~BattleHud() = default;
};
