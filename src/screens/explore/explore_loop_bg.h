#pragma once
// The road behind an expedition: two pictures of its area that pass by without a seam while the team is on its way.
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
