/*
 * Turns reply data into a reward record and books it on the keeper, the bag and the monsters.
 * getRewardByData() does both steps, while getReward() takes a record that has already been read.
 */
#include "game/centers/goods/reward_center.h"

#include "game/centers/farm/monster_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/qel_event.h"

Ref<RewardCenter> RewardCenter::getIns() { return getInstanceOrCreate<RewardCenter>(); }

Ref<RewardResultVo> RewardCenter::getRewardResultVoByData(const Value& data) { return ofRow<RewardResultVo>(data); }

// Everything is applied before the panel opens, so closing the game at the panel doesn't change
// what was added here. The event comes last, when its listeners can see the complete reward.
void RewardCenter::getReward(const Ref<RewardResultVo>& result, Show show, const Callback<>& onShowPanelComplete,
                             bool checkLevelUp) {
  auto keeper = MasterCenter::getIns();
  keeper->addMoney(result->money, show == ALERT);
  keeper->addKe(result->ke, show == ALERT);
  keeper->addTi(result->ti, show == ALERT);
  keeper->addExp(result->exp, show == ALERT);
  for (auto& item : result->getItems()) BagCenter::getIns()->addItem(item);
  for (auto& mon : result->getMonsters()) MonsterCenter::getIns()->getLocalMonster(mon);
  // Without experience in the reward, the level needn't be updated.
  if (show == PANEL) showRewards(result->getRewardShowArray(), checkLevelUp && result->exp != 0, onShowPanelComplete);
  announce(QELEvent::ITEM_NUM_CHANGE, nullptr);
}

Ref<RewardResultVo> RewardCenter::getRewardByData(const Value& data, Show show, const Callback<>& onShowPanelComplete) {
  auto result = getRewardResultVoByData(data);
  getReward(result, show, onShowPanelComplete);
  return result;
}
