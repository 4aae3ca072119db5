#pragma once
// Handles touches on a battlefield. A tap selects the nearest unit. A drag from one of the keeper's units gives it an
// order, to attack an enemy or to go to a place, and pauses the field until the release. Any other drag scrolls a long
// field.
#include <vector>

#include "runtime/core/geometry.h"
#include "runtime/core/object.h"

class BattleGround;
class BattleMon;
class Gesturer;
class PointerEvent;
class TouchLine;
struct BattleCostUI;

class FieldTouch : public Object {
 public:
  explicit FieldTouch(Ref<BattleGround> ground) : ground_(std::move(ground)) {}
  void order(BattleMon* mon, const PointerEvent& touch);  // starts an order, which only this touch can give
  void drop();                                            // cancels a drag; its order isn't given and costs nothing

 protected:
  void created() override;

 private:
  void pressed();
  void dragged(PointerEvent& touch);
  void released();
  void scroll();
  void follow(PointerEvent& event);
  void aim(Point at);
  BattleMon* enemyAt(Point at) const;
  void mark(BattleMon* target);
  void giveOrder(PointerEvent& event);
  void markGoal();
  void endOrder();

  Ref<BattleGround> ground_;
  Ref<Gesturer> gesture_;
  Point down_;  // in the field's coordinates

  // The following members are set only while the player drags an order.
  int touchId_ = 0;
  BattleMon *ordered_ = nullptr, *target_ = nullptr;
  Point goal_;
  Ref<TouchLine> line_;
  Ref<BattleCostUI> cost_;
  // The units that are faded during an order, with their original alpha.
  std::vector<std::pair<BattleMon*, double>> faded_;
};
