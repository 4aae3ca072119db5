#pragma once
// What a keeper can add to, one by one. Slots of the hatchery and rooms of the ranch are sold for gold and for gems,
// and what was bought with a currency raises the next price in that currency alone.
#include "game/rules/rule.h"

class RoomVo;
struct RoomRow;

struct Offer {
  int bought = 0;  // so far
  Cost cost = {};
  int level = 0;  // that the keeper must have
  bool soldOut = false;
  bool learnt = true;  // the keeper knows how
  const char* refusal() const;
  const Cost& price() const { return cost; }
};

Offer nextSlot(Currency currency);
Offer nextRoom(Currency currency);
Offer nextStation();  // of the forge, and of the expeditions: each has one price, in one currency
Offer nextExpedition();
int mostSlots();  // with the two that every keeper is given

struct Rebuild {  // a room into another kind
  RoomVo& room;
  const RoomRow& plan;
  bool useVoucher;
  const char* refusal() const;
  Cost price() const;
  void apply() const;
};
