#include "game/net/net_item.h"

#include "game/centers/account_center.h"
#include "game/centers/game.h"
#include "ui/lang.h"

void NetItem::giftCode(const std::string& giftCode, const Callback<const Value&, int, const std::string&>& onComplete) {
  auto read = [onComplete](const Value& re) {
    onComplete(re["rewardResult"], re["resCode"].whole(), lang(re["resMsg"].text()));
  };
  post(GET_GIFTCODE,
       {{"giftCode", giftCode},
        {"masterId", Master->id},
        {"serverId", AccountCenter::getIns()->curServer->serverId},
        {"isMail", false}},
       with(read), {}, {.serverMode = NetCenter::SERVER_MODE_CENTER, .reads = NetCenter::ALL_CODES});
}
