/*
 * Sends the claim for an achievement's reward and converts the "reward" part of the reply into a
 * result object for the caller's callback.
 */
#include "game/net/net_achi.h"

#include "game/centers/goods/reward_center.h"

Ref<NetAchi> NetAchi::getIns() { return getInstanceOrCreate<NetAchi>(); }

void NetAchi::finishAchi(const std::string& achiTypeId, const Claimed& done, const Refused& refused) {
  auto unpack = [done](const Value& reply) { done(RewardCenter::getRewardResultVoByData(reply["reward"])); };
  NetCenter::getIns()->send("historyService/hisAchiComplete", Value::object({{"achiTypeId", achiTypeId}}), unpack, {},
                            refused);
}
