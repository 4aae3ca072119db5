#pragma once
// Requests of the egg machines and of the timed eggs.
#include "game/net/net_service.h"

class NetGacha : public NetService {
 public:
  static Ref<NetGacha> getIns();

  using Drawn = Callback<const Value&, int, const Value&>;  // eggs, getMoney, getItem

  // voucherNum: how many of the draws are paid with tickets.
  void gacha(const std::string& gachaId, int num, int voucherNum, const Drawn& done, const Value& traceInfo = {},
             const Refused& refused = {});
  // These two hand on the whole reply.
  void timeEggGacha(const Callback<const Value&>& done, const Refused& refused = {});
  void timeEggBuy(int64_t timeEggId, const Callback<const Value&>& done, const Refused& refused = {});
};
