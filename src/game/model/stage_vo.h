#pragma once
// A stage: its row, and the keeper's progress in it. Created when needed and not stored.
#include "game/tables/adventure_rows.h"
#include "runtime/core/value.h"

class ConditionVo;
class CostShowVo;
class CostVo;
class RewardVo;
struct StageSpRow;

class StageVo : public Object {
 public:
  explicit StageVo(std::string id = {}) : id(std::move(id)) {}
  std::string id;

  const StageRow& table() const;
  std::string name() const { return table().name; }
  std::string des() const { return table().des; }
  std::string tagname() const { return table().tagname; }
  std::string cgimg() const { return "data/img/bg/" + table().cgimg; }
  int city() const { return table().city; }
  // The name by which quests refer to the stage's page, or to one of its levels.
  std::string place(int level = 0) const;
  bool special() const { return table().special; }
  bool posmode() const { return table().posmode; }
  bool closed() const { return table().closed; }
  Ref<StageVo> linkNext() const;
  const Value& nextStage() const { return table().nextStage; }
  std::string spIconImg() const { return table().spIconImg; }
  int spIconFloatX() const { return table().spIconFloatX; }
  int spIconFloatY() const { return table().spIconFloatY; }
  double spIconScale() const { return table().spIconScale; }
  const Value& getBattle(int level) const { return table().level.get(level).battle; }
  const Value& getReward(int level) const { return table().level.get(level).reward; }
  Ref<RewardVo> getRewardVo(int level) const;
  int getCost(int level) const { return table().level.get(level).cost; }  // stamina
  Ref<CostVo> costVo() const;        // null unless the row's price contains "money"
  Ref<CostShowVo> costItem() const;  // first item of costVo(), or null
  bool canPay() const;               // also true if there is no price
  const StageSpRow& spData() const;  // an empty row unless the stage has a screen of its own
  bool hasSpIcon() const { return !spIconImg().empty(); }
  Ref<ConditionVo> getCondition() const;  // null if there is no condition
  int getStar() const;                    // highest level that the keeper has passed; 0: none
  bool getUnlock(int level = 1) const;
  bool getShow() const;
  bool nextStageIsAllUnlock() const;
};
