#pragma once
// Places that the keeper can buy one by one: slots, rooms, forging stations and expedition teams. Slots and rooms are
// sold for gold and for gems. Each purchase only raises the next price in the same currency.
#include "game/rules/rule.h"

class RoomVo;
struct RoomRow;

struct Offer {
  int bought = 0;  // number bought so far
  Cost cost = {};
  int level = 0;  // required level of the keeper
  bool soldOut = false;
  bool learnt = true;  // false: the keeper hasn't reached the quest that allows building rooms
  const char* refusal() const;
  const Cost& price() const { return cost; }
};

Offer nextSlot(Currency currency);
Offer nextRoom(Currency currency);
Offer nextStation();  // forging stations and expedition teams have a single price each, in one currency
Offer nextExpedition();
int maxSlots();  // including the two that every keeper gets for free

struct Rebuild {  // changes a room into another type
  RoomVo& room;
  const RoomRow& plan;
  bool useVoucher;
  const char* refusal() const;
  Cost price() const;
  void apply() const;
};
