/*
 * Opens the screens of events and handles the daily gift, the VIP gift, the check-in and the
 * weekly task. Each claim sends a request, and its reply handler updates the keeper's activity
 * record, applies the reward and then calls `done`. The checks for what is still available read
 * the same record, so they need no request of their own.
 */
#include "game/centers/quests/acti_center.h"

#include <algorithm>

#include "game/bridge/analytics.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/goods/gacha_center.h"
#include "game/centers/goods/reward_center.h"
#include "game/centers/session/guide_center.h"
#include "game/centers/session/master_center.h"
#include "game/centers/session/time_center.h"
#include "game/model/history_vo.h"
#include "game/model/qel_center.h"
#include "game/net/net_acti.h"
#include "game/rules/daily.h"
#include "game/tables/table.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
ActivityHistoryVo& activity() { return *Master->activityHistory; }

// Calls getReward() itself because getRewardByData() can't switch off the level update. Experience
// in the reward is still added.
Ref<RewardResultVo> revealWithoutLevelUp(const Value& reward) {
  auto result = RewardCenter::getRewardResultVoByData(reward);
  RewardCenter::getIns()->getReward(result, RewardCenter::PANEL, {}, false);
  return result;
}
}  // namespace

Ref<ActiCenter> ActiCenter::getIns() { return getInstanceOrCreate<ActiCenter>(); }

void ActiCenter::startEvent(const Value& entry) {
  // An action that isn't listed here opens nothing.
  auto action = entry["action"].text();
  if (action == "dailyGift") showDailyGift();
  if (action == "payPoint") showPayPoint();
  if (action == "monCol") showMonCol();
  if (action == "contentImg") showEventImg(entry);
  if (action == "contentBigImg") showEventClickImg(entry["data"]["contentImg"].text());
  if (action == "dailyCheck") showDailyCheck();
  if (action == "gacha") showGacha(entry["data"]["gachaId"].text());
  if (action == "Paypanel" && QelCenter::payOpen) showTopUp();
}

void ActiCenter::autoPopActivity() {
  // No event pops up before the beginner's guide is finished.
  if (!GuideCenter::getIns()->checkFreshGuideFinish()) return;
  for (auto& entry : Table::activity_info.events.list()) {
    auto& until = entry["autoPopTimestamp"];
    // An entry without autoPopTimestamp doesn't expire. One call can open several events, since
    // the loop goes on after a match.
    if (entry["autoPop"].flag() && (until.none() || until.big() > TimeCenter::timestamp()) &&
        !checkFinish(entry["type"].text()))
      startEvent(entry);
  }
}

bool ActiCenter::checkFinish(const std::string& activityType) const {
  // Only the check-in can be finished: for good after CHECK_DAYS check-ins, or for today once it
  // is done. Other types always return false.
  return activityType == "dailyCheck" && (activity().dailyCheckCount >= CHECK_DAYS || dailyCheckChecked());
}

bool ActiCenter::dailyGiftChecked() const { return dailyGift().taken(); }
bool ActiCenter::dailyVipGiftChecked() const { return MasterCenter::getIns()->getVipChecked(); }
bool ActiCenter::dailyGiftWaits() const {
  // The VIP gift counts only while the keeper has VIP days left.
  return !dailyGiftChecked() || (MasterCenter::getIns()->getVipDay() > 0 && !dailyVipGiftChecked());
}
bool ActiCenter::dailyCheckChecked() const { return DailyClaim{activity().dailyCheckTime}.taken(); }

void ActiCenter::checkMissedDays() {
  // The order matters: countMissedDays() can lower the stored level, so the level is read before
  // and after it. The player is told only if it changed, not for each missed day.
  int before = activity().dailyGiftLevel, missed = countMissedDays(), level = activity().dailyGiftLevel;
  if (level != before) Alert::yes(lang("哎呀！"), lang("由于漏签 {0} 天，签到奖励等级降为：{1}", missed, level));
}

