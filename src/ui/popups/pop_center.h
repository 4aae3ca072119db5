#pragma once
// The stack of open popups. They are in one container, in the order in which they were shown. A mask is right below the
// top popup: everything under it is dark and takes no taps.
#include <optional>
#include <vector>

#include "ui/popups/base_pop_panel.h"

class BitmapView;

class PopCenter : public Singleton {
 public:
  static Ref<PopCenter> getIns() { return getInstanceOrCreate<PopCenter>(); }
  static Ref<PopCenter> getInstance() { return getIns(); }
  void startup(const Ref<Container>& container);  // call after StageDriver::startup()

  static void POP(const Ref<BasePopPanel>& panel) { getIns()->popPanel(panel); }
  void popPanel(const Ref<BasePopPanel>& panel);  // throws if it is already on the stack
  void closeAll(bool immediately = false);
  Ref<BasePopPanel> topPanel() const;  // null if nothing is open
  // The open panels above this one, the lowest first; null: all open panels.
  std::vector<Ref<BasePopPanel>> above(const Node* panel = nullptr) const;
  void raise(const Ref<BasePopPanel>& panel);  // moves the panel to the top, if it is open

  const Ref<Container>& mask() const { return mask_; }  // takes taps, even at alpha 0
  double _maskbmAlpha() const;
  void setMaskAlpha(double level = -1);  // if `level` is negative, setMaskAlphaNormal is used
  void resetMaskAlpha();                 // sets the mask's alpha to SysSetting::popMaskAlpha
  double setMaskAlphaNormal = 0.6;
  bool resizeMode = true;  // true: the mask is resized with the stage
  void resetMask();
  // Sets how dark the mask is while this panel is on top. A negative level means the normal one.
  void dim(const Ref<BasePopPanel>& panel, double level = -1);

  // Creates a black layer of the stage's size that takes all taps. The caller adds it.
  Ref<Container> createMask(bool setAsPanelMask = false, double alpha = -1);
  // Creates a mask with the position and size of the popups' mask.
  Ref<Container> createMaskWithNormalSet(double alpha = -1);

  void traceInfo(double delay = 1000);  // logs the open popups after `delay` ms

 private:
  struct Open {
    Ref<BasePopPanel> panel;
    std::optional<double> dim;
  };
  std::vector<Open>::iterator find(const Node* panel);
  void drop(Node& panel);
  void panelCloses(Event& event);
  void closeLeft();
  void resizeMask();
  void writeInfo();
  Ref<Container> container_, mask_;
  Ref<BitmapView> dim_;
  // True if a panel has changed the mask's alpha. The alpha is reset when that panel closes.
  bool dimmed_ = false;
  std::vector<Open> stack_;                 // the open popups; the top one is last
  std::vector<Ref<BasePopPanel>> closing_;  // panels that closeAll() will close in the next frame
};
