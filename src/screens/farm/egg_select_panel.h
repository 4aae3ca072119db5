#pragma once
// The keeper chooses one of the bag's eggs. It remembers how they were sorted for as long as it lives.
#include "ui/popups/trel_pop_panel.h"

class EggVo;
struct EggSelectPanelUI;

class EggSelectPanel : public TRELPopPanel {
 public:
  static Ref<EggSelectPanel> getIns() { return Singleton::getInstanceOrCreate<EggSelectPanel>(); }
  // Before popIn(). `closed` comes in any case, after `picked`.
  void modeSingle(const Callback<const Ref<EggVo>&>& picked, const Callback<>& closed = {});

 private:
  void created() override;
  void init() override;
  void closeHandler() override;
  void fill();
  void turnOrder();
  void choose();
  Ref<EggSelectPanelUI> ui_;
  Callback<const Ref<EggVo>&> picked_;
  Callback<> onClosed_;
};
