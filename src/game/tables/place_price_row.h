#pragma once
// What one more slot or room costs: a row of the price tables, by how many were bought with that currency.
#include "runtime/core/fields.h"

struct PlacePriceRow : IFields {
  int money = -1, ke = -1;     // below 0: not sold for it
  int level = 0, kelevel = 0;  // that the keeper needs

  FIELDS(IFields, money, ke, level, kelevel)
};
