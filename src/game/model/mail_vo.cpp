#include "game/model/mail_vo.h"

#include <algorithm>

#include "game/model/qel_calendar.h"
#include "game/model/reward_vo.h"

Ref<RewardVo> MailVo::rewardVo() const {
  auto definition = make<RewardVo>();
  definition->setByObjectAuto(reward);
  return definition;
}

bool MailVo::hasReward() const {
  auto any = [&](auto... keys) { return (... || (reward[keys].num() != 0 || !reward[keys].list().empty())); };
  return any("money", "ke", "ti", "exp", "rewards", "mons", "items");
}

int MailVo::overday() const {
  return 7 - (QelCalendar::getDayNumber() - QelCalendar::getDayNumber(int64_t(date * 1000)));
}

Ref<MailVo> MailBoxVo::getMailById(int id) const {
  auto at = std::find_if(mails.begin(), mails.end(), [&](const Ref<MailVo>& mail) { return mail->id == id; });
  return at == mails.end() ? nullptr : *at;
}
