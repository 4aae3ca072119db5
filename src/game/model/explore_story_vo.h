#pragma once
// The log of an expedition. It is generated from the team's record alone: the same seeds always give the same log. The
// clock only determines how much of the log is shown.
#include "runtime/core/value.h"

class ExploreAreaVo;
class ExploreTeamVo;
class MonsterVo;
struct ExploreTextRow;

struct ExploreStoryEventVo {
  int64_t time = 0;  // time at which the line appears, in seconds
  std::string text;
  int itemFlag = -1;  // index of the reward that this line mentions; -1: none
  int64_t monId = 0;  // id of the monster that speaks; 0: the narrator
  int face = -1;      // emotion (Face) shown over the speaker, or over all monsters if the narrator speaks
};

class ExploreStoryVo : public Object {
 public:
  Ref<ExploreTeamVo> team;
  Ref<ExploreAreaVo> area;
  std::vector<ExploreStoryEventVo> events;  // in the order of creation, not sorted by time
  std::vector<Ref<Object>> rewards;         // items, then monsters
  bool builded = false;

  void buildEvents();
  using Lines = Value ExploreTextRow::*;
  std::string getMonText(const MonsterVo& mon, Lines textType, const std::string& role = "ld",
                         double randomSeed = 0.5) const;
  int curTag() const;  // index of the first line that isn't shown yet
  std::string makeText(bool all = false) const;
  std::vector<Ref<Object>> makeItem(bool all = false) const;
};
