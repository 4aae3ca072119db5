#pragma once
// The top-up of the edition that is paid by card. It hands the player to the card service, which never reports back:
// what was paid there is fetched as an unclaimed order.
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
