#pragma once
// The ground of the hatchery, with a slot at each point of its drawing, the monsters in the slots, and the keeper's
// hens. It follows changes of the keeper's slots even while it isn't shown.
#include "screens/farm/farm_ground.h"

class MonsterVo;
class StackView;
class StackVo;
class VuEvent;

class StackGround : public FarmGround {
 public:
  void draglock(bool locked);      // for the tutorial: the ground can't be dragged, and only its nests take taps
  Ref<StackView> showFirstSlot();  // the keeper's first slot, scrolled into view; null if there is none
  // Returns true if the player hasn't seen all grown monsters yet. Scrolls to one of the unseen monsters, unless one is
  // already in view.
  bool showUnseen();

 private:
  void created() override;
  void addStackHandler(const Ref<StackVo>& stack);
  void addMonsterHandler(const Ref<MonsterVo>& mon);
  void dragOverHandler(VuEvent& event);
};
