// The rooms of the ranch.
#include "game/model/room_vo.h"
#include "game/rules/places.h"
#include "server/rules/estate.h"
#include "server/rules/goods.h"
#include "server/service.h"
#include "server/store/rows.h"

namespace {
Value roomCreateByMoney(Keeper& keeper, const Request&) {
  keeper.perform(nextRoom(Currency::MONEY));
  return Value::object({{"room", rowOf(addRoom(keeper, RoomOpenType::MONEY))}});
}

Value roomCreateByKe(Keeper& keeper, const Request&) {
  keeper.perform(nextRoom(Currency::KE));
  return Value::object({{"room", rowOf(addRoom(keeper, RoomOpenType::KE))}});
}

Value roomUpgrade(Keeper& keeper, const Request& request) {
  auto& room = keeper.room(request.id("roomId"));
  auto& target = request.row("targetTypeId", Table::room_info);
  bool voucher = request.body["useVoucher"].flag();
  bool follows = target["pres"].list().empty() || holds(target["pres"], room.type);
  require(follows && target["type"].whole() != room.type, "这个房间不能这样改造。");
  require(!voucher || target["canVoucher"].flag(), "这种房间不能用图纸改造。");
  auto cost = Cost::ofNeeds(target[voucher ? "voucherNeed" : "need"]);
  if (!voucher) cost.money = target["needMoney"].whole(), cost.ke = target["needKe"].whole();
  keeper.pay(cost);
  room.type = target["type"].whole();
  return Value::object({{"room", rowOf(room)}});
}

const Service roomService("roomService", {{"roomCreateByMoney", roomCreateByMoney},
                                          {"roomCreateByKe", roomCreateByKe},
                                          {"roomUpgrade", roomUpgrade}});
}  // namespace
