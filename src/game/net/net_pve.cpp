/*
 * Sends the arena's requests: its state, the start and finish of a battle, and the weekly reward.
 * Except for the state, they name the area.
 */
#include "game/net/net_pve.h"

Ref<NetPve> NetPve::getIns() { return getInstanceOrCreate<NetPve>(); }

void NetPve::getPveInfo(const Callback<const Value&>& done, const Refused& refused) {
  ask("pveService/queryPVEInfo", {}, done, refused, {"pveInfo"});
}

void NetPve::startPve(const std::string& pveAreaName, const Callback<const Value&>& done) {
  // There is no refusal callback here; `readsCode` leaves it to `done` to check the code.
  ask("pveService/startPVE", {{"pveAreaName", pveAreaName}}, done, {}, {REPLY}, {.readsCode = true});
}

void NetPve::finishPve(const std::string& pveAreaName, const Value& battleData, const Callback<const Value&>& done,
                       const Refused& refused) {
  ask("pveService/finishPVE", {{"battleDataReq", battleData}, {"pveAreaName", pveAreaName}}, done, refused, {REPLY});
}

void NetPve::weekReward(const std::string& pveAreaName, const Callback<const Value&>& done, const Refused& refused) {
  ask("pveService/getPVEWeekReward", {{"pveAreaName", pveAreaName}}, done, refused, {REPLY});
}
