#pragma once
// The mailbox. All but readMail go on in the background.
#include "game/net/net_requests.h"

class NetMail : public NetService<NetMail> {
 public:
  static constexpr const char *CHECK_NEW = "mailService/mailQuery", *DELETE_MAIL = "mailService/mailBatchDel",
                              *GET_REWARD = "mailService/mailGetReward", *READ_MAIL = "mailService/mailRead";

  void checkNew(const Callback<const Value::List&>& onComplete, const OnFail& onFail = {}) {  // all mails
    post(CHECK_NEW, {}, give(onComplete, "datas"), onFail, {.waiting = false});
  }
  void readMail(const Ids& ids, const Callback<>& onComplete = {}, const OnFail& onFail = {}) {
    post(READ_MAIL, {{"mailIds", list(ids)}}, give(onComplete), onFail);
  }
  void deleteMail(const Ids& mailIds, const Callback<>& onComplete, const OnFail& onFail = {}) {
    post(DELETE_MAIL, {{"mailIds", list(mailIds)}}, give(onComplete), onFail, {.waiting = false});
  }
  void getReward(int mailId, const OnReply& onComplete, const OnFail& onFail = {}) {
    post(GET_REWARD, {{"mailId", mailId}}, give(onComplete), onFail, {.waiting = false});
  }
};
