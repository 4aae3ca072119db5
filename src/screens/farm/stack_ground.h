#pragma once
// The ground of the hatchery: a slot on each point of its drawing, their monsters, and the keeper's hens. It follows
// the keeper's slots also while it isn't shown.
#include "screens/farm/farm_ground.h"

class MonsterVo;
class StackView;
class StackVo;
class VuEvent;

class StackGround : public FarmGround {
 public:
  void draglock(bool locked);      // by the tutorial: it rests, and only its nests take taps
  Ref<StackView> showFirstSlot();  // of those that the keeper has, brought into sight; null when he has none
  bool showUnseen();  // whether a grown one is yet to be seen; glides there, unless somebody is born in sight

 private:
  void created() override;
  void addStackHandler(const Ref<StackVo>& stack);
  void addMonsterHandler(const Ref<MonsterVo>& mon);
  void dragOverHandler(VuEvent& event);
};
