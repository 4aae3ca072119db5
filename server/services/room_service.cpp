// The rooms of the ranch.
#include "game/model/room_vo.h"
#include "game/rules/places.h"
#include "game/tables/home_rows.h"
#include "server/rules/estate.h"
#include "server/rules/goods.h"
#include "server/service.h"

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
  keeper.perform(Rebuild{room, target, request.body["useVoucher"].flag()});
  return Value::object({{"room", rowOf(room)}});
}

const Service roomService("roomService", {{"roomCreateByMoney", roomCreateByMoney},
                                          {"roomCreateByKe", roomCreateByKe},
                                          {"roomUpgrade", roomUpgrade}});
}  // namespace
