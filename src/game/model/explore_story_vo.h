#pragma once
// The log of an expedition, told from the team's record alone: the same seeds always give the same log. The clock only
// decides how much of it is shown.
#include "runtime/core/value.h"

class ExploreAreaVo;
class ExploreTeamVo;
class MonsterVo;
struct ExploreTextRow;

struct ExploreStoryEventVo {
  int64_t time = 0;  // seconds; when the line is shown
  std::string text;
  int itemFlag = -1;  // the reward that it hands out
  int64_t monId = 0;  // who speaks; 0: the narrator
  int face = -1;      // shown over the speaker; the narrator's over all
};

class ExploreStoryVo : public Object {
 public:
  Ref<ExploreTeamVo> team;
  Ref<ExploreAreaVo> area;
  std::vector<ExploreStoryEventVo> events;  // as they were made, not by time
  std::vector<Ref<Object>> rewards;         // items, then monsters
  bool builded = false;

  void buildEvents();
  using Lines = Value ExploreTextRow::*;
  std::string getMonText(const MonsterVo& mon, Lines textType, const std::string& role = "ld",
                         double randomSeed = 0.5) const;
  int curTag() const;  // the first line that is still to come
  std::string makeText(bool all = false) const;
  std::vector<Ref<Object>> makeItem(bool all = false) const;
};
