#pragma once
// Keeps the mailbox up to date. After a login it is empty until the first reply.
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class MailVo;

class MailCenter : public KeeperCenter {
 public:
  static Ref<MailCenter> getIns();
  static Ref<MailVo> getMailByMailData(const Value& row);

  void pushMail(const Ref<MailVo>& mail);
  void autoCheckMailDay();  // removes expired mails
  bool hasNewMail() const;
  void forgetLastCheck();  // the player is then notified of all unread mails again

  void readMail(int mailId);  // only sends the request; the caller marks the mail as read
  // None of these requests blocks touches.
  void autoGetMailList(const Callback<>& done = {}, const Refused& refused = {});
  void getMailReward(const Ref<MailVo>& mail, const Callback<>& done = {}, const Refused& refused = {});
  // Skips mails whose attachment hasn't been taken.
  void removeMails(const std::vector<int>& mailIds, const Callback<>& done = {}, const Refused& refused = {});

 private:
  void listed(const Callback<>& done, const Value& rows);
  void rewarded(const Ref<MailVo>& mail, const Callback<>& done, const Value& reply);
  void removed(const std::vector<int>& ids, const Callback<>& done);
};
