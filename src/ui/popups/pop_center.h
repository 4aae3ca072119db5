#pragma once
// The stack of open popups. They lie in one container in the order in which they were shown, with one dim mask right
// below the top one: what lies under it is dark and takes no taps.
#include <optional>
#include <vector>

#include "ui/popups/base_pop_panel.h"

class BitmapView;

class PopCenter : public Singleton {
 public:
  static Ref<PopCenter> getIns() { return getInstanceOrCreate<PopCenter>(); }
  static Ref<PopCenter> getInstance() { return getIns(); }
  void startup(const Ref<Container>& container);  // after StageDriver's

  static void POP(const Ref<BasePopPanel>& panel) { getIns()->popPanel(panel); }
  void popPanel(const Ref<BasePopPanel>& panel);  // throws when it is on the stack already
  void closeAll(bool immediately = false);
  Ref<BasePopPanel> topPanel() const;                                       // none when nothing is open
  std::vector<Ref<BasePopPanel>> above(const Node* panel = nullptr) const;  // none: all. The lowest first
  void raise(const Ref<BasePopPanel>& panel);                               // to the top, if it is open

  const Ref<Container>& mask() const { return mask_; }  // takes taps, also at alpha 0
  double _maskbmAlpha() const;
  void setMaskAlpha(double level = -1);  // negative: setMaskAlphaNormal
  void resetMaskAlpha();                 // as SysSetting has it
  double setMaskAlphaNormal = 0.6;
  bool resizeMode = true;  // the mask follows the stage's size
  void resetMask();
  // For one panel, as long as it is open; a negative level is the normal one. Behind others it is as they want it.
  void dim(const Ref<BasePopPanel>& panel, double level = -1);

  // A black layer over the stage that takes all taps, not shown yet.
  Ref<Container> createMask(bool setAsPanelMask = false, double alpha = -1);
  Ref<Container> createMaskWithNormalSet(double alpha = -1);  // placed like the popups' mask

  void traceInfo(double delay = 1000);  // logs what is open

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
  bool dimmed_ = false;                     // by a panel, so that it goes back when that one closes
  std::vector<Open> stack_;                 // the top one last
  std::vector<Ref<BasePopPanel>> closing_;  // by closeAll(), in the next frame
};
