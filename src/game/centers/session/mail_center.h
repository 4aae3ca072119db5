#pragma once
// Keeps the mailbox in step with the server. It is empty after a login until the first poll.
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class MailVo;

class MailCenter : public KeeperCenter {
 public:
  static Ref<MailCenter> getIns();
  static Ref<MailVo> getMailByMailData(const Value& row);

  void pushMail(const Ref<MailVo>& mail);
  void autoCheckMailDay();  // drops what has expired
  bool hasNewMail() const;
  void forgetLastCheck();  // the next poll tells of every unread mail

  void readMail(int mailId);  // the caller marks the mail itself
  // None of these holds the player's taps.
  void autoGetMailList(const Callback<>& done = {}, const Refused& refused = {});
  void getMailReward(const Ref<MailVo>& mail, const Callback<>& done = {}, const Refused& refused = {});
  // Never one whose attachment hasn't been taken.
  void removeMails(const std::vector<int>& mailIds, const Callback<>& done = {}, const Refused& refused = {});

 private:
  void listed(const Callback<>& done, const Value& rows);
  void rewarded(const Ref<MailVo>& mail, const Callback<>& done, const Value& reply);
  void removed(const std::vector<int>& ids, const Callback<>& done);
};
