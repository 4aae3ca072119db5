#pragma once
// A keeper's way through fights, stages, quests and the tutorial.
#include "server/keeper.h"

// A fight is reported only after it was begun, once, and not before it can have been fought. `what` names it:
// "stage 0101 1". Who isn't in `battle`, its record in the tables, doesn't count as beaten.
void beginFight(Keeper& keeper, const std::string& what, const Value& battle);
bool endFight(Keeper& keeper, const std::string& what, const Value& report);  // whether it was won, which counts
void winFight(Keeper& keeper, const std::string& what, const Value& report);  // refuses one that was lost
std::string stageFight(const std::string& stage, int level);
Value trainFighters(Keeper& keeper, const Value& report, int exp);  // `monsterExpInfos`

void openStage(const std::string& stage, int level = 1);
void markStagePassed(const std::string& stage, int level);  // and opens what follows
// Costs, reward and experience of a won stage, as the members of the reply; the reward stands under `rewardKey`.
Value winStage(Keeper& keeper, const std::string& stage, int level, const Value& report, const char* rewardKey);

bool offerQuest(const std::string& type);  // false when it is closed, or was offered before
TaskVo& beginQuest(Keeper& keeper, const std::string& type);
void advanceQuest(TaskVo& task);
struct Following {
  Value::List begun, offered;  // rows, and types
};
Following syncWithQuests(Keeper& keeper);  // to all that passed ones lead to
// Where a keeper stands in each quest is kept by the step's name, too: later tables may have new steps before it.
void noteQuestSteps(Keeper& keeper);
void findQuestSteps(Keeper& keeper);
Value completeQuest(Keeper& keeper, Ref<TaskVo> task);  // the members of the reply

void reachTutorialStep(const std::string& step);  // all before it are done
void levelUp(Keeper& keeper);                     // as far as the experience goes
