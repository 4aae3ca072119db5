/*
 * Talks to the pay server: it orders a trade id before a payment, claims the reward afterwards and
 * lists unclaimed orders. A claim is a loop of claim() and answered(), which pass one Claim record
 * along until there is a final answer, the tries run out or the account's token changes.
 */
#include "game/net/net_pay.h"

#include "framework/device/mobi_tools.h"
#include "framework/drivers/caller.h"
#include "game/bridge/qel_bridge.h"
#include "game/centers/session/account_center.h"
#include "game/model/game_math.h"
#include "game/model/master.h"
#include "game/net/net_user.h"
#include "game/net/reply_code.h"
#include "game/tables/table.h"
#include "game/tables/trade_rows.h"

namespace {
constexpr int FIRST_CLAIM_DELAY = 800, CLAIM_INTERVAL = 1500;  // ms
// Counts all tries, the first included. With the delay the tenth goes out after at least 800 + 9 *
// 1500 = 14300 ms, plus the time of the replies.
constexpr int MOST_CLAIMS = 10;

// Sends a request to the pay server, with the edition's code and the device's IMEI for statistics. `done` also gets
// refusals.
void sendPayment(const std::string& path, Value body, NetCenter::Completion done) {
  body = NetUser::withChannelCode(body);
  body.set("imei", QelBridge->getIMEI());
  // route() returns a new value each time, so setting `readsCode` here leaves other requests
  // alone.
  auto route = NetPay::route();
  route.readsCode = true;
  NetCenter::getIns()->send(path, body, std::move(done), route);
}
}  // namespace

Ref<NetPay> NetPay::getIns() { return getInstanceOrCreate<NetPay>(); }

Route NetPay::route() {
  return {.serverMode = Route::SERVER_MODE_PAY, .jsonMode = true, .cryptoMode = GameMath::ModePayCrypto};
}

void NetPay::getTradeId(int goodId, const Ordered& done) {
  auto account = AccountCenter::getIns();
  // The price comes from the table row of `goodId`, not from the caller.
  auto body = Value::object({{"rewardTypeId", goodId},
                             {"masterId", Master->id},
                             {"serverId", account->curServer->serverId},
                             {"money", Table::pay_info[goodId].rmb},
                             {"payAccountName", account->sdkUserId},
                             {"channel", QelCenter::channel}});
  sendPayment("pay-server/pay/payApply", body, [done](const Value& reply) {
    done(reply["resCode"].whole(), whyRefused(reply), reply["tradeId"].text(),
         reply["extResponse"]["order_sign"].text());
  });
}

void NetPay::getTradeReward(const std::string& tradeId, const std::string& outOrderNo, const Claimed& done,
                            bool delayMode) {
  auto account = AccountCenter::getIns();
  // Keeps the uid and token of this moment, so later tries still belong to the account that
  // started the claim.
  Claim first{tradeId, account->sdkUserId, outOrderNo, account->userToken, done};
  Caller::delayCall(on<&NetPay::claim>(this, first), delayMode ? FIRST_CLAIM_DELAY : 0);
}

void NetPay::claim(Claim claim) {
  // After a change of token the claim ends silently: nothing is sent and `done` never runs.
  if (claim.token != AccountCenter::getIns()->userToken) return;
  // `claim` is a copy, so the new count lasts only because it is bound into answered() below.
  ++claim.sent;
  bool phone = MobiTools::isMobi();
  auto body = Value::object({{"tradeId", claim.tradeId},
                             {"uid", claim.uid},
                             {"outOrderNo", claim.outOrderNo},
                             {"phoneModel", phone ? QelBridge->getPhoneModel() : "unknow"},
                             {"deviceId", phone ? QelBridge->getDeviceId() : "unknow"},
                             {"osType", phone ? QelCenter::platform : "pc"}});
  sendPayment("pay-server/pay/getPayReward", body, Reply(on<&NetPay::answered>(this, claim)));
}

void NetPay::answered(const Claim& claim, const Value& reply) {
  auto& reward = reply["payRwardResult"];
  int code = reply["resCode"].whole();
  // Tries again only if the code says unpaid, no reward came and fewer than ten were sent. The
  // tenth answer goes to `done` even if it still says unpaid.
  if (code == ReplyCode::NOT_PAID_YET && reward.none() && claim.sent < MOST_CLAIMS)
    Caller::delayCall(on<&NetPay::claim>(this, claim), CLAIM_INTERVAL);
  else
    claim.done(reward, whyRefused(reply), code);
}

void NetPay::getPayRewardList(const std::string& masterId, const Reply& done, bool wait, const Refused& refused) {
  auto way = route();
  way.waiting = wait;
  // A request that doesn't block the player is also quiet.
  way.quiet = !wait;
  way.canFail = true;
  request("pay-server/pay/queryNoGetRewardPay", {{"masterId", masterId}}, done, refused, {"notGetRewardOrderList"},
          way);
}
