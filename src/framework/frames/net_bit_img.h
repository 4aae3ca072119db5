#pragma once
// A picture by path. All display objects with the same path share its pixels. If the path was loaded before, the
// picture is shown, and "complete" is sent, inside the call that requests it.
#include "framework/frames/net_img.h"

class BitmapView;

class NetBitImg : public NetImg {
 public:
  explicit NetBitImg(std::string src = "", double w = 0, double h = 0, bool errorTip = true, bool smooth = true,
                     int cryptoModeFlag = -1);
  bool smooth;

  void load(const std::string& src = "") override;
  void loadDelay(const std::string& src = "");  // a path that was loaded before is shown in the next frame
  void loadNow(const std::string& src);         // reads the file inside the call, for layouts that depend on its size
  void unload() override;
  void unloadMapping();  // frees the pixels for every display object with this path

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
