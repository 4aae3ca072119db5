#pragma once
// A grown monster's potential in four attributes. Stones of the monster's element raise it. When all four have reached
// their caps, a breakthrough raises the caps and the highest level.
#include "ui/popups/trel_pop_panel.h"

class MonsterVo;
struct PotentialPanelUI;

class PotentialPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<PotentialPanel>(); }
  Ref<MonsterVo> mon;              // set by the opener before popIn()
  void update(bool show = false);  // show: the bars glide, and the button flashes if a breakthrough is possible

 private:
  void created() override;
  void init() override;
  void closeHandler() override;
  void showMaterials();
  void showCosts();
  void raise(size_t gift);
  void raised(size_t gift);
  void notBusy() { busy_ = false; }
  void breakThrough();
  void brokeThrough();

  Ref<PotentialPanelUI> ui_;
  bool hasChange_ = false, busy_ = false;
};
