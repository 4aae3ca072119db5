/*
 * Offers three ways on from the card top-up screen: the card service, a check for rewards of
 * earlier payments, and the point rewards. Since the card service returns no result here, the
 * reward check runs after opening and again on request.
 */
#include "screens/topup/pay_mycard.h"

#include "framework/drivers/scope.h"
#include "game/bridge/qel_bridge.h"
#include "game/centers/goods/pay_center.h"
#include "game/centers/session/account_center.h"
#include "game/centers/session/game.h"
#include "game/tables/table.h"
#include "screens/topup/pay_point_panel.h"
#include "screens/topup/pay_reward_list_panel.h"
#include "ui/controls/vu_light_button.h"

namespace {
struct PayMycardUI : UIComponent {
  PayMycardUI() : UIComponent("ui.PayMycardPanelUI") {}
  Ref<VuLightButton> btn_close, btn_mycard, btn_getreward, btn_paypoint;
  FIELDS(UIComponent, btn_close, btn_mycard, btn_getreward, btn_paypoint)
};
}  // namespace

void PayMycard::created() {
  TRELPopPanel::created();
  auto ui = make<PayMycardUI>();
  addSkin(ui);
  ui->btn_mycard->onClick(on<&PayMycard::mycardHandler>(this));
  ui->btn_getreward->onClick(on<&PayMycard::getRewardHandler>(this));
  ui->btn_paypoint->onClick(on<&PayMycard::payPointHandler>(this));
  ui->btn_paypoint->visible = Table::setting.isOpen418;
}

void PayMycard::init() {
  dim();
  // Payments made before the screen was opened are picked up without a tap on the button.
  scope().after(PayRewardListPanel::CHECK_DELAY, on<&PayRewardListPanel::checkPayReward>());
}

void PayMycard::getRewardHandler() {
  // The flag is cleared before the check is scheduled, not after it, so that the check runs with
  // it already cleared.
  PayCenter::getIns()->firstPayRewardCheck = false;
  scope().after(PayRewardListPanel::CHECK_DELAY, on<&PayRewardListPanel::checkPayReward>());
}

void PayMycard::mycardHandler() {
  if (!PayCenter::byCard()) return;
  // The order names the player and the server, because the payment is completed outside the game.
  // Player 1234 on server 5 gives "1234@5@HALVERN".
  auto order =
      std::to_string(Master->id) + "@" + std::to_string(AccountCenter::getIns()->curServer->serverId) + "@HALVERN";
  QelBridge->payHalvernAndroid("MYCARD", order, "", 1, 1, {}, {});
}

void PayMycard::payPointHandler() { make<PayPointPanel>()->popIn(); }
