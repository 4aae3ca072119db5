#pragma once
// What a keeper can add to, one by one: slots of the hatchery, rooms of the ranch. Each is sold for gold and for gems,
// and what was bought with a currency raises the next price in that currency alone.
#include "game/rules/rule.h"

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
int mostSlots();  // with the two that every keeper is given
