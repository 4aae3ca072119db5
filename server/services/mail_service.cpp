// The mailbox. One letter is delivered on each day on which the keeper opens the mailbox.
#include "game/model/mail_vo.h"
#include "server/rules/estate.h"
#include "server/rules/goods.h"
#include "server/rules/hunts.h"
#include "server/service.h"

namespace {
Value mailQuery(Keeper& keeper, const Request&) {
  if (auto& post = keeper.today("post"); !post["delivered"].flag()) {
    post.set("delivered", true);
    auto& letters = houseRule("letters")["daily"].list();
    sendLetter(keeper, letters[size_t(ServerClock::today()) % letters.size()]);
  }
  postUnclaimedHunts(keeper);
  auto& mails = keeper->mailBox->mails;
  std::erase_if(mails, [](auto& mail) { return mail->overday() <= 0; });
  std::vector newestFirst(mails.rbegin(), mails.rend());
  return Value::object({{"datas", listOf(newestFirst, [](auto& mail) { return rowOf(*mail); })}});
}

// mailRead() and mailBatchDel() skip letters that no longer exist instead of refusing the request, because the game may
// still show letters that have expired.
Value mailRead(Keeper& keeper, const Request& request) {
  for (int64_t id : request.ids("mailIds"))
    if (auto mail = keeper->mailBox->getMailById(int(id))) mail->read = true;
  return {};
}

Value mailBatchDel(Keeper& keeper, const Request& request) {
  for (int64_t id : request.ids("mailIds"))
    if (auto mail = keeper->mailBox->getMailById(int(id))) {
      require(!mail->holdsGift(), "邮件里还有没领取的附件。");
      std::erase(keeper->mailBox->mails, mail);
    }
  return {};
}

Value mailGetReward(Keeper& keeper, const Request& request) {
  auto mail = keeper->mailBox->getMailById(request.number("mailId", 1, INT32_MAX));
  require(mail && mail->overday() > 0, "这封邮件已经过期了。");
  require(mail->holdsGift(), "已经领取过了。");
  mail->getReward = true;
  return Value::object({{"reward", grant(keeper, mail->reward)}});
}

const Service mailService("mailService", {{"mailQuery", mailQuery},
                                          {"mailRead", mailRead},
                                          {"mailBatchDel", mailBatchDel},
                                          {"mailGetReward", mailGetReward}});
}  // namespace
