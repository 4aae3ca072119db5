#pragma once
// Lets the player choose an egg from the bag. The chosen order is remembered as long as this instance exists.
#include "ui/popups/trel_pop_panel.h"

class EggVo;
struct EggSelectPanelUI;

class EggSelectPanel : public TRELPopPanel {
 public:
  static Ref<EggSelectPanel> getIns() { return Singleton::getInstanceOrCreate<EggSelectPanel>(); }
  // Call it before popIn(). `closed` is called in any case, after `picked`.
  void modeSingle(const Callback<const Ref<EggVo>&>& picked, const Callback<>& closed = {});

 private:
  void created() override;
  void init() override;
  void closeHandler() override;
  void fill();
  void switchDirection();
  void choose();
  Ref<EggSelectPanelUI> ui_;
  Callback<const Ref<EggVo>&> picked_;
  Callback<> onClosed_;
};
