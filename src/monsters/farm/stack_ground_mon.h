#pragma once
// A monster of the hatchery. It is hidden while it is an egg, which its slot shows, and steps out there when it
// hatches.
#include "monsters/farm/ground_mon.h"

class StackGroundMon : public GroundMon {
 public:
  using GroundMon::GroundMon;
  void buildView() override;
  void rebuildView(bool show = false) override;
  // Nobody runs against what can't be seen; but an egg keeps its room.
  bool hittestG(const MonView& obj) const override { return obj.visible && GroundMon::hittestG(obj); }

 protected:
  void modeChangeHandler(const Ref<MonsterVo>& grown) override;

 private:
  void toNest();
};
