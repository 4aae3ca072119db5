#pragma once
// The tutorial's pointer: shows where to tap next, and swallows every tap elsewhere until one lands there.
#include "runtime/display/clip.h"

class PointerEvent;
class Tween;

class GuideDriver : public Singleton {
 public:
  static Ref<GuideDriver> getIns();

  Ref<Container> guideIconContainer, guideMovContainer;  // the mouse layer, the ad layer
  Ref<Clip> guideIcon;
  Ref<Clip> guideTipIcon;
  const Rect* targetRect() const { return active_ ? &target_ : nullptr; }  // none while no step is active
  bool traceMode = false;                                                  // any tap completes the step

  void startUp(const std::string& guideIconUI = "ui.GuideIcon");
  // A step on a rectangle in stage coordinates. tipui: art class of a hint beside it. moveTo: the pointer glides there.
  // areaScale: the share of the rectangle around its centre that counts.
  void guideRect(Rect rect, const std::string& tipui = "", bool moveTo = false, double areaScale = 0.8);
  // A step on what a node shows. add: moves its left and top edges out; float: moves it all.
  void guideDisplay(const Ref<Node>& display, const std::string& tipui = "", bool moveTo = false, int addX = 0,
                    int addY = 0, int floatX = 0, int floatY = 0);
  // Only taps that reach this node end the current step from now on. Where none is named, the rectangle alone counts.
  void aim(const Ref<Container>& node) { node_ = node; }
  // Whether a tap lies beside the current step's target, or another node than that hears it: then nobody shall.
  static bool swallows(const PointerEvent& tap, const Node* hearer);
  void curGuideComplete();
  void addGuideMovie(const std::string& type, const Callback<>& onComplete);

 protected:
  void created() override;

 private:
  void filter(PointerEvent& event);
  bool hits(const PointerEvent& tap, const Node* hearer) const;
  bool active_ = false;
  Rect target_;
  Ref<Container> node_;
  Ref<Tween> move_;
};
