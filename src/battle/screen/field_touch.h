#pragma once
// The keeper's finger on a field. A tap selects the unit near it. A drag from one of the keeper's units is an order, to
// an enemy or to a place, and holds the field until it is let go; any other drag scrolls a long field.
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
  void order(BattleMon* mon, const PointerEvent& finger);  // which then gives it; no other changes it
  void drop();                                             // lets go; an order isn't given and costs nothing

 protected:
  void created() override;

 private:
  void pressed();
  void dragged(PointerEvent& finger);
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
  Point down_;  // on the field

  // While an order is dragged.
  int finger_ = 0;
  BattleMon *ordered_ = nullptr, *target_ = nullptr;
  Point goal_;
  Ref<TouchLine> line_;
  Ref<BattleCostUI> cost_;
  std::vector<std::pair<BattleMon*, double>> faded_;  // with their own alpha
};
