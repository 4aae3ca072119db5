#include "game/centers/adventure/explore_center.h"

#include "game/centers/goods/reward_center.h"
#include "game/model/explore_team_vo.h"
#include "game/model/reward_result_vo.h"
#include "ui/texts/paster.h"

Ref<ExploreCenter> ExploreCenter::getIns() { return getInstanceOrCreate<ExploreCenter>(); }

Ref<ExploreTeamVo> ExploreCenter::makeTeamByData(const Value& row) {
  auto team = make<ExploreTeamVo>();
  team->area = row["area"].text();
  team->id = row["id"].whole();
  if (auto reward = row["rewardResult"].text(); !reward.empty()) {
    team->endTime = row["endTime"].big() / 1000;
    for (auto& id : Paster::split(row["monsters"].text())) team->monsters.push_back(id.big());
    for (auto& seed : Paster::split(row["random"].text())) team->randoms.push_back(seed.num());
    team->reward = RewardCenter::getRewardResultVoByData(Value::parse(reward, "rewardResult"));
  }
  team->status = row["status"].whole();
  return team;
}
