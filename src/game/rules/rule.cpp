/*
 * Compares a cost with the keeper's balances and bag, and deducts it. charge() doesn't check gems
 * or gold, so lackOf() must have returned null before.
 */
#include "game/rules/rule.h"

#include <algorithm>

#include "game/model/bag_vo.h"
#include "game/model/master.h"

const char* lackOf(const Cost& cost) {
  if (Master->ke < cost.ke) return "没有足够的氪金！";
  if (Master->money < cost.money) return "没有足够的金币！";
  if (Master->ti < cost.ti) return "体力不足！";
  for (auto& need : cost.items)
    if (auto chosen = Master->bag->find(need.entry); chosen && chosen->worn()) return "装备正在使用中。";
  return Master->bag->holds(cost.items, true) ? nullptr : "必要道具不足！";
}

void charge(const Cost& cost) {
  Master->ke -= cost.ke;
  Master->money -= cost.money;
  // Unlike gems and gold, stamina stops at 0.
  Master->ti = std::max(0, Master->ti - cost.ti);
  for (auto& item : cost.items) Master->bag->take(item);
}
