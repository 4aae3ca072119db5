#pragma once
// Repeated activities: the daily gift, the gift for special keepers, the seven-day check-in and the weekly activities.
// Also opens the screens that belong to the entries of the activity table.
#include "framework/hook.h"
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class RewardResultVo;

inline Hook<> showDailyGift{"daily gift"}, showDailyCheck{"check-in"}, showPayPoint{"gifts for paying"},
    showMonCol{"collection rewards"};
inline Hook<> showTopUp{"top-up"};                        // the shop, or the card payment in editions that have one
inline Hook<const Value&> showEventImg{"event picture"};  // argument: the event's row
inline Hook<const std::string&> showEventClickImg{"large picture"};  // argument: name of the picture
inline Hook<> updateDailyGiftButton{"top bar"};                      // called when a gift was taken

class ActiCenter : public KeeperCenter {
 public:
  static Ref<ActiCenter> getIns();

  void startEvent(const Value& entry);
  void autoPopActivity();                                   // opens the entries that the table marks with autoPop
  bool checkFinish(const std::string& activityType) const;  // true if there is nothing left to take for now

  bool dailyGiftChecked() const;  // true if today's gift was taken
  bool dailyVipGiftChecked() const;
  bool dailyGiftWaits() const;  // true if the daily gift or the gift for special keepers can be taken
  bool dailyCheckChecked() const;
  // Lowers the level of the daily gift for missed days, as the server does at the next claim.
  void checkMissedDays();
  int dailyGiftShowLevel() const;  // level of today's gift, whether it was taken or not

  void dailyGiftCheck(const Callback<>& done = {}, const Refused& refused = {});
  using Gifted = Callback<const Ref<RewardResultVo>&>;
  void vipDailyGiftCheck(const Gifted& done = {}, const Refused& refused = {});
  void dailyCheckCheck(const Callback<>& done = {}, const Refused& refused = {});
  // The next two functions call `done` with the reply.
  void weekTaskInfo(const Callback<const Value&>& done, const Refused& refused = {});
  void weekTaskFinish(const Callback<const Value&>& done, const Refused& refused = {});

  static constexpr int GIFT_LEVELS = 5, CHECK_DAYS = 7;

 private:
  void giftSigned(const Callback<>& done, const Value& reward, const Value& count, const Value& level);
  void vipGiftTaken(const Gifted& done, const Value& reward);
  void checkedIn(const Callback<>& done, const Value& reward);
  void weekCame(const Callback<const Value&>& done, const Value& reply);
  void weekRewarded(const Callback<const Value&>& done, const Value& reply);

  int signedLevel_ = 0;  // level of the gift that was taken since the login; 0: none
};
