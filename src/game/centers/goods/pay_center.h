#pragma once
// Purchases for real money, in three steps: the pay server creates an order, the publisher's shop takes the payment,
// and the game claims the order's reward. The server delivers an order only once. If the claim fails, the order stays
// on the server until claimOrder() is called.
#include "framework/drivers/scope.h"
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class RewardResultVo;

class PayCenter : public KeeperCenter {
 public:
  static Ref<PayCenter> getIns();
  static bool byCard();  // true in editions whose players pay with cards instead of buying goods

  using Failed = Callback<const std::string&>;  // the argument is a message for the player
  // Calls onSuccess after the reward has been shown, or onFail. The game may stop waiting before the shop has replied.
  // If the shop then reports a payment, the purchase still succeeds.
  void buyGood(int id, const Callback<>& onSuccess, const Failed& onFail);
  void claimOrder(int goodId, const std::string& tradeId, const Callback<>& done, const Failed& onFail);
  bool firstPayRewardCheck = false;  // false: unclaimed orders must be loaded, because there may be some

  bool checkBuyAble(const std::string& id) const;
  int getGoodBuyNum(const std::string& id) const;
  int getGoodDayBuyNum(const std::string& id) const;
  bool checkItemTime(const std::string& id) const;  // true if the good is sold today

  using Gifted = Callback<const Ref<RewardResultVo>&>;  // the reward is already applied; the caller shows it
  void payPointReward(const std::string& giftTypeId, const Gifted& done, const Refused& refused = {});
  bool checkPayGiftCanGet(const std::string& giftTypeId) const;

 private:
  struct Purchase {
    int id;
    Callback<> onSuccess;
    Failed onFail;
    std::string tradeId = {};
    bool waiting = true;  // the waiting popup is open
    bool paid = false;
  };
  void ordered(const Ref<Purchase>& purchase, int code, const std::string& message, const std::string& tradeId,
               const std::string& signature);
  void paid(const Ref<Purchase>& purchase, const std::string& outOrderNo);
  void notPaid(const Ref<Purchase>& purchase);
  void wait(const Ref<Purchase>& purchase);
  void shopTimedOut(const Ref<Purchase>& purchase);
  void claim(const Ref<Purchase>& purchase, const std::string& outOrderNo);
  void claimed(const Ref<Purchase>& purchase, const Value& reward, const std::string& message, int code);
  void cardShown(const Ref<Purchase>& purchase, int64_t itemId);
  void stopWaiting(Purchase& purchase);
  void fail(Purchase& purchase, const std::string& message);
  void getTradeRewardHandler(int goodId, const Callback<>& done, const Failed& onFail, const Value& reward,
                             const std::string& message);
  // Limits how long to wait for the shop. The time doesn't run while the player is in the shop's app.
  const Ref<Scope> shopTimeout_ = make<Scope>();
  void gifted(const std::string& giftTypeId, const Gifted& done, const Value& reward);
};
