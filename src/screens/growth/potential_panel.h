#pragma once
// A grown monster's four potentials: stones of its element raise them, and when all stand at their caps, a
// breakthrough lifts the caps and the highest level.
#include "ui/popups/trel_pop_panel.h"

class MonsterVo;
struct PotentialPanelUI;

class PotentialPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<PotentialPanel>(); }
  Ref<MonsterVo> mon;              // the opener sets it before popIn()
  void update(bool show = false);  // show: bars glide, and a breakthrough that is allowed flashes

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
