#pragma once
#include "framework/net_img.h"

class BitmapView;

class NetBitImg : public NetImg {
 public:
  explicit NetBitImg(std::string src = "", double w = 0, double h = 0, bool errorTip = true, bool smooth = true,
                     int cryptoModeFlag = -1);
  bool smooth;

  void load(const std::string& src = "") override;  // a path that is cached shows inside the call
  void loadDelay(const std::string& src = "");      // and here at the next frame
  void unloadMapping();                             // frees the pixels for every display of this path

 protected:
  void init() override;
  void completeHandler() override;

 private:
  void show();
  Ref<BitmapView> shown_;
};
