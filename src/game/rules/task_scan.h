#pragma once
// Finds quests that follow from the keeper's completed quests, but that the keeper doesn't have yet. The client then
// requests them from the server.
#include <set>

#include "runtime/core/value.h"

class TaskScan {
 public:
  static TaskScan ofAllPassed();
  // Used instead of ofAllPassed() if the setting useOldNewTaskFunction is true. Follows the completed quests from the
  // first one, including closed ones.
  static TaskScan fromRoot();

  Value::List unlock, receive;  // entries of the form {prev, taskTypeId}
  Value::List remove;           // ids of received quests that have been closed since

 private:
  void follow(const std::string& typeId, std::set<std::string>& seen);
};
