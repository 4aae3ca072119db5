#pragma once
// Requests of the mailbox. Only marking as read holds the player's taps.
#include "game/net/net_service.h"

class NetMail : public NetService {
 public:
  static Ref<NetMail> getIns();

  void checkNew(const Callback<const Value&>& done, const Refused& refused = {});  // all mails
  void readMail(const std::vector<int>& ids, const Callback<>& done = {}, const Refused& refused = {});
  void deleteMail(const std::vector<int>& mailIds, const Callback<>& done, const Refused& refused = {});
  void getReward(int mailId, const Callback<const Value&>& done, const Refused& refused = {});  // the whole reply
};
