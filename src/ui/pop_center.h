#pragma once
// The stack of open popups. They lie in one container in the order in which they were shown, with one dim mask right
// below the top one: what lies under it is dark and takes no taps.
#include <vector>

#include "ui/base_pop_panel.h"

class BitmapView;

class PopCenter : public Singleton {
 public:
  static Ref<PopCenter> getIns() { return getInstanceOrCreate<PopCenter>(); }
  static Ref<PopCenter> getInstance() { return getIns(); }
  void startup(const Ref<Container>& container);  // after StageDriver's

  static void POP(const Ref<BasePopPanel>& panel) { getIns()->popPanel(panel); }
  void popPanel(const Ref<BasePopPanel>& panel);  // throws when it is on the stack already
  void closeAll(bool immediately = false);
  Ref<BasePopPanel> topPanel() const;  // none when nothing is open

  const Ref<Container>& mask() const { return mask_; }  // takes taps, also at alpha 0
  double _maskbmAlpha() const;
  void setMaskAlpha(double level = -1);  // negative: setMaskAlphaNormal
  void resetMaskAlpha();                 // as SysSetting has it
  double setMaskAlphaNormal = 0.6;
  bool resizeMode = true;  // the mask follows the stage's size
  void resetMask();

  // A black layer over the stage that takes all taps, not shown yet.
  Ref<Container> createMask(bool setAsPanelMask = false, double alpha = -1);
  Ref<Container> createMaskWithNormalSet(double alpha = -1);  // placed like the popups' mask

  void traceInfo(double delay = 1000);  // logs what is open

 private:
  friend class TRELPopPanel;
  void panelCloses(Event& event);
  void resizeMask();
  void writeInfo();
  Ref<Container> container_, mask_;
  Ref<BitmapView> dim_;
  std::vector<Ref<BasePopPanel>> stack_;
};
