#pragma once
// Requests of the egg machines and of the timed eggs.
#include "game/net/net_service.h"

class NetGacha : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetGacha>(); }

  using Drawn = Callback<const Value&, int, const Value&>;  // arguments: eggs, getMoney, getItem

  // voucherNum: the number of draws that are paid with tickets.
  void gacha(const std::string& gachaId, int num, int voucherNum, const Drawn& done, const Value& traceInfo = {},
             const Refused& refused = {}) {
    if (!countIn(num, 1, 1000) || !countIn(voucherNum, 0, 1000)) return;
    request("gachaService/gachaGetEggs",
            {{"id", gachaId}, {"num", num}, {"voucherNum", voucherNum}, {"traceInfo", traceInfo}}, done, refused,
            {"eggs", "getMoney", "getItem"});
  }
  // The next two call `done` with the whole reply.
  void timeEggGacha(const Reply& done, const Refused& refused = {}) {
    request("gachaService/gachaTimeEgg", {}, done, refused, {REPLY});
  }
  void timeEggBuy(int64_t timeEggId, const Reply& done, const Refused& refused = {}) {
    request("gachaService/gachaBuyTimeEgg", {{"timeEggId", timeEggId}}, done, refused, {REPLY});
  }
};
