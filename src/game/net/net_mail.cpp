/*
 * Builds the mailbox requests: query, read, delete and collecting a reward. Each method packs its
 * arguments into a body, passes the callbacks on and keeps nothing itself.
 */
#include "game/net/net_mail.h"

Ref<NetMail> NetMail::getIns() { return getInstanceOrCreate<NetMail>(); }

void NetMail::checkNew(const Callback<const Value&>& done, const Refused& refused) {
  ask("mailService/mailQuery", {}, done, refused, {"datas"}, {.waiting = false, .quiet = true});
}

void NetMail::readMail(const std::vector<int>& ids, const Callback<>& done, const Refused& refused) {
  ask("mailService/mailRead", {{"mailIds", list(ids)}}, done, refused, {}, {.quiet = true});
}

void NetMail::deleteMail(const std::vector<int>& mailIds, const Callback<>& done, const Refused& refused) {
  ask("mailService/mailBatchDel", {{"mailIds", list(mailIds)}}, done, refused, {}, {.waiting = false});
}

// Takes a single id, unlike reading and deleting, so several rewards need several calls.
void NetMail::getReward(int mailId, const Callback<const Value&>& done, const Refused& refused) {
  ask("mailService/mailGetReward", {{"mailId", mailId}}, done, refused, {REPLY}, {.waiting = false});
}
