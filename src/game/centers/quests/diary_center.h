#pragma once
// The diary: which stories the keeper has seen, and a quest's stories for a replay.
#include "runtime/core/value.h"

class DiaryCenter : public Singleton {
 public:
  static Ref<DiaryCenter> getIns();

  struct Story {
    std::string story;
    Value para;  // its variables: itemNum, itemName, monName
  };

  void autoCheckPassStory();                                          // marks as seen what the quests have come past
  std::vector<Story> getTaskAllStory(const std::string& taskTypeId);  // and marks them
  const Value& getDiaryCg() const;
};
