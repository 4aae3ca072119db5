#pragma once
// All battles of the tables, and the team that a keeper usually has for them. Also matches in the arenas.
#include <functional>

#include "runtime/core/value.h"

class BattleGround;
class BattleVo;

struct TableBattle {
  static std::vector<TableBattle> all();  // battles of stages (with mine and dungeon), quests and bosses

  int level() const;         // level of the enemies, and of the team that should fight them
  int element() const;       // element of more than 2/3 of the enemies; 0 if there is none, or if nothing beats it
  int depth() const;         // level of a stage, 1 to 3; otherwise 1
  int aim() const;           // intended wins of the usual team, in percent
  bool needsOrders() const;  // true if the battle should be lost without orders
  // Returns a function for Trial::eachFrame, which gives the orders that decide the battle, after a character has
  // suggested them. Returns an empty function if the battle has no such orders.
  std::function<void(BattleGround&)> order() const;
  // Creates a keeper as `Master`, with a team of the battle's level. The number of monsters and their stars are those
  // that keepers have at this level according to `tools/balance weeks`. The seed selects the species. FITTING prefers
  // the element that beats most enemies, WRONG the element that they beat.
  enum Choice { ANY, FITTING, WRONG };
  void enterTeam(uint64_t seed, Choice choice = ANY) const;
  // Calls enterTeam(), and returns the battle with this team.
  Ref<BattleVo> assemble(uint64_t seed, Choice choice = ANY) const;

  // `id` is the key of the stage, quest or boss: "0103". `name` adds the stage's level, the quest's step or the boss's
  // form: "0103/2".
  std::string id = {}, name = {};
  Value record;
  bool isBoss = false;  // a world boss: usually survives until the time is up; the reward depends on the damage
  Value reward = {};    // from the tables; empty for bosses, whose reward only the server knows
  int monExp = 0;       // experience for each monster of the team
};

// A match of `Master`'s team in an arena, against a bot that the game chooses.
Ref<BattleVo> matchWithBot(const std::string& area);
// Creates a keeper as `Master`, with the usual team of this level as far as the arena allows it. Returns a match of
// this team against a bot.
Ref<BattleVo> usualMatch(const std::string& area, int level, uint64_t seed);
