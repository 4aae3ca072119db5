#pragma once
// The daily gift, a chest that grows with every day in a row, and below it the special keeper's gift.
#include "ui/popups/trel_pop_panel.h"

class ActiDailyGiftUI;

class ActiDailyGiftPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<ActiDailyGiftPanel>(); }
  void init() override;

 private:
  void created() override;
  void showInEnd() override;
  void update();
  void updateVip();
  void takeVipGift();
  Ref<ActiDailyGiftUI> ui_;
};
