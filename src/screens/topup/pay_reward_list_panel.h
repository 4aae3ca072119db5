#pragma once
// Orders that were paid but never delivered. The way out shows when all are taken, or when one can't be.
#include "ui/popups/trel_pop_panel.h"

struct PayRewardListPanelUI;

class PayRewardListPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<PayRewardListPanel>(); }
  static constexpr int CHECK_DELAY = 100;  // ms after a top-up screen opens
  static void checkPayReward();            // opens this if orders wait; asks once a login, or after some were left
  static void checkPayRewardHandler(const Value& orders);
  void init() override;

 private:
  void created() override;
  void closeHandler() override;
  void update();
  void updateHandler(const Value& orders);
  void selectHandler();
  void delivered(const std::string& tradeNo);
  void failed(const std::string& why);
  void unlock();
  Ref<PayRewardListPanelUI> ui_;
};
