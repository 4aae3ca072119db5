#pragma once
// The keeper's way through quests and commissions.
#include "game/rules/rule.h"

class MonsterVo;
class TaskStepVo;
class TaskVo;

bool isOpenQuest(const std::string& type);    // there is one, and it isn't closed
bool canBeginQuest(const std::string& type);  // and it is neither held nor passed

struct HandIn {  // what a step has asked for, if it keeps that
  const TaskStepVo& step;
  std::vector<int64_t> ids;  // of the monsters, where it asks for grown ones
  const char* refusal() const;
  Cost price() const;
  std::vector<Ref<MonsterVo>> leaving() const;
  void apply() const;
};

std::string passQuest(const Ref<TaskVo>& quest);  // gives the name of a city that this opens, or an empty text

struct TakeCommission {
  int city, type;
  const char* refusal() const;
  void apply() const;
};
