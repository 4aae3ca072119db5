#pragma once
// The price of the next slot or room. Each price table has one row for each number already bought with the same
// currency.
#include "runtime/core/fields.h"

struct PlacePriceRow : IFields {
  int money = -1, ke = -1;     // below 0: not sold for this currency
  int level = 0, kelevel = 0;  // required level of the keeper: for gold, and for gems

  FIELDS(IFields, money, ke, level, kelevel)
};
