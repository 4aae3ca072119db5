#pragma once
// A monster of the hatchery. It is hidden while it is an egg, which its slot shows, and steps out there when it
// hatches. It grows up before the keeper's eyes: until he looks, it waits in its nest as it was.
#include "monsters/farm/ground_mon.h"

class StackGroundMon : public GroundMon {
 public:
  using GroundMon::GroundMon;
  void buildMov(MonMov& body) override;
  void rebuildView(bool show = false) override;
  void step() override;
  // Nobody runs against what can't be seen; but an egg keeps its room.
  bool hittestG(const MonView& obj) const override { return obj.visible && GroundMon::hittestG(obj); }

  // The light in which one is seen to have grown up, once: on the ground, or on its card. It shines around `feet`, just
  // above and just below that layer.
  static void showBirth(MonsterVo& mon, const Node& layer, Point feet, double scale = 1);

 protected:
  void modeChangeHandler(const Ref<MonsterVo>& grown) override;

 private:
  void toNest();
};
