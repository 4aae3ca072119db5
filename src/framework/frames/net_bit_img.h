#pragma once
// A picture by path whose pixels all displays of the path share. A path that was seen before shows, and sends
// "complete", inside the call that asks for it.
#include "framework/frames/net_img.h"

class BitmapView;

class NetBitImg : public NetImg {
 public:
  explicit NetBitImg(std::string src = "", double w = 0, double h = 0, bool errorTip = true, bool smooth = true,
                     int cryptoModeFlag = -1);
  bool smooth;

  void load(const std::string& src = "") override;
  void loadDelay(const std::string& src = "");  // a path that was seen before shows at the next frame
  void loadNow(const std::string& src);         // reads the file inside the call, for rules that go by its size
  void unload() override;
  void unloadMapping();  // frees the pixels for every display of this path

 protected:
  void init() override;
  void completeHandler() override;
  void errorHandler(ErrorEvent& error) override;
  Ref<Node> picture() const override;

 private:
  void showShared();
  void loadDelayed();
  Ref<BitmapView> shown_;
  bool delayed_ = false;
};
