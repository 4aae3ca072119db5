#pragma once
// A keeper's progress in fights, stages, quests and the tutorial.
#include "server/keeper.h"

// The result of a fight is accepted once, after beginFight(), and not before the fight can be over. `what` identifies
// the fight, for example "stage 0101 1". `battle` is the fight's record in the tables: it lists the enemies that can be
// counted as beaten.
void beginFight(Keeper& keeper, const std::string& what, const Value& battle);
bool endFight(Keeper& keeper, const std::string& what, const Value& report);  // true if won; counts the win
void winFight(Keeper& keeper, const std::string& what, const Value& report);  // refuses a lost fight
std::string stageFight(const std::string& stage, int level);
Value trainFighters(Keeper& keeper, const Value& report, int exp);  // returns `monsterExpInfos`

void openStage(const std::string& stage, int level = 1);
void markStagePassed(const std::string& stage, int level);  // also opens the next stages
// Charges the costs of a won stage, and gives the reward and the experience. Returns the members of the reply, with the
// reward under `rewardKey`.
Value winStage(Keeper& keeper, const std::string& stage, int level, const Value& report, const char* rewardKey);

bool offerQuest(const std::string& type);  // returns false if the quest is closed or was offered before
TaskVo& beginQuest(Keeper& keeper, const std::string& type);
void advanceQuest(TaskVo& task);
struct FollowingQuests {
  Value::List begun, offered;  // rows of the begun quests, types of the offered ones
};
FollowingQuests syncWithQuests(Keeper& keeper);  // begins or offers all quests that follow passed ones
// Store and restore the current step of each quest by its name. Its number isn't enough, because newer tables may have
// additional steps before it.
void noteQuestSteps(Keeper& keeper);
void findQuestSteps(Keeper& keeper);
Value completeQuest(Keeper& keeper, Ref<TaskVo> task);  // returns the members of the reply

void reachTutorialStep(const std::string& step);  // marks all steps before it as done
void levelUp(Keeper& keeper);                     // as far as the experience allows