int ActiCenter::dailyGiftShowLevel() const {
  int level = activity().dailyGiftLevel;
  // Once today's gift is taken, the record contains the level of the next gift. Today's level is usually one lower.
  // After more than GIFT_LEVELS days in a row, both are the highest level.
  if (dailyGiftChecked())
    level = signedLevel_ ? signedLevel_ : activity().dailyGiftCount > GIFT_LEVELS ? GIFT_LEVELS : level - 1;
  return std::clamp(level, 1, GIFT_LEVELS);
}

void ActiCenter::dailyGiftCheck(const Callback<>& done, const Refused& refused) {
  NetActi::getIns()->dailyGiftCheck(on<&ActiCenter::giftSigned>(this, done), refused);
  Analytics::activity("sign");
}

void ActiCenter::giftSigned(const Callback<>& done, const Value& reward, const Value& count, const Value& level) {
  auto& gift = activity();
  // The level just claimed is saved before the reply overwrites it with the next one.
  // dailyGiftShowLevel() then needn't derive it.
  signedLevel_ = gift.dailyGiftLevel;
  // The current values are passed as defaults for a reply that lacks the level or the count.
  gift.dailyGiftLevel = level.whole(gift.dailyGiftLevel);
  gift.dailyGiftCount = count.whole(gift.dailyGiftCount);
  BagCenter::getIns()->book(dailyGift());
  ++gift.dailyGiftSignCount;
  updateDailyGiftButton();
  RewardCenter::getIns()->getRewardByData(reward, RewardCenter::PANEL);
  done();
}

void ActiCenter::vipDailyGiftCheck(const Gifted& done, const Refused& refused) {
  NetActi::getIns()->vipDailyGiftCheck(on<&ActiCenter::vipGiftTaken>(this, done), refused);
}

void ActiCenter::vipGiftTaken(const Gifted& done, const Value& reward) {
  BagCenter::getIns()->book(DailyClaim{activity().vipCheckTime});
  updateDailyGiftButton();
  // The caller gets a reward that is already applied and shown, so it mustn't apply it again.
  done(revealWithoutLevelUp(reward));
}

void ActiCenter::dailyCheckCheck(const Callback<>& done, const Refused& refused) {
  NetActi::getIns()->dailyCheckCheck(on<&ActiCenter::checkedIn>(this, done), refused);
}

void ActiCenter::checkedIn(const Callback<>& done, const Value& reward) {
  // The name uses the count before the increment: the first check-in is reported as "D0_signup"
  // and leaves a count of 1.
  Analytics::telmark("D" + std::to_string(activity().dailyCheckCount++) + "_signup");
  BagCenter::getIns()->book(DailyClaim{activity().dailyCheckTime});
  revealWithoutLevelUp(reward);
  done();
}

void ActiCenter::weekTaskInfo(const Callback<const Value&>& done, const Refused& refused) {
  NetActi::getIns()->weekTaskInfo(on<&ActiCenter::weekCame>(this, done), refused);
}

void ActiCenter::weekCame(const Callback<const Value&>& done, const Value& reply) {
  // Updates the goals in the configuration. It is only loaded at login, and a new week may have begun since then.
  if (auto& goals = reply["weekActivityTask"]; !goals.none()) Table::game_config.set("weekActivityTask", goals);
  // Cleared even if the reply has no status, so that nothing from an earlier week remains.
  activity().weekTaskStatus.clear();
  if (auto status = reply["data"].map()) activity().weekTaskStatus.insert(status->rows().begin(), status->rows().end());
  done(reply);
}

void ActiCenter::weekTaskFinish(const Callback<const Value&>& done, const Refused& refused) {
  NetActi::getIns()->weekTaskFinish(on<&ActiCenter::weekRewarded>(this, done), refused);
}

void ActiCenter::weekRewarded(const Callback<const Value&>& done, const Value& reply) {
  RewardCenter::getIns()->getRewardByData(reply["reward"], RewardCenter::PANEL);
  // Marks the reward as taken without another weekTaskInfo(). The next weekCame() replaces this
  // mark with the server's status.
  activity().weekTaskStatus["getReward"] = true;
  done(reply);
}
