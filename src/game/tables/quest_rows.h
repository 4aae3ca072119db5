#pragma once
// Rows of quests, achievements and random events.
#include "game/tables/rows.h"

struct TaskStepRow : IFields {
  std::string name, des;
  std::string position, npc;      // where it is played, and with whom
  std::string story, afterStory;  // while its goal is open, and when it is handed in
  bool auto_ = false;             // its story begins by itself
  std::string statusType;         // the kind of goal, and its numbers
  Value statusValue;
  std::string passGuide;  // a mark of the tutorial without which it doesn't show
  Value condition, battle, reward, unlockStages;

  FIELDS(IFields, name, des, position, npc, story, afterStory, auto_, statusType, statusValue, passGuide, condition,
         battle, reward, unlockStages)
};

struct TaskRow : IFields {
  std::string name, des, des2;  // des2: a commission's line on its board
  int type = 0, taskLevel = 1;
  bool closed = false;
  TaskStepRow startStep;  // while it is on offer
  Rows<TaskStepRow> steps;
  Value reward;
  Value nextTasks, unlockTasks, unlockStages;  // ids

  FIELDS(IFields, name, des, des2, type, taskLevel, closed, startStep, steps, reward, nextTasks, unlockTasks,
         unlockStages)
};

struct AchiRow : IFields {
  std::string name, des, tag;
  std::string achiType;  // the kind of goal, and its numbers
  Value achiPara;
  Value reward, next;   // next: ids that open with it
  bool unlock = false;  // open from the beginning
  bool hide = false;    // until its goal is met

  FIELDS(IFields, name, des, tag, achiType, achiPara, reward, next, unlock, hide)
};

struct EventRow : IFields {
  std::string typeId, des, img, eventType;
  int chance = 0;
  int miniGame = 0;  // that follows
  std::string storyPosition, storyNpc, story;

  FIELDS(IFields, typeId, des, img, eventType, chance, miniGame, storyPosition, storyNpc, story)
};
