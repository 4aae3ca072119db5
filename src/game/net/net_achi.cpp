#include "game/net/net_achi.h"

#include "game/centers/reward_center.h"

void NetAchi::finishAchi(const std::string& achiTypeId, const Callback<const Ref<RewardResultVo>&>& onComplete,
                         const OnFail& onFail) {
  auto read = [onComplete](const Value& re) { onComplete(RewardCenter::getRewardResultVoByData(re["reward"])); };
  post(FINISH_ACHI, {{"achiTypeId", achiTypeId}}, with(read), onFail);
}
