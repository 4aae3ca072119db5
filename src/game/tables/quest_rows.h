#pragma once
// Rows of quests, achievements and random events.
#include "game/tables/rows.h"

struct TaskStepRow : IFields {
  std::string name, des;
  std::string position, npc;      // the place where the step is played, and the character to talk to
  std::string story, afterStory;  // played while the goal is open, and when the step is handed in
  bool auto_ = false;             // the story starts automatically
  std::string statusType;         // kind of goal, with its parameters in statusValue
  Value statusValue;
  std::string passGuide;  // tutorial mark that the keeper needs before the step is shown
  Value condition, battle, reward, unlockStages;

  FIELDS(IFields, name, des, position, npc, story, afterStory, auto_, statusType, statusValue, passGuide, condition,
         battle, reward, unlockStages)
};

struct TaskRow : IFields {
  std::string name, des, des2;  // des2: text on the board of commissions
  int type = 0, taskLevel = 1;
  bool closed = false;
  TaskStepRow startStep;  // shown while the quest is on offer
  Rows<TaskStepRow> steps;
  Value reward;
  Value nextTasks, unlockTasks, unlockStages;  // ids of what becomes available after the quest

  FIELDS(IFields, name, des, des2, type, taskLevel, closed, startStep, steps, reward, nextTasks, unlockTasks,
         unlockStages)
};

struct AchiRow : IFields {
  std::string name, des, tag;
  std::string achiType;  // kind of goal, with its parameters in achiPara
  Value achiPara;
  Value reward, next;   // next: ids of the achievements that open after this one
  bool unlock = false;  // open from the beginning
  bool hide = false;    // hidden until its goal is met

  FIELDS(IFields, name, des, tag, achiType, achiPara, reward, next, unlock, hide)
};

struct EventRow : IFields {
  std::string typeId, des, img, eventType;
  int chance = 0;
  int miniGame = 0;  // id of the mini-game that follows; 0: none
  std::string storyPosition, storyNpc, story;

  FIELDS(IFields, typeId, des, img, eventType, chance, miniGame, storyPosition, storyNpc, story)
};
