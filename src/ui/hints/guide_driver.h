#pragma once
// The tutorial's pointer. It shows where to tap next, and swallows all taps elsewhere until the player taps there.
#include "runtime/display/clip.h"

class PointerEvent;
class Tween;

class GuideDriver : public Singleton {
 public:
  static Ref<GuideDriver> getIns();

  // The layers for the pointer (AppLayer's LAYER_MOUSE) and for tutorial clips (LAYER_AD).
  Ref<Container> guideIconContainer, guideMovContainer;
  Ref<Clip> guideIcon;
  Ref<Clip> guideTipIcon;
  const Rect* targetRect() const { return active_ ? &target_ : nullptr; }  // null if no step is active
  bool traceMode = false;                                                  // true: any tap completes the step

  void startUp(const std::string& guideIconUI = "ui.GuideIcon");
  // Starts a step on a rectangle in stage coordinates. `tipui` is the art class of a hint beside it. With `moveTo`, the
  // pointer glides there. `areaScale` is the share of the rectangle, around its centre, that accepts taps.
  void guideRect(Rect rect, const std::string& tipui = "", bool moveTo = false, double areaScale = 0.8);
  // Starts a step on the bounds of a node. `addX` and `addY` move the left and top edges outwards. `floatX` and
  // `floatY` move the whole rectangle.
  void guideDisplay(const Ref<Node>& display, const std::string& tipui = "", bool moveTo = false, int addX = 0,
                    int addY = 0, int floatX = 0, int floatY = 0);
  // From now on, only taps that reach this node end the current step. Without a node, any tap in the rectangle does.
  void aim(const Ref<Container>& node) { node_ = node; }
  // True if a tap must have no effect, because it misses the current step's target or would reach another node.
  static bool swallows(const PointerEvent& tap, const Node* tapped);
  void curGuideComplete();
  void addGuideMovie(const std::string& type, const Callback<>& onComplete);

 protected:
  void created() override;

 private:
  void filter(PointerEvent& event);
  bool hits(const PointerEvent& tap, const Node* tapped) const;
  bool active_ = false;
  Rect target_;
  Ref<Container> node_;
  Ref<Tween> move_;
};
