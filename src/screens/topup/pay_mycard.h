#pragma once
// The top-up screen of the edition in which players pay by card. It opens the card service, which doesn't report the
// result. Goods that were paid there are fetched as undelivered orders.
#include "ui/popups/trel_pop_panel.h"

class PayMycard : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<PayMycard>(); }
  void init() override;

 private:
  void created() override;
  void getRewardHandler();
  void mycardHandler();
  void payPointHandler();
};
