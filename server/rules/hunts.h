#pragma once
// A keeper's day against a world boss: attempts, damage, and the reward for it.
#include "server/keeper.h"

// The hours in which bosses are there, today.
struct BossHours {
  BossHours();
  int64_t from, until;  // in seconds
  double passed;        // 0 before them, 1 after
};

// Today's. What the day before earned and wasn't taken goes into the mailbox first.
Sheet& huntOf(Keeper& keeper, const std::string& bossId);
Value huntReward(const Sheet& hunt);
void postUnclaimedHunts(Keeper& keeper);
