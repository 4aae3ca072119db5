#pragma once
// The landscape behind an expedition. Two pictures of its area alternate without a gap, and move during the journey.
#include "framework/display/vu_sprite.h"

class ExploreAreaVo;
class NetBitImg;

class ExploreLoopBg : public VuSprite {
 public:
  void setArea(const ExploreAreaVo& area, bool moving);

 private:
  void created() override;
  void step();
  void place();
  std::vector<Ref<NetBitImg>> pictures_;
  std::string curarea_;
  int position_ = 0;
  bool moving_ = false;
};
