#pragma once
// A box for one picture: a display object or a file by path, stretched or fitted into it. Every fill and load replaces
// what showed and cancels what was loading.
#include "framework/frames/net_img.h"
#include "runtime/display/clip.h"
#include "ui/controls/ui_component.h"

class VuImgContainer : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<Clip> mc_waiting;  // plays while a picture loads
  FIELDS(UIComponent, rare(mc_waiting))

  bool alphaMode = false;  // fade pictures in
  int sideModeH = 0;       // 1: at the left edge, above: at the right one
  int sideModeV = 0;       // 1: at the top edge, above: at the bottom one
  bool cryptoMode = NetImg::globalImgCryptoMode;

  void setSize(double w, double h);  // fixes the box, whatever the art's size

  // Stretched to the box less the padding on every side.
  void fillImg(const Ref<Node>& img, double padding = 0);
  void fillNetImg(const std::string& src, double padding = 0, bool errorTip = true);
  void fillNetBitImg(const std::string& src, double padding = 0, bool errorTip = true, bool smooth = true);

  // With its own proportions, made smaller where it must be.
  void loadImg(const Ref<Node>& img, bool center = true, bool keepInContainer = true, double padding = 1,
               bool autoReset = true);
  void loadNetImg(const std::string& src, bool center = true, bool keepInContainer = true, double padding = 1,
                  bool errorTip = true);
  void loadNetBitImg(const std::string& src, bool center = true, bool keepInContainer = true, double padding = 1,
                     bool errorTip = true, bool smooth = true);

  std::string imgSrc() const;  // of the picture that is loading, or empty

  void onSkinComplete() override;
  void reset() override;
  void dispose() override;  // ends a load, too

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
  void came();
  Ref<Node> shown_;
  Ref<NetImg> pending_;
  Placement placement_{};
};
