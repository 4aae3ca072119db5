#pragma once
// A box for one picture: a node, or a file loaded by path. The picture is stretched or fitted to the box. Each fill…
// and load… function replaces the picture and cancels a load in progress.
#include "framework/frames/net_img.h"
#include "runtime/display/clip.h"
#include "ui/controls/ui_component.h"

class VuImgContainer : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<Clip> mc_waiting;  // plays while a picture loads
  FIELDS(UIComponent, rare(mc_waiting))

  bool alphaMode = false;  // true: new pictures are faded in
  // Horizontal place of the picture; 0: as set by loadImg(), 1: at the left edge, 2: at the right edge.
  int sideModeH = 0;
  // Vertical place of the picture; 0: as set by loadImg(), 1: at the top edge, 2: at the bottom edge.
  int sideModeV = 0;
  bool cryptoMode = NetImg::globalImgCryptoMode;

  void setSize(double w, double h);  // gives the box a fixed size, whatever the art's size

  // Stretch the picture to the box, minus the padding on each side.
  void fillImg(const Ref<Node>& img, double padding = 0);
  void fillNetImg(const std::string& src, double padding = 0, bool errorTip = true);
  void fillNetBitImg(const std::string& src, double padding = 0, bool errorTip = true, bool smooth = true);

  // Keep the picture's proportions, and shrink it if necessary.
  void loadImg(const Ref<Node>& img, bool center = true, bool keepInContainer = true, double padding = 1,
               bool autoReset = true);
  void loadNetImg(const std::string& src, bool center = true, bool keepInContainer = true, double padding = 1,
                  bool errorTip = true);
  void loadNetBitImg(const std::string& src, bool center = true, bool keepInContainer = true, double padding = 1,
                     bool errorTip = true, bool smooth = true);

  std::string imgSrc() const;  // path of the picture that is loading, or empty

  void onSkinComplete() override;
  void reset() override;
  void dispose() override;  // also cancels a running load

 private:
  struct Placement {
    bool center, keepInContainer;
    double padding;
  };
  void wait(bool on);
  void put(const Ref<Node>& img, bool fades);
  void fill(const Ref<NetImg>& loader, const std::string& src);
  void load(const Ref<NetImg>& loader, const std::string& src, Placement placement);
  void filled();
  void loaded();
  Ref<Node> shown_;
  Ref<NetImg> pending_;
  Placement placement_{};
};
