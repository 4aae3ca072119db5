#pragma once
// Requests of the mailbox. Only readMail() blocks touches until the reply.
#include "game/net/net_service.h"

class NetMail : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetMail>(); }

  // `done` gets all mails.
  void checkNew(const Reply& done, const Refused& refused = {}) {
    request("mailService/mailQuery", {}, done, refused, {"datas"}, {.waiting = false, .quiet = true});
  }
  void readMail(const std::vector<int>& ids, const Callback<>& done = {}, const Refused& refused = {}) {
    request("mailService/mailRead", {{"mailIds", listOf(ids)}}, done, refused, {}, {.quiet = true});
  }
  void deleteMail(const std::vector<int>& mailIds, const Callback<>& done, const Refused& refused = {}) {
    request("mailService/mailBatchDel", {{"mailIds", listOf(mailIds)}}, done, refused, {}, {.waiting = false});
  }
  // `done` gets the whole reply.
  void getReward(int mailId, const Reply& done, const Refused& refused = {}) {
    request("mailService/mailGetReward", {{"mailId", mailId}}, done, refused, {REPLY}, {.waiting = false});
  }
};
