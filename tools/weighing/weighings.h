#pragma once
// The checks of tools/balance. docs/balance.md explains their results.
#include <algorithm>

#include "weighing/jobs.h"

constexpr int SURE = 600;  // battles after which a result no longer depends on chance

struct Wishes {
  int fights = 100;  // of each battle or skill, with different seeds
  int keepers = 4, days = 28;
  bool fair = false;
  int wins = 0;                  // percentage of wins for `fair`; 0: the one intended for the battle
  std::vector<std::string> ids;  // empty: all

  bool wants(const std::string& id) const { return ids.empty() || std::ranges::count(ids, id); }
};

Jobs weighBattles(const Wishes& wishes);
Jobs weighMatches(const Wishes& wishes);
Jobs weighSkills(const Wishes& wishes);
Jobs weighWeeks(const Wishes& wishes);
Jobs weighPrices(const Wishes& wishes);
