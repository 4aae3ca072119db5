#pragma once
// Shows pictures one after the other. Each tap shows the next one. The caller places and adds this node.
#include "framework/display/vu_sprite.h"

class NetBitImg;

class CGShower : public VuSprite {
 public:
  int flag = 0;                       // index of the next picture to load
  Ref<NetBitImg> loader, buffloader;  // the visible picture; the next one, which is loading
  Callback<> onComplete;
  std::string clickSound;
  std::vector<std::string> imgArr;

  void init(std::vector<std::string> paths, const Callback<>& onComplete = {});
  void disposeHandler();  // can be used as onComplete, to remove the show at its end
  void dispose() override;

 private:
  void prepare();
  void loaded();
  void tapped();
  void end();
};
