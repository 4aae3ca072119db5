#include "game/net/net_gacha.h"

Ref<NetGacha> NetGacha::getIns() { return getInstanceOrCreate<NetGacha>(); }

void NetGacha::gacha(const std::string& gachaId, int num, int voucherNum, const Drawn& done, const Value& traceInfo,
                     const Refused& refused) {
  if (!countIn(num, 1, 1000) || !countIn(voucherNum, 0, 1000)) return;
  ask("gachaService/gachaGetEggs",
      {{"id", gachaId}, {"num", num}, {"voucherNum", voucherNum}, {"traceInfo", traceInfo}}, done, refused,
      {"eggs", "getMoney", "getItem"});
}

void NetGacha::timeEggGacha(const Callback<const Value&>& done, const Refused& refused) {
  ask("gachaService/gachaTimeEgg", {}, done, refused, {REPLY});
}

void NetGacha::timeEggBuy(int64_t timeEggId, const Callback<const Value&>& done, const Refused& refused) {
  ask("gachaService/gachaBuyTimeEgg", {{"timeEggId", timeEggId}}, done, refused, {REPLY});
}
