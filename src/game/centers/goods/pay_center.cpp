/*
 * Runs a purchase from order to reward as a chain of callbacks: buyGood() asks for an order,
 * ordered() opens the shop, paid() claims the order and claimed() applies the reward. The
 * callbacks share one Purchase record, whose `waiting` and `paid` flags are independent. `waiting`
 * governs only the popup and the timeout, so a payment that is reported after the player gave up
 * is still claimed. Failures along the chain meet in fail(). claimOrder() claims an order outside
 * the chain, and payPointReward() fetches gifts without a shop.
 */
#include "game/centers/goods/pay_center.h"

#include "framework/drivers/caller.h"
#include "game/bridge/analytics.h"
#include "game/bridge/payment.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/goods/reward_center.h"
#include "game/model/game_math.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/net/net_pay.h"
#include "game/net/net_pay_point.h"
#include "game/net/reply_code.h"
#include "game/rules/trade.h"
#include "game/tables/table.h"
#include "game/tables/trade_rows.h"
#include "runtime/core/lists.h"
#include "ui/popups/alert.h"
#include "ui/popups/pop_center.h"
#include "ui/popups/trel_waiting_panel.h"
#include "ui/popups/yes_no_panel.h"
#include "ui/texts/lang.h"

namespace {
// How long to wait for a shop's reply, in ms. Dravik's shop doesn't report when the player leaves it. In the other
// shops the player may still be typing a card number.
constexpr int DRAVIK_TIMEOUT = 20000, SHOP_TIMEOUT = 120000;
}  // namespace

Ref<PayCenter> PayCenter::getIns() { return getInstanceOrCreate<PayCenter>(); }
bool PayCenter::byCard() { return QelCenter::channel == QelCenter::CHANNEL_HALVERN && QelCenter::payMode == "mycard"; }

void PayCenter::buyGood(int id, const Callback<>& onSuccess, const Failed& onFail) {
  if (auto waiting = TRELWaitingPanel::getIns()->setPanel(lang("购买中...")); !waiting->showing())
    PopCenter::POP(waiting);
  // The record is shared because the timer, the dialog and the shop's reply outlive this call and
  // must all see the same flags.
  auto purchase = std::make_shared<Purchase>(Purchase{id, onSuccess, onFail});
  // This timer starts before the order exists, so its 20 s include the order request. On the other
  // channels, the 120 s start in ordered().
  if (QelCenter::channel == QelCenter::CHANNEL_DRAVIK)
    Caller::delayCall(on<&PayCenter::shopTimedOut>(this, purchase), DRAVIK_TIMEOUT);
  NetPay::getIns()->getTradeId(id, on<&PayCenter::ordered>(this, purchase));
}

void PayCenter::ordered(const Ref<Purchase>& purchase, int code, const std::string& message, const std::string& tradeId,
                        const std::string& signature) {
  // The tradeId isn't stored yet, so fail() leaves firstPayRewardCheck alone: without an order
  // there is nothing to claim later.
  if (code != 0 || tradeId.empty()) return fail(*purchase, message);
  purchase->tradeId = tradeId;
  if (QelCenter::channel != QelCenter::CHANNEL_DRAVIK) wait(purchase);
  startPayment(Table::pay_info[purchase->id], tradeId, signature, on<&PayCenter::paid>(this, purchase),
               on<&PayCenter::notPaid>(this, purchase));
}

void PayCenter::wait(const Ref<Purchase>& purchase) {
  shopTimeout_->after(SHOP_TIMEOUT, on<&PayCenter::shopTimedOut>(this, purchase));
}

void PayCenter::shopTimedOut(const Ref<Purchase>& purchase) {
  // The 20 s timer is started outside shopTimeout_, so it can fire after the purchase has ended.
  // If the order is refused after 5 s, for example, `waiting` is already false at 20 s and nothing
  // happens.
  if (purchase->paid || !purchase->waiting) return;
  if (QelCenter::channel == QelCenter::CHANNEL_DRAVIK) {
    firstPayRewardCheck = false;  // the payment may have gone through, so unclaimed orders must be checked again
    // Neither onSuccess nor onFail is called here. The purchase stays open, and a later paid() or
    // notPaid() decides it.
    return stopWaiting(*purchase);
  }
  Alert::yesno(lang("提示"), lang("还没有收到付款的消息，要继续等吗？"), on<&PayCenter::wait>(this, purchase),
               on<&PayCenter::notPaid>(this, purchase), "继续等", "不等了");
}

void PayCenter::notPaid(const Ref<Purchase>& purchase) {
  if (purchase->paid) return;  // the payment has succeeded while the dialog was open
  fail(*purchase, lang("付款失败！若已成功扣款，请尝试重新登录游戏并返回该界面领取奖励。"));
}

void PayCenter::paid(const Ref<Purchase>& purchase, const std::string& outOrderNo) {
  // Only the first report of a payment starts a claim. Once the flag is set, notPaid() and
  // shopTimedOut() do nothing, so the claim can't be reported as an unpaid purchase while its
  // reply is pending.
  if (std::exchange(purchase->paid, true)) return;
  auto& good = Table::pay_info[purchase->id];
  Analytics::telmark("purchase");
  if (good.payType == "pack") Analytics::telmark(good.skin ? "costume" : "package");
  if (!GameMath::ModeTrace) return claim(purchase, outOrderNo);
  Alert::yes(lang("支付成功"), lang("点击确定获取奖励。"), on<&PayCenter::claim>(this, purchase, purchase->tradeId));
}

