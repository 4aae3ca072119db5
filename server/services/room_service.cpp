// The rooms of the ranch.
#include "game/model/room_vo.h"
#include "game/rules/places.h"
#include "game/tables/home_rows.h"
#include "server/rules/estate.h"
#include "server/service.h"

namespace {
template <Currency currency, int openType>
Value roomCreate(Keeper& keeper, const Request&) {
  keeper.perform(nextRoom(currency));
  return Value::object({{"room", rowOf(addRoom(keeper, openType))}});
}

Value roomUpgrade(Keeper& keeper, const Request& request) {
  auto& room = keeper.room(request.id("roomId"));
  auto& target = request.row("targetTypeId", Table::room_info);
  keeper.perform(Rebuild{room, target, request.body["useVoucher"].flag()});
  return Value::object({{"room", rowOf(room)}});
}

const Service roomService("roomService", {{"roomCreateByMoney", roomCreate<Currency::MONEY, RoomOpenType::MONEY>},
                                          {"roomCreateByKe", roomCreate<Currency::KE, RoomOpenType::KE>},
                                          {"roomUpgrade", roomUpgrade}});
}  // namespace
