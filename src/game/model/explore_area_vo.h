#pragma once
// An expedition area, as described by its row in the tables.
#include "game/tables/adventure_rows.h"
#include "runtime/core/value.h"

class RewardVo;

class ExploreAreaVo : public Object {
 public:
  explicit ExploreAreaVo(std::string area = {}) : area(std::move(area)) {}
  std::string area;

  const ExploreRow& table() const;
  std::string name() const { return table().name; }
  std::string des() const { return table().des; }
  Ref<RewardVo> reward() const;
  std::string passStage() const { return table().passStage; }  // the stage that opens the area
  const Value& enemys() const { return table().enemys; }
  const Value& items() const { return table().items; }
  const Value& level() const { return table().level; }  // minimum monster level for each position
  int monExp(int levelsBelowLeader) const;              // experience that a member gains
  int costTi() const { return table().costTi; }
  int costTime() const { return table().costTime; }  // seconds
  bool unlock() const;
  bool exploreing() const;
  std::string loopBg() const { return table().loopBg; }
  std::string titleBg() const { return table().titleBg; }
  std::string getImgA() const { return "data/img/bg/loopbg_" + loopBg() + "a.jpg"; }
  std::string getImgB() const { return "data/img/bg/loopbg_" + loopBg() + "b.jpg"; }
  std::string getIcon() const { return "data/img/common/explor_map" + titleBg() + ".png"; }
};
