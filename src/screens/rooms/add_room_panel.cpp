/*
 * Fills in ExpandPanel for rooms: ask() checks the offer and asks for consent, buy() sends the
 * purchase, and update() runs after it.
 */
#include "screens/rooms/add_room_panel.h"

#include "game/centers/farm/room_center.h"
#include "game/model/cp.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

Offer AddRoomPanel::offer(Currency currency) const { return nextRoom(currency); }

std::string AddRoomPanel::priceText(Currency currency) const {
  auto text = ExpandPanel::priceText(currency);
  // The sign "×" takes more than one byte in UTF-8, so its whole size() is cut off: "×50" becomes
  // "x50".
  return currency == Currency::KE ? text : "x" + text.substr(std::string("×").size());
}

void AddRoomPanel::ask(Currency currency) {
  // An offer that is not learnt yet is refused with its reason before any question.
  if (auto next = offer(currency); !next.learnt) return Alert::showMsg(lang(next.refusal()));
  auto price = currency == Currency::KE ? CP::ke(lang("氪金") + priceText(currency))
                                        : CP::money(lang("金币") + priceText(currency));
  Alert::yesno(lang("扩建魔物房间"), lang("是否消费 {0} 扩建一个魔物房间？", price),
               on<&AddRoomPanel::buy>(this, currency));
}

void AddRoomPanel::buy(Currency currency) {
  if (currency == Currency::KE)
    RoomCenter::getIns()->buyKeRoom(on<&AddRoomPanel::update>(this));
  else
    RoomCenter::getIns()->buyRoom(on<&AddRoomPanel::update>(this));
}
