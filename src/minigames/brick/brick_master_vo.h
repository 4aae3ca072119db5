#pragma once
// A player's progress in the brick game: coins, heroes and the best result of each stage. A new object is the progress
// of a new player.
#include <array>
#include <map>

#include "runtime/core/value.h"

// The hero's values that the player can raise, in the order of the buttons in the shop.
enum BrickStat { BRICK_HP, BRICK_DEF, BRICK_ATK, BRICK_SPD };
inline constexpr BrickStat BRICK_STATS[] = {BRICK_HP, BRICK_DEF, BRICK_ATK, BRICK_SPD};
inline constexpr const char* BRICK_STAT_KEYS[] = {"hp", "def", "atk", "spd"};  // keys in saves and tables

class BrickMasterVo : public Object {
 public:
  struct Hero {
    std::array<int, 4> levels{1, 1, 1, 1};  // the index is a BrickStat
    bool unlock = false;
  };
  std::map<int, Hero> heroData{{1, {.unlock = true}}, {2, {}}, {3, {}}, {4, {}}};
  std::map<int, int> stageData{{1, 0}};  // the highest reward of each stage
  int money = 100;

  void earn(int coins);
  int getStagePoint(int stage) const;
  bool checkStageFinish(int stage) const { return getStagePoint(stage) > 0; }
  bool checkStageUnlock(int stage) const { return stageData.contains(stage) || checkStageFinish(stage - 1); }
  int getPoint() const;  // the player's score: the sum of the rewards in stageData

  enum Passed { NO_BETTER, FIRST, BETTER };
  Passed passStage(int stage, int pt);

  std::string getData() const;  // returns the save as text
  enum Loaded { CREATED, LOADED, UNREADABLE };
  // Accepts getData()'s text or its decoded value; only changes the progress if it returns LOADED.
  Loaded loadData(const Value& data);
};
