#pragma once
// The keeper's quests.
#include "runtime/value.h"

class TaskVo;

class TaskCenter : public Singleton {
 public:
  static Ref<TaskCenter> getIns();
  static Ref<TaskVo> getTaskByTaskData(const Value& record);

  // null when there is none; by type: offered or received
  Ref<TaskVo> getTaskById(int id) const;
  Ref<TaskVo> getLocalTaskByTypeId(const std::string& typeId) const;
  Ref<TaskVo> getTaskByType(const std::string& typeId) const { return getLocalTaskByTypeId(typeId); }
  Ref<TaskVo> getProcessTask(const std::string& typeId) const { return getLocalTaskByTypeId(typeId); }
};
