/*
 * Works out whether a mail carries a reward and how long it is kept, and finds mails by id.
 */
#include "game/model/mail_vo.h"

#include "game/model/qel_calendar.h"
#include "game/model/reward_vo.h"
#include "runtime/core/lists.h"

Ref<RewardVo> MailVo::rewardVo() const { return make<RewardVo>(reward); }

bool MailVo::hasReward() const {
  // A key counts if it holds a number other than 0 or a list that isn't empty.
  auto any = [&](auto... keys) { return (... || (reward[keys].num() != 0 || !reward[keys].list().empty())); };
  return any("money", "ke", "ti", "exp", "rewards", "mons", "items");
}

int MailVo::overday() const {
  // Sent on day 100 and read on day 103: 4 days left. `date` is in seconds, the calendar takes
  // milliseconds.
  return 7 - (QelCalendar::getDayNumber() - QelCalendar::getDayNumber(int64_t(date * 1000)));
}

Ref<MailVo> MailBoxVo::getMailById(int id) const { return firstWith(mails, id, &MailVo::id); }
