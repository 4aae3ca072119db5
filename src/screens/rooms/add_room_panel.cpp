#include "screens/rooms/add_room_panel.h"

#include "game/centers/farm/room_center.h"
#include "game/centers/session/game.h"
#include "game/model/cp.h"
#include "game/model/history_vo.h"
#include "game/tables/table.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

ExpandPanel::Offer AddRoomPanel::offer(Price::Currency currency) const {
  auto& history = *Master->history;
  int bought = currency == Price::KE ? history.numKeAddRoom() : history.numAddRoom();
  if (currency == Price::MONEY && !history.openFarmBuild()) return {Offer::UNKNOWN, bought, 0, 0};
  return offerOf(currency, bought, Table::room_price.get(bought), 0);
}

std::string AddRoomPanel::priceText(Price::Currency currency) const {
  return (currency == Price::KE ? "×" : "x") + std::to_string(offer(currency).price);
}

void AddRoomPanel::ask(Price::Currency currency) {
  if (offer(currency).state == Offer::UNKNOWN) return Alert::showMsg(lang("还没有学会建设牧场呢..."));
  auto price = currency == Price::KE ? CP::ke(lang("氪金") + priceText(currency))
                                     : CP::money(lang("金币") + priceText(currency));
  Alert::yesno(lang("扩建魔物房间"), lang("是否消费 {0} 扩建一个魔物房间？", price),
               on<&AddRoomPanel::buy>(this, currency));
}

void AddRoomPanel::buy(Price::Currency currency) {
  if (currency == Price::KE)
    RoomCenter::getIns()->buyKeRoom(on<&AddRoomPanel::update>(this));
  else
    RoomCenter::getIns()->buyRoom(on<&AddRoomPanel::update>(this));
}
