#pragma once
// Callbacks from the battlefield to the screen that shows it. A battle runs the same without a screen. The callbacks
// run outside the battle's loop, so tweens and timers that they start belong to the screen.

class BattleMon;

struct BattleHud {
  virtual void updateApInfo() {}
  virtual void apRecovered() {}  // a monster of the keeper has joined and restored action points
  // Called when the player tries to cast a skill or to give an order. `paid` is false if action points are lacking.
  virtual void apRequested(bool /*paid*/) {}
  virtual void updateWaitMonNum() {}
  virtual void updateStageMonList() {}  // the keeper's units on the field have changed
  virtual void updateTime() {}
  virtual void updateBossDamage() {}
  virtual void showProtectKill() {}
  virtual void showDestroyKill() {}
  virtual void showSelected(BattleMon* /*orNone*/) {}
  virtual void updateSelected(BattleMon&) {}  // the selected unit's hit points or name have changed
  virtual void showAutoSkill(bool /*on*/) {}
  virtual void castShowing(bool /*begins*/) {}  // a cast show begins or ends
  virtual void battleStopped() {}               // the battle has ended; the field calls onComplete next

 protected:
  ~BattleHud() = default;
};
