#pragma once
// A view of one stage: its row, and how far the keeper has come in it. Made wherever needed, never kept.
#include "runtime/core/value.h"

class ConditionVo;
class CostShowVo;
class CostVo;
class RewardVo;
struct StageRow;
struct StageSpRow;

class StageVo : public Object {
 public:
  explicit StageVo(std::string id = {}) : id(std::move(id)) {}
  std::string id;

  const StageRow& table() const;
  std::string name() const;
  std::string des() const;
  std::string tagname() const;
  std::string cgimg() const;
  int city() const;
  std::string place(int level = 0) const;  // by which quests know its screen, or one of its levels
  bool special() const;
  bool posmode() const;
  bool closed() const;
  Ref<StageVo> linkNext() const;
  const Value& nextStage() const;
  std::string spIconImg() const;
  int spIconFloatX() const;
  int spIconFloatY() const;
  double spIconScale() const;
  const Value& getBattle(const std::string& level) const;
  const Value& getReward(const std::string& level) const;
  Ref<RewardVo> getRewardVo(int level) const;
  int getCost(const std::string& level) const;  // stamina
  Ref<CostVo> costVo() const;                   // null unless the row's price names money
  Ref<CostShowVo> costItem() const;             // the first item of that price, or null
  bool canPay() const;                          // also without a price
  const StageSpRow& spData() const;             // an empty one unless it has a screen of its own
  bool hasSpIcon() const { return !spIconImg().empty(); }
  Ref<ConditionVo> getCondition() const;  // null when there is none
  int getStar() const;                    // the highest level passed
  bool getUnlock(int level = 1) const;
  bool getShow() const;
  bool nextStageIsAllUnlock() const;
};
