// The mailbox. A letter comes on each day on which the keeper looks.
#include "game/model/mail_vo.h"
#include "server/rules/estate.h"
#include "server/rules/goods.h"
#include "server/rules/hunts.h"
#include "server/service.h"

namespace {
bool giftWaits(const Sheet& mail) { return !mail["reward"].none() && !mail["isGetReward"].flag(); }

bool hasExpired(const Sheet& mail) {
  auto view = make<MailVo>();
  view->date = mail["createTime"].num() / 1000;
  return view->overday() <= 0;
}

Value mailQuery(Keeper& keeper, const Request&) {
  if (auto& post = keeper.today("post"); !post["delivered"].flag()) {
    post.set("delivered", true);
    auto& letters = houseRule("letters")["daily"].list();
    sendLetter(keeper, letters[size_t(ServerClock::today()) % letters.size()]);
  }
  postUnclaimedHunts(keeper);
  for (auto mail : keeper.sheets("mail"))
    if (hasExpired(*mail)) mail->clear();
  auto mails = keeper.sheets("mail");
  std::ranges::reverse(mails);
  return Value::object({{"datas", listOf(mails, [](Sheet* mail) { return mail->data(); })}});
}

// The game may still show one that has expired here; those are passed over.
std::vector<Sheet*> namedMails(Keeper& keeper, const Request& request) {
  auto ids = request.ids("mailIds");
  auto mails = keeper.sheets("mail");
  std::erase_if(mails, [&](Sheet* mail) { return !std::ranges::count(ids, (*mail)["id"].big()); });
  return mails;
}

Value mailRead(Keeper& keeper, const Request& request) {
  for (auto mail : namedMails(keeper, request)) mail->set("isRead", 1);
  return {};
}

Value mailBatchDel(Keeper& keeper, const Request& request) {
  for (auto mail : namedMails(keeper, request)) {
    require(!giftWaits(*mail), "邮件里还有没领取的附件。");
    mail->clear();
  }
  return {};
}

Value mailGetReward(Keeper& keeper, const Request& request) {
  auto& mail = keeper.sheet("mail", std::to_string(request.id("mailId")));
  require(!mail.blank() && !hasExpired(mail), "这封邮件已经过期了。");
  require(giftWaits(mail), "已经领取过了。");
  mail.set("isGetReward", 1);
  return Value::object({{"reward", grant(keeper, Value::parse(mail["reward"].text()))}});
}

const Service mailService("mailService", {{"mailQuery", mailQuery},
                                          {"mailRead", mailRead},
                                          {"mailBatchDel", mailBatchDel},
                                          {"mailGetReward", mailGetReward}});
}  // namespace
