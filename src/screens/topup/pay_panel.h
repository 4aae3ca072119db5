#pragma once
// The top-up shop: gems, packs and costumes for real money. A tap on gems buys them; a tap on a pack shows its details.
#include "ui/popups/trel_pop_panel.h"

struct PayPanelUI;

class PayPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<PayPanel>(); }
  // Opens this panel or, in the edition in which players pay by card, the card payment. Does nothing while payments are
  // closed.
  static void open();

  enum Mode { GEMS = 1, PACKS, SKINS };
  static Value::List goodsOf(Mode mode);  // ids of the goods that are on sale here and now, sorted
  void setMode(Mode mode);                // changes the list, but not the selected tab
  void init() override;

 private:
  void created() override;
  void buySuccessHandler();
  void dayChanged();
  void switchHandler();
  void selectHandler();
  Mode curMode_ = GEMS;
  Ref<PayPanelUI> ui_;
};
