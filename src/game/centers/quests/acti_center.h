#pragma once
// What comes round: the daily gift, the special keeper's gift, the seven-day check-in, the weekly activity; and the
// entries of the activity table, each of which opens a screen.
#include "framework/hook.h"
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class RewardResultVo;

inline Hook<> showDailyGift{"daily gift"}, showDailyCheck{"check-in"}, showPayPoint{"gifts for paying"},
    showMonCol{"collection rewards"};
inline Hook<> showTopUp{"top-up"};                                   // the shop, or the card payment of its edition
inline Hook<const Value&> showEventImg{"event picture"};             // of an entry
inline Hook<const std::string&> showEventClickImg{"large picture"};  // by its name
inline Hook<> updateDailyGiftButton{"top bar"};                      // a gift was taken

class ActiCenter : public KeeperCenter {
 public:
  static Ref<ActiCenter> getIns();

  void startEvent(const Value& entry);
  void autoPopActivity();                                   // what the table lets open by itself
  bool checkFinish(const std::string& activityType) const;  // nothing to take there for now

  bool dailyGiftChecked() const;  // today
  bool dailyVipGiftChecked() const;
  bool dailyGiftWaits() const;  // either of them
  bool dailyCheckChecked() const;
  // Each missed day costs a level of the daily gift, as the server will find at the next sign.
  void checkMissedDays();
  int dailyGiftShowLevel() const;  // of today's gift, taken or not

  void dailyGiftCheck(const Callback<>& done = {}, const Refused& refused = {});
  using Gifted = Callback<const Ref<RewardResultVo>&>;
  void vipDailyGiftCheck(const Gifted& done = {}, const Refused& refused = {});
  void dailyCheckCheck(const Callback<>& done = {}, const Refused& refused = {});
  // Both hand on the reply.
  void weekTaskInfo(const Callback<const Value&>& done, const Refused& refused = {});
  void weekTaskFinish(const Callback<const Value&>& done, const Refused& refused = {});

  static constexpr int GIFT_LEVELS = 5, CHECK_DAYS = 7;

 private:
  void giftSigned(const Callback<>& done, const Value& reward, const Value& count, const Value& level);
  void vipGiftTaken(const Gifted& done, const Value& reward);
  void checkedIn(const Callback<>& done, const Value& reward);
  void weekCame(const Callback<const Value&>& done, const Value& reply);
  void weekRewarded(const Callback<const Value&>& done, const Value& reply);

  int signedLevel_ = 0;  // of the gift taken in this login
};
