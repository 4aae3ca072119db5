// The pay server. An order is created, paid once and delivered once. No real money is involved: the game contains a
// replacement for a publisher's shop, which reports the payment with `confirmPay`.
#include "game/net/reply_code.h"
#include "game/rules/trade.h"
#include "game/tables/trade_rows.h"
#include "server/rules/goods.h"
#include "server/service.h"

namespace {
constexpr int ORDER_REFUSED = 996;

bool awaitsDelivery(const ServerData& order) { return order["paid"].flag() && !order["delivered"].flag(); }

ServerData& orderOf(Keeper& keeper, const Request& request) {
  auto& order = keeper.serverData("order", request.text("tradeId"));
  require(!order.blank(), "没有这个订单。", ReplyCode::CLAIM_REFUSED);
  return order;
}

void requireOnSale(Keeper& keeper, const std::string& id) {
  auto waiting = std::ranges::count_if(keeper.allServerData("order"), [&](ServerData* order) {
    return (*order)["good"].text() == id && awaitsDelivery(*order);
  });
  require(belowLimits(id, int(waiting)), "已经达到购买上限了。", ORDER_REFUSED);
}

Value payApply(Keeper& keeper, const Request& request) {
  auto good = request.text("rewardTypeId");
  require(Table::pay_info.has(good), "没有这件商品。", ORDER_REFUSED);
  requireOnSale(keeper, good);
  require(onOffer(Table::pay_info[good]), "这件商品现在不出售。", ORDER_REFUSED);
  auto& order = keeper.newServerData("order");
  order.set("good", good);
  return Value::object({{"tradeId", order.key}});
}

Value confirmPay(Keeper& keeper, const Request& request) {
  auto& order = orderOf(keeper, request);
  if (order["paid"].flag()) return {};
  requireOnSale(keeper, order["good"].text());
  order.set("paid", ServerClock::ms());
  return {};
}

Value getPayReward(Keeper& keeper, const Request& request) {
  auto& order = orderOf(keeper, request);
  require(order["paid"].flag(), "还没有收到付款，请稍后再试。", ReplyCode::NOT_PAID_YET);
  require(awaitsDelivery(order), "已经领取过了。", ReplyCode::CLAIM_REFUSED);
  order.set("delivered", true);
  auto id = order["good"].text();
  countPurchase(id);
  keeper.today("purchases").set("any", true);
  return Value::object({{"payRwardResult", grant(keeper, Table::pay_info[id].reward)}});
}

Value queryNoGetRewardPay(Keeper& keeper, const Request&) {
  Value::List waiting;
  for (auto order : keeper.allServerData("order"))
    if (awaitsDelivery(*order))
      waiting.push_back(Value::object({{"rewardTypeId", (*order)["good"].whole()}, {"tradeNo", order->key}}));
  return Value::object({{"notGetRewardOrderList", waiting}});
}

int pointsWithin(Keeper& keeper, int64_t start, int64_t end) {
  int points = 0;
  for (auto order : keeper.allServerData("order"))
    if (int64_t paid = (*order)["paid"].big(); paid && paid >= start && paid <= end)
      points += Table::pay_info[(*order)["good"]].payPoint;
  return points;
}

Value getChargeRewardList(Keeper& keeper, const Request& request) {
  auto& claimed = keeper.serverData("chargeRewards").data().map()->rows();
  return Value::object(
      {{"payPoint", pointsWithin(keeper, request.body["startTime"].big(), request.body["endTime"].big())},
       {"records", listOf(claimed, [](auto& one) { return one.first; })}});
}

Value getChargeReward(Keeper& keeper, const Request& request) {
  auto& row = request.row("chargeRewardId", Table::chargeReward_info);
  auto& claimed = keeper.serverData("chargeRewards");
  require(claimed[row.id].none(), "已经领取过了。");
  require(pointsWithin(keeper, row.startTime, row.endTime) >= row.payPoint, "现在还没有奖励可以领取。");
  claimed.set(row.id, true);
  return Value::object({{"reward", grant(keeper, row.reward)}});
}

Value getPayGift(Keeper& keeper, const Request& request) {
  auto& gift = request.row("giftTypeId", Table::payGift_info);
  require(keeper->history->payPoint >= gift.payPoint, "现在还没有奖励可以领取。");
  require(keeper->history->payGiftTypes.insert(gift.id).second, "已经领取过了。");
  return Value::object({{"reward", grant(keeper, gift.reward)}});
}

const Service payService("pay-server/pay", {{"payApply", payApply},
                                            {"confirmPay", confirmPay},
                                            {"getPayReward", getPayReward},
                                            {"queryNoGetRewardPay", queryNoGetRewardPay}});
const Service timeRechargeService("pay-server/timeRecharge",
                                  {{"getChargeRewardList", getChargeRewardList}, {"getChargeReward", getChargeReward}});
const Service rechargeService("rechargeService", {{"getPayGift", getPayGift}});
}  // namespace
