#pragma once
// Every battle of the tables, and the team that a keeper usually brings to it. Matches in the arenas, too.
#include <functional>

#include "runtime/core/value.h"

class BattleGround;
class BattleVo;

struct TableBattle {
  static std::vector<TableBattle> all();  // of stages, mine and dungeon among them, of quests and of bosses

  int level() const;         // of its enemies, which is that of the team that should meet them
  int element() const;       // of more than two thirds of them; 0 when no choice of elements helps
  int depth() const;         // of a stage, 1 to 3; else 1
  int aim() const;           // wins in a hundred that are right for the usual team
  bool needsOrders() const;  // who only watches loses
  // For Trial::eachFrame: gives the orders that decide the fight, after the words that ask for them. None: nobody asks.
  std::function<void(BattleGround&)> order() const;
  // Makes a keeper `Master` whose team has that level, and is as large and as rare as `tools/balance weeks` finds it by
  // then. The seed picks the species, as far as possible of the element that beats most enemies, or of the one that
  // they beat.
  enum Choice { ANY, FITTING, WRONG };
  void enterTeam(uint64_t seed, Choice choice = ANY) const;
  Ref<BattleVo> assemble(uint64_t seed, Choice choice = ANY) const;  // against that team

  std::string id = {}, name = {};  // "0103" and "0103/2"
  Value record;
  bool hunt = false;  // of a boss: the damage counts, and the time is meant to run out
  Value reward = {};  // that the tables name; a hunt's is the server's own
  int monExp = 0;     // for each of the team
};

// A match of `Master`'s team in an arena, against a bot that the game chooses.
Ref<BattleVo> matchWithBot(const std::string& area);
// The same with the usual team of that level, as far as the arena admits it.
Ref<BattleVo> usualMatch(const std::string& area, int level, uint64_t seed);
