#include "game/centers/goods/reward_center.h"

#include "game/model/reward_result_vo.h"

Ref<RewardCenter> RewardCenter::getIns() { return getInstanceOrCreate<RewardCenter>(); }

Ref<RewardResultVo> RewardCenter::getRewardResultVoByData(const Value& data) {
  auto result = make<RewardResultVo>();
  result->exp = data["exp"].whole();
  result->ke = data["ke"].whole();
  result->money = data["money"].whole();
  result->ti = data["ti"].whole();
  result->items = data["items"].list();
  result->monsters = data["monsters"].list();
  return result;
}
