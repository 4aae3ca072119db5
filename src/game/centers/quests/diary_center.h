#pragma once
// The diary: which stories the keeper has seen, and the stories of a quest for replaying them.
#include "runtime/core/value.h"

class DiaryCenter : public Singleton {
 public:
  static Ref<DiaryCenter> getIns();

  struct Story {
    std::string story;
    Value para;  // values of the story's variables: itemNum, itemName, monName
  };

  void autoCheckPassStory();  // marks the stories of all completed steps as seen
  std::vector<Story> getTaskAllStory(const std::string& taskTypeId);  // also marks them as seen
  const Value& getDiaryCg() const;
};
