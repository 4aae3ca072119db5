#include "game/net/net_exchange.h"

void NetExchange::exchangeItem(const std::string& exchangeId, int num, const Callback<const Value&>& done,
                               const Refused& refused) {
  if (!countIn(num, 1, 1000)) return;
  ask("itemService/itemExchange", {{"exchangeId", exchangeId}, {"exchangeNum", num}}, done, refused, {"reward"});
}
