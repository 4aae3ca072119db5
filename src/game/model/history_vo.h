#pragma once
// What the keeper has done and unlocked, and which quests open which parts of the game. It is filled from the login
// reply and then updated by the centres when replies arrive.
#include "game/model/game_math.h"
#include "game/model/server_record.h"
#include "game/tables/named_rows.h"

class HistoryVo : public ServerRecord {
 public:
  using Levels = std::array<bool, 4>;  // the index is the difficulty level, 1 to 3

  FIELDS_IN_CPP

  // Numbers of slots and rooms bought with gold and with gems (`ke`). The next price in gold only depends on the number
  // bought with gold, and the same applies to gems.
  int numAddStack() const;
  int numKeAddStack() const;
  int numAddRoom() const;
  int numKeAddRoom() const;

  bool isStagePass(const std::string& stage, int level = 1) const;
  bool isStageUnlock(const std::string& stage, int level = 1) const;
  int countStars(int city = -1) const;  // -1: all towns together
  bool knowsMonster(int type) const;    // raised or received as a grown monster
  bool knowsEquip(int type) const;      // owned at least once
  bool ownsSkin(int type) const;
  // `id` is a step of the tutorial or a mark (guide_ids.h)
  bool guided(const std::string& id) const { return guide_record.contains(id); }

  int getNumFeedMonster(int type) const;
  int getNumKillMonster(int type) const;
  int getFeedLevel(int type) const;  // the keeper's proficiency in breeding this type
  int getFeedExpNext(int type) const;
  int getFeedExpCurrent(int type) const;

  bool openRandomEvent() const { return passed("1001005"_task) || GameMath::ModeTrace; }
  bool openFarmBuild() const { return passed("1001011"_task); }
  bool openBar() const { return passed("1001006"_task); }
  bool openExplore() const { return passed("1001008"_task) || GameMath::ModeTrace; }
  bool openMine() const { return reached("10010075"_task, 1) || GameMath::ModeTrace; }
  bool openHardMode() const { return reached("1001011"_task, 2); }
  bool openPve() const { return passed("2002009"_task) || GameMath::ModeTrace; }
  bool openKeGacha() const { return passed("1001006"_task); }
  bool openAlchemy() const { return passed("10010075"_task); }
  bool openShop() const { return reached("10010061"_task, 1); }
  bool openXiehuiTool() const { return passed("10010076"_task); }
  bool openSLMZX() const { return passed("1003008"_task); }
  bool openMarket() const { return passed("1001002"_task); }

  // Usually 1. It is 2 if the server has refused the second part of the login data: then there are no world bosses.
  static inline int voVersion = 1;

  int numAddMoney = 0;
  int numChicken = 2;
  int countMonster = 1, countRoom = 1;
  int countBattle = 0;
  std::string guide_main = "firstStory";
  int pullMenu = 0;
  std::vector<int> monLib;   // types of grown monsters that the keeper has had
  int64_t loopTaskTime = 0;  // seconds
  int loopTaskNum = 0;
  std::map<std::string, int> shopNum;
  int payPoint = 0;
  std::map<std::string, int> payTypeDayCount;
  std::map<int, int> numFeedMonsters, numKillMonsters;  // by monster type
  std::set<std::string> passStory;
  std::map<std::string, Levels> unlockStage, passStage;
  // By quest. Any value keeps the quest from being offered again, but only true counts as passed.
  std::map<std::string, bool> passTask;
  std::vector<int> passAchi;
  std::map<std::string, bool> unlockTask;
  std::set<int> unlockCity;
  std::vector<std::string> equipLib;  // types of all equipment ever owned, as text
  std::set<std::string> guide_record;
  std::map<int, std::vector<int>> loopTask;  // types of the commissions on offer, by town
  std::map<std::string, int> payTypeCount;
  std::set<std::string> payGiftTypes;
  std::map<std::string, Value> exchangeNum;  // the server's records of past exchanges, by exchange id
  std::vector<int> unlockSkins;
  std::vector<Value> timeEggItems;

 protected:
  void wasRead() override;

 private:
  bool passed(const char* task) const { return passTask.contains(task); }
  bool reached(const char* task, int step) const;  // passed, or received and at this step or a later one
};

// Daily gift, check-in, weekly activities, and rewards that can be taken once.
class ActivityHistoryVo : public ServerRecord {
 public:
  FIELDS_IN_CPP

  double dailyGiftCheckTime = 0;  // seconds
  int dailyGiftLevel = 1, dailyGiftCount = 0, dailyGiftSignCount = 0;
  int dailyCheckCount = 0;
  double dailyCheckTime = 0, vipCheckTime = 0;  // milliseconds
  double resetPveTime = 0;
  int64_t getStageRewardTime = 0;  // seconds
  std::map<std::string, Value> weekTaskStatus;
  std::vector<std::string> stageRewardStatus;
};
