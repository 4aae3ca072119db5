#pragma once
// A monster of the hatchery. It is shown as its keeper last saw it: hidden as an egg, which its slot shows. When he
// looks, light gathers over it, and as that bursts both are what it is now.
#include "monsters/farm/ground_mon.h"

class Clip;

class StackGroundMon : public GroundMon {
 public:
  using GroundMon::GroundMon;
  void buildView() override;
  void step() override;
  void stop() override;
  // Nobody runs against what can't be seen; but an egg keeps its room.
  bool hittestG(const MonView& obj) const override { return obj.visible && GroundMon::hittestG(obj); }

  // The light of a birth, around `feet`, just above and just below that layer; none while the keeper can't see it. The
  // old `body` turns white in it, and `seen` comes with its burst. What covers or closes its place before that, or
  // draws it aside, puts it out: the body has its colours back, and the light has to come anew.
  static Ref<Clip> showBirth(const Ref<MonsterVo>& mon, const Ref<Node>& body, const Node& layer, Point feet,
                             double scale = 1, const Callback<>& seen = {});

 private:
  void modeChangeHandler(const Ref<MonsterVo>&) override {}  // step() follows what is seen
  Weak<Clip> light_;
};
