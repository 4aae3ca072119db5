#pragma once
// The expeditions.
#include "runtime/value.h"

class ExploreTeamVo;

class ExploreCenter : public Singleton {
 public:
  static Ref<ExploreCenter> getIns();
  static Ref<ExploreTeamVo> makeTeamByData(const Value& row);
};
