#pragma once
// The checks of tools/balance. docs/balance.md explains their results.
#include <algorithm>

#include "balancing/jobs.h"

constexpr int SURE = 600;  // battles after which a result no longer depends on chance

struct Options {
  int fights = 100;  // of each battle or skill, with different seeds
  int keepers = 4, days = 28;
  bool fair = false;
  int wins = 0;                  // percentage of wins for `fair`; 0: the one intended for the battle
  std::vector<std::string> ids;  // empty: all

  bool includes(const std::string& id) const { return ids.empty() || std::ranges::count(ids, id); }
};

Jobs checkBattles(const Options& options);
Jobs checkMatches(const Options& options);
Jobs checkSkills(const Options& options);
Jobs checkWeeks(const Options& options);
Jobs checkPrices(const Options& options);
