#pragma once
// The top-up shop: gems, packs and costumes for real money. Gems are bought with one tap, packs are opened first.
#include "ui/popups/trel_pop_panel.h"

struct PayPanelUI;

class PayPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<PayPanel>(); }
  static void open();  // this, or the card payment in its edition; nothing while paying is closed

  enum Mode { GEMS = 1, PACKS, SKINS };
  static Value::List goodsOf(Mode mode);  // ids of those on offer here and now, in their order
  void setMode(Mode mode);                // what is listed; the tabs stay
  void init() override;

 private:
  void created() override;
  void buySuccessHandler();
  void switchHandler();
  void selectHandler();
  Mode curMode_ = GEMS;
  Ref<PayPanelUI> ui_;
};
