#pragma once
// Orders that were paid but not delivered. The close button appears when all have been claimed, or when a claim failed.
#include "ui/popups/trel_pop_panel.h"

struct PayRewardListPanelUI;

class PayRewardListPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<PayRewardListPanel>(); }
  static constexpr int CHECK_DELAY = 100;  // ms between the opening of a top-up screen and checkPayReward()
  // Opens the panel if there are undelivered orders. The request is sent once per login, and again if the player has
  // closed the panel without claiming all orders.
  static void checkPayReward();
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
