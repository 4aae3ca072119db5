#pragma once
// Asks before gold or gems are spent, or says that there aren't enough.
//   confirmPurchase({Price::KE, 30}, name, on<&ShopPanel::buy>(this, entry));
#include "game/rules/rule.h"
#include "runtime/core/callback.h"

struct Price {
  using Currency = ::Currency;
  using enum ::Currency;
  Currency currency = MONEY;
  int full = 0;
  double discount = 1;  // the share that is asked

  int amount() const { return discounted(full, discount); }
  bool affordable() const;
  std::string text() const;  // markup in the currency's colour; tells the full price too when it is lowered
};

void confirmPurchase(const Price& price, const std::string& goods, const Callback<>& buy);
