#pragma once
// The checks of tools/balance. docs/balance.md explains their results.
#include <algorithm>

#include "balancing/jobs.h"

constexpr int SURE = 600;  // number of battles after which a result no longer depends on chance

struct Options {
  int fights = 100;  // number of simulated fights for each battle or skill
  int keepers = 4, days = 28;
  bool fair = false;             // calculates the scaleHp with which `wins` percent of the fights are won
  int wins = 0;                  // 0: the percentage intended for the battle
  std::vector<std::string> ids;  // empty: all

  bool includes(const std::string& id) const { return ids.empty() || std::ranges::count(ids, id); }
};

Jobs checkBattles(const Options& options);
Jobs checkMatches(const Options& options);
Jobs checkSkills(const Options& options);
Jobs checkWeeks(const Options& options);
Jobs checkPrices(const Options& options);
