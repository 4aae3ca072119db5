#pragma once
// A simulated player, who begins with a new keeper and uses the server's own operations and real battles. The player
// follows the quests, tries each stage that opens, repeats the stage that drops missing items, hatches eggs, feeds
// surplus monsters to the team, raises its potential, forges and wears equipment, sends an expedition, takes
// commissions, fights in the arena and hunts bosses. At the first try, the player only watches a battle. After a
// defeat, the player chooses a team by its elements and gives the orders that a character has suggested. The player
// never spends real money, so everybody can get as far.
#include <map>
#include <set>

#include "balancing/trial.h"
#include "game/model/battle/battle_data.h"
#include "server/keeper.h"

class TaskVo;
struct StageLevelRow;

class Player {
 public:
  explicit Player(uint64_t seed);
  void visit(int day, int hour, int minutes);

  struct Meeting {  // the tries at a battle until it is first won
    std::string name;
    int level = 0, tries = 0;
    bool won = false;
    int day = 0, fight = 0, keeperLevel = 0;  // at the last try
    std::string team = {};
  };
  std::vector<Meeting> meetings;
  int fights = 0;
  // Statistics of repeated stages. `levels` is the sum of the enemies' levels. `below` is the sum of the differences to
  // the highest level among the stages that the player could have repeated.
  struct Harvest {
    int fights = 0, levels = 0, below = 0;
    std::map<std::string, int> stages = {};
  } harvest;
  // Minutes of the first evening. firstLeap: the time until a monster was raised above the highest level that it can
  // reach without potential. longestRest: the longest time in which neither the team nor the keeper grew, no quest
  // ended, no species was new and no battle was won for the first time.
  double firstLeap = 0, longestRest = 0;
  static constexpr auto TEAM = "teamA";
  std::vector<Ref<MonsterVo>> team(const std::string& name = TEAM) const;
  std::string teamText() const;  // stars and level of each monster: " 2*10 1*9"

 private:
  struct Stage {
    std::string id;
    int depth = 0;
    const StageLevelRow& row() const;
    std::string name() const { return id + "/" + std::to_string(depth); }
  };
  // Runs an operation of the server. Returns null if the server refuses it. Changes that the operation made before the
  // refusal aren't rolled back here, so callers must first check that it will succeed.
  Value request(const std::string& path, std::initializer_list<std::pair<std::string, Value>> body = {});
  void wait(double seconds);
  void noteGrowth(double minute);

  // player_ranch.cpp
  void collectGifts();
  void tendRanch();
  void hatch();
  void formTeam(const std::string& name, int against = 0);  // prefers monsters that beat this element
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
  bool isReadyFor(const std::string& name, const Value& battle) const;
  Value fight(const std::string& name, const Value& battle);  // returns the report, or nothing after a loss
  Trial::Outcome fightOut(const Ref<BattleVo>& battle, const std::function<void(BattleGround&)>& order = {});
  Value reportOf(bool won, const BattleRecords& records, const std::string& teamName = TEAM) const;

  Database database_;
  std::unique_ptr<Keeper> keeper_;
  int64_t nowMs_;
  int day_ = 0, wins_ = 0;
  double grown_ = 0, grownAt_ = 0;
  // lacking_: items that the team lacks. wanted_: items and species that quests require.
  std::set<int> lacking_, wanted_;
  std::map<std::string, int> againAtWins_, winsInARow_;
  std::map<std::string, BattleRecords> records_;
};
