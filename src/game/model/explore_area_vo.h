#pragma once
// A view of one expedition area.
#include "runtime/core/value.h"

class RewardVo;
struct ExploreRow;

class ExploreAreaVo : public Object {
 public:
  explicit ExploreAreaVo(std::string area = {}) : area(std::move(area)) {}
  std::string area;

  const ExploreRow& table() const;
  std::string name() const;
  std::string des() const;
  Ref<RewardVo> reward() const;
  std::string passStage() const;  // opens it
  const Value& enemys() const;
  const Value& items() const;
  const Value& level() const;               // least monster level by position
  int monExp(int levelsBelowLeader) const;  // what a member learns
  int costTi() const;
  int costTime() const;  // seconds
  bool unlock() const;
  bool exploreing() const;
  std::string loopBg() const;
  std::string titleBg() const;
  std::string getImgA() const;
  std::string getImgB() const;
  std::string getIcon() const;
};