void PayCenter::claim(const Ref<Purchase>& purchase, const std::string& outOrderNo) {
  NetPay::getIns()->getTradeReward(purchase->tradeId, outOrderNo, on<&PayCenter::claimed>(this, purchase));
}

void PayCenter::claimed(const Ref<Purchase>& purchase, const Value& reward, const std::string& message, int code) {
  // The server's message is shown as it is; all others are translated.
  if (code == ReplyCode::CLAIM_REFUSED) return fail(*purchase, message);
  if (reward.none()) return fail(*purchase, lang(message));
  stopWaiting(*purchase);
  // payPoint is read before countPurchase(), so this purchase can't affect the test.
  if (Master->history->payPoint == 0) Analytics::telmark("first_purchase");
  countPurchase(std::to_string(purchase->id));
  auto shown = purchase->onSuccess;
  if (GameMath::isVipGood(std::to_string(purchase->id))) {
    Analytics::telmark("month_card");
    // cardShown() replaces onSuccess as the panel's callback and calls it itself, so the card is
    // used only after the caller has been told. The card must be the first item of the reward.
    shown = on<&PayCenter::cardShown>(this, purchase, reward["items"][0]["id"].big());
  }
  RewardCenter::getIns()->getRewardByData(reward, RewardCenter::PANEL, shown);
}

void PayCenter::cardShown(const Ref<Purchase>& purchase, int64_t itemId) {
  purchase->onSuccess();
  // getReward() added the card to the bag before the panel opened, so it can be looked up here. If
  // it has left the bag since then, nothing is used.
  if (BagCenter::getIns()->getById(itemId)) BagCenter::getIns()->useItem(itemId, 1, {});
}

void PayCenter::stopWaiting(Purchase& purchase) {
  // Runs its body once per purchase, so a late failure can't close the waiting popup of a newer
  // purchase. The "keep waiting" dialog is withdrawn too, because its buttons would act on a
  // purchase that has ended.
  if (!std::exchange(purchase.waiting, false)) return;
  shopTimeout_->stop(on<&PayCenter::shopTimedOut>(this));
  if (Singleton::hasIns<TRELYesNoPanel>()) TRELYesNoPanel::getInstance()->withdraw(on<&PayCenter::wait>(this));
  if (auto waiting = TRELWaitingPanel::getIns(); waiting->showing()) waiting->showOut();
}

void PayCenter::fail(Purchase& purchase, const std::string& message) {
  stopWaiting(purchase);
  // The payment may have gone through, or may still do so: unclaimed orders must be checked again.
  if (!purchase.tradeId.empty()) firstPayRewardCheck = false;
  // The callback is moved out before the call, so the caller hears of at most one failure. If the
  // player gives up and a late payment's claim then fails, the second message is dropped.
  std::exchange(purchase.onFail, {})(message);
}

void PayCenter::claimOrder(int goodId, const std::string& tradeId, const Callback<>& done, const Failed& onFail) {
  NetPay::getIns()->getTradeReward(tradeId, "", on<&PayCenter::getTradeRewardHandler>(this, goodId, done, onFail),
                                   false);
}

// Unlike in buyGood(), `done` is called before the reward is applied and its panel opens. An order
// without a reward isn't counted as a purchase.
void PayCenter::getTradeRewardHandler(int goodId, const Callback<>& done, const Failed& onFail, const Value& reward,
                                      const std::string& message) {
  if (reward.none()) return onFail(lang(message));
  countPurchase(std::to_string(goodId));
  done();
  RewardCenter::getIns()->getRewardByData(reward, RewardCenter::PANEL);
}

bool PayCenter::checkBuyAble(const std::string& id) const { return belowLimits(id); }
int PayCenter::getGoodBuyNum(const std::string& id) const { return under(Master->history->payTypeCount, id); }
int PayCenter::getGoodDayBuyNum(const std::string& id) const { return under(Master->history->payTypeDayCount, id); }

bool PayCenter::checkItemTime(const std::string& id) const { return onOffer(Table::pay_info[id]); }

void PayCenter::payPointReward(const std::string& giftTypeId, const Gifted& done, const Refused& refused) {
  NetPayPoint::getIns()->payPointReward(giftTypeId, on<&PayCenter::gifted>(this, giftTypeId, done), refused);
}

// The reward is applied silently and the gift is recorded before `done`, so checkPayGiftCanGet()
// already returns false for this gift when the caller shows the result.
void PayCenter::gifted(const std::string& giftTypeId, const Gifted& done, const Value& reward) {
  auto result = RewardCenter::getIns()->getRewardByData(reward);
  Master->history->payGiftTypes.insert(giftTypeId);
  Analytics::telmark(giftTypeId + "_acc");
  done(result);
}

bool PayCenter::checkPayGiftCanGet(const std::string& giftTypeId) const {
  return !Master->history->payGiftTypes.contains(giftTypeId);
}
