#pragma once
// What the keeper's completed quests lead to and the keeper doesn't have yet, as the server is told of it.
#include <set>

#include "runtime/core/value.h"

class TaskScan {
 public:
  static TaskScan ofAllPassed();
  static TaskScan fromRoot();  // the older way: along the completed quests from the first one, closed ones included

  Value::List unlock, receive;  // {prev, taskTypeId} each
  Value::List remove;           // ids of held quests that have been closed

 private:
  void follow(const std::string& typeId, std::set<std::string>& seen);
};
