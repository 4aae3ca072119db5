#pragma once
// A monster in the hatchery. It is shown in the stage in which the player last saw it (MonsterVo::unseen). As an egg it
// is hidden, because its slot shows the egg. Once the player can see the place, the light of a birth plays over it, and
// when the light bursts, the monster and its slot change to the current stage.
#include "monsters/farm/ground_mon.h"

class Clip;

class StackGroundMon : public GroundMon {
 public:
  using GroundMon::GroundMon;
  void buildView() override;
  void step() override;
  void stop() override;
  // Returns false if `obj` is hidden. Visible monsters therefore ignore hidden ones, but hidden monsters still keep
  // their distance from visible ones, so that their eggs have room.
  bool hittestG(const MonView& obj) const override { return obj.visible && GroundMon::hittestG(obj); }

  // Plays the light of a birth around `feet`, directly above and below `layer`. `body` turns white in it, and `seen` is
  // called when the light bursts. Returns null if the player can't see the place. If the place is covered, closed or
  // scrolled away before the burst, the light ends, the body gets its colours back, and the caller has to start again.
  static Ref<Clip> showBirth(const Ref<MonsterVo>& mon, const Ref<Node>& body, const Node& layer, Point feet,
                             double scale = 1, const Callback<>& seen = {});

 private:
  // Does nothing: step() changes the body once the player has seen the birth.
  void modeChangeHandler(const Ref<MonsterVo>&) override {}
  Weak<Clip> light_;
};
