#pragma once
// Eggs out of machines, and the egg of the hour.
#include "game/net/net_requests.h"

class NetGacha : public NetService<NetGacha> {
 public:
  static constexpr const char *GACHA = "gachaService/gachaGetEggs", *TIME_EGG_GACHA = "gachaService/gachaTimeEgg",
                              *TIME_EGG_BUY = "gachaService/gachaBuyTimeEgg";

  // `num` eggs, `voucherNum` of them for tickets. eggs, getMoney, getItem. `traceInfo` is for the server's records.
  void gacha(const std::string& gachaId, int num, int voucherNum,
             const Callback<const Value::List&, int, const Value&>& onComplete, const Value& traceInfo = {},
             const OnFail& onFail = {}) {
    if (allowed(num, 1, 1000) && allowed(voucherNum, 0, 1000))
      post(GACHA, {{"id", gachaId}, {"num", num}, {"voucherNum", voucherNum}, {"traceInfo", traceInfo}},
           give(onComplete, "eggs", "getMoney", "getItem"), onFail);
  }
  void timeEggGacha(const OnReply& onComplete, const OnFail& onFail = {}) {
    post(TIME_EGG_GACHA, {}, give(onComplete), onFail);
  }
  void timeEggBuy(int64_t timeEggId, const OnReply& onComplete, const OnFail& onFail = {}) {
    post(TIME_EGG_BUY, {{"timeEggId", timeEggId}}, give(onComplete), onFail);
  }
};
