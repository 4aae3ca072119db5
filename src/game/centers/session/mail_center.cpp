/*
 * Fetches, filters and changes the mails in Master->mailBox. Each request binds a second method
 * that applies the reply: autoGetMailList() leads to listed(), getMailReward() to rewarded() and
 * removeMails() to removed(), and `done` runs after the mailbox is up to date. Because listed()
 * can replace all records while another request is in transit, the other replies find their mails
 * by id.
 */
#include "game/centers/session/mail_center.h"

#include <algorithm>

#include "game/centers/goods/reward_center.h"
#include "game/centers/session/time_center.h"
#include "game/model/game_sound.h"
#include "game/model/mail_vo.h"
#include "game/model/master.h"
#include "game/model/qel_event.h"
#include "game/net/net_mail.h"
#include "runtime/core/lists.h"
#include "ui/io/saver.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
// Contains the keeper's id, so that several keepers on one device are each notified of their own
// mails.
std::string lastCheckKey() { return std::to_string(Master->id) + "lastMailCheckTime"; }
}  // namespace

Ref<MailCenter> MailCenter::getIns() { return getInstanceOrCreate<MailCenter>(); }

Ref<MailVo> MailCenter::getMailByMailData(const Value& row) { return ofRow<MailVo>(row); }
void MailCenter::pushMail(const Ref<MailVo>& mail) { Master->mailBox->mails.push_back(mail); }
void MailCenter::autoCheckMailDay() {
  std::erase_if(Master->mailBox->mails, [](auto& mail) { return mail->overday() <= 0; });
}
// An empty mailbox has no new mail, because all_of() is true for an empty list.
bool MailCenter::hasNewMail() const { return !std::ranges::all_of(Master->mailBox->mails, &MailVo::read); }
void MailCenter::forgetLastCheck() { Saver::removeAuto(lastCheckKey()); }
void MailCenter::readMail(int mailId) { NetMail::getIns()->readMail({mailId}); }

void MailCenter::autoGetMailList(const Callback<>& done, const Refused& refused) {
  NetMail::getIns()->checkNew(on<&MailCenter::listed>(this, done), refused);
}

void MailCenter::listed(const Callback<>& done, const Value& rows) {
  double lastCheck = Saver::getAuto(lastCheckKey()).num();
  // Stored only after the old time has been read, and even if the reply brings nothing new. The
  // comparison below needs the time of the previous check.
  Saver::saveAuto(lastCheckKey(), TimeCenter::timestamp());
  auto mails = each(rows.list(), getMailByMailData);
  auto& box = *Master->mailBox;
  // The mailbox is replaced as a whole, but only if the reply has an id that it lacks. With mails
  // 1 and 2 in the box, a reply of 2 and 3 replaces them, whereas a reply of just 2, or an empty
  // one, changes nothing.
  if (std::ranges::any_of(mails, [&](auto& mail) { return !box.getMailById(mail->id); })) {
    box.mails = mails;
    announce(QELEvent::MAIL_UPDATE);
    // A new id alone doesn't notify the player: the mail must also be unread and later than the
    // previous check. The first list after a login thus stays quiet about mails from before that
    // check.
    if (std::ranges::any_of(mails, [&](auto& mail) { return mail->date > lastCheck && !mail->read; })) {
      Alert::showMsg(lang("收到了新的邮件！"));
      GameSound::playSysVoice("mail", true, true);
    }
  }
  done();
}

void MailCenter::getMailReward(const Ref<MailVo>& mail, const Callback<>& done, const Refused& refused) {
  NetMail::getIns()->getReward(mail->id, on<&MailCenter::rewarded>(this, mail, done), refused);
}

void MailCenter::rewarded(const Ref<MailVo>& mail, const Callback<>& done, const Value& reply) {
  mail->getReward = true;
  // A newer list may have replaced `mail` by another record, which must be marked, too.
  if (auto held = Master->mailBox->getMailById(mail->id)) held->getReward = true;
  RewardCenter::getIns()->getRewardByData(reply["reward"], RewardCenter::PANEL);
  done();
}

void MailCenter::removeMails(const std::vector<int>& mailIds, const Callback<>& done, const Refused& refused) {
  // Collected from the mailbox rather than taken from `mailIds`, so ids that it doesn't hold are
  // dropped. The same list is bound to removed(), so that exactly the requested mails disappear,
  // even if one has changed in the meantime.
  std::vector<int> ids;
  for (auto& mail : Master->mailBox->mails)
    if (holds(mailIds, mail->id) && !mail->holdsGift()) ids.push_back(mail->id);
  NetMail::getIns()->deleteMail(ids, on<&MailCenter::removed>(this, ids, done), refused);
}

void MailCenter::removed(const std::vector<int>& ids, const Callback<>& done) {
  std::erase_if(Master->mailBox->mails, [&](auto& mail) { return holds(ids, mail->id); });
  done();
}
