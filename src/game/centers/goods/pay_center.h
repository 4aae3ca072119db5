#pragma once
// Purchases for real money, in three legs: the pay server opens an order, the publisher's shop takes the payment, and
// the order's reward is claimed. The server delivers an order once; one whose claim never came through stays there
// until claimOrder() fetches it.
#include "framework/drivers/scope.h"
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class RewardResultVo;

class PayCenter : public KeeperCenter {
 public:
  static Ref<PayCenter> getIns();
  static bool byCard();  // this edition sells no goods: its players top up with cards

  using Failed = Callback<const std::string&>;  // with what to tell the player
  // One of the two is called, success after the reveal. The wait for a shop that keeps silent may end before; should
  // its word of a payment still come, the purchase goes on to its success.
  void buyGood(int id, const Callback<>& onSuccess, const Failed& onFail);
  void claimOrder(int goodId, const std::string& tradeId, const Callback<>& done, const Failed& onFail);
  bool firstPayRewardCheck = false;  // unclaimed orders were looked for, and none can have been added since

  bool checkBuyAble(const std::string& id) const;
  int getGoodBuyNum(const std::string& id) const;
  int getGoodDayBuyNum(const std::string& id) const;
  bool checkItemTime(const std::string& id) const;  // it is on offer today

  using Gifted = Callback<const Ref<RewardResultVo>&>;  // granted; the caller shows it
  void payPointReward(const std::string& giftTypeId, const Gifted& done, const Refused& refused = {});
  bool checkPayGiftCanGet(const std::string& giftTypeId) const;

 private:
  struct Purchase {
    int id;
    Callback<> onSuccess;
    Failed onFail;
    std::string tradeId = {};
    bool waiting = true;  // its popup is up
    bool paid = false;
  };
  void ordered(const Ref<Purchase>& purchase, int code, const std::string& message, const std::string& tradeId,
               const std::string& signature);
  void paid(const Ref<Purchase>& purchase, const std::string& outOrderNo);
  void notPaid(const Ref<Purchase>& purchase);
  void wait(const Ref<Purchase>& purchase);
  void shopSilent(const Ref<Purchase>& purchase);
  void claim(const Ref<Purchase>& purchase, const std::string& outOrderNo);
  void claimed(const Ref<Purchase>& purchase, const Value& reward, const std::string& message, int code);
  void cardShown(const Ref<Purchase>& purchase, int64_t itemId);
  void stopWaiting(Purchase& purchase);
  void fail(Purchase& purchase, const std::string& message);
  void getTradeRewardHandler(int goodId, const Callback<>& done, const Failed& onFail, const Value& reward,
                             const std::string& message);
  const Ref<Scope> patience_ = make<Scope>();  // it doesn't run out while the player is in the shop's own program
  void gifted(const std::string& giftTypeId, const Gifted& done, const Value& reward);
};
