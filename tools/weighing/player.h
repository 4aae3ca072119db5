#pragma once
// A player who begins with a new keeper and plays by the server's own operations, with real fights. They follow the
// quests, try each stage that opens, repeat the one that drops what they lack, hatch eggs, feed the spare monsters to
// the team, raise its potential, forge and wear equipment, send an expedition, take commissions, fight in the arena and
// hunt the boss. They only watch a fight at first; after a defeat they mind the elements, and give the one order that
// somebody there has asked for. They never pay: whatever they reach, anybody can.
#include <map>
#include <set>

#include "game/model/battle/battle_data.h"
#include "server/keeper.h"
#include "weighing/trial.h"

class TaskVo;
struct StageLevelRow;

class Player {
 public:
  explicit Player(uint64_t seed);
  void visit(int day, int hour, int minutes);

  struct Meeting {  // with a battle, until it is first won
    std::string name;
    int level = 0, tries = 0;
    bool won = false;
    int day = 0, fight = 0, keeperLevel = 0;  // at the last try
    std::string team = {};
  };
  std::vector<Meeting> meetings;
  int fights = 0;
  // Of the enemies in stages that were fought again, and how far those lay below the highest that were ever beaten.
  struct Harvest {
    int fights = 0, levels = 0, below = 0;
    std::map<std::string, int> stages = {};
  } harvest;
  // Minutes of the first evening: until somebody passed the first highest level, and the longest in which neither the
  // team nor the keeper grew, no quest ended, no species was new and no battle was won for the first time.
  double firstLeap = 0, longestRest = 0;
  static constexpr auto TEAM = "teamA";
  std::vector<Ref<MonsterVo>> team(const std::string& name = TEAM) const;
  std::string teamText() const;  // stars and levels: " 2*10 1*9"

 private:
  struct Stage {
    std::string id;
    int depth = 0;
    const StageLevelRow& row() const;
    std::string name() const { return id + "/" + std::to_string(depth); }
  };
  // None: refused. Nothing is rolled back here, so what could be refused halfway is checked before.
  Value ask(const std::string& path, std::initializer_list<std::pair<std::string, Value>> body = {});
  void wait(double seconds);
  void noteGrowth(double minute);

  // player_ranch.cpp
  void collectGifts();
  void tendRanch();
  void hatch();
  void formTeam(const std::string& name, int against = 0);  // an element
  void feedSpares();
  void raisePotential(MonsterVo& mon);
  void spend();
  void explore();
  bool use(int itemType);
  bool obtain(int itemType, int num);

  // player_day.cpp
  void takeCommissions();
  void fightInArena();
  void huntBosses();
  void forge();
  void equip();

  // player.cpp
  bool pursueQuests();
  bool pursue(TaskVo& task);
  bool meetNewStage();
  bool repeatStage();
  std::vector<Stage> openStages(bool passed) const;
  double useOf(const Stage& stage) const;
  bool fightStage(const Stage& stage);
  bool dares(const std::string& name, const Value& battle) const;
  Value fight(const std::string& name, const Value& battle);  // the report; none after a loss
  Trial::Outcome fightOut(const Ref<BattleVo>& battle, const std::function<void(BattleGround&)>& order = {});
  Value reportOf(bool won, const BattleRecords& records, const std::string& teamName = TEAM) const;

  Database database_;
  std::unique_ptr<Keeper> keeper_;
  int64_t nowMs_;
  int day_ = 0, wins_ = 0;
  double grown_ = 0, grownAt_ = 0;
  std::set<int> lacking_, wanted_;  // items for the team; items and species for quests
  std::map<std::string, int> againAtWins_, winsInARow_;
  std::map<std::string, BattleRecords> records_;
};
