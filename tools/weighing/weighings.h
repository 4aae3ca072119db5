#pragma once
// What tools/balance can weigh; docs/balance.md tells how to read it.
#include <algorithm>

#include "weighing/jobs.h"

constexpr int SURE = 600;  // fights after which a result no longer depends on luck

struct Wishes {
  int fights = 100;  // of each battle or skill, with different seeds
  int keepers = 4, days = 28;
  bool fair = false;
  int wins = 0;                  // in a hundred, which `fair` looks for; none: those that suit the battle
  std::vector<std::string> ids;  // none: all

  bool wants(const std::string& id) const { return ids.empty() || std::ranges::count(ids, id); }
};

Jobs weighBattles(const Wishes& wishes);
Jobs weighMatches(const Wishes& wishes);
Jobs weighSkills(const Wishes& wishes);
Jobs weighWeeks(const Wishes& wishes);
Jobs weighPrices(const Wishes& wishes);
