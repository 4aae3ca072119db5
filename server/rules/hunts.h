#pragma once
// A keeper's day against a world boss: attempts, damage, and the reward for it.
#include "server/keeper.h"

// What the house rules say of a boss: a word of its own, or the one for all.
const Value& bossRule(const std::string& bossId, const char* key);
bool comesToday(const std::string& bossId);

// The hours in which a boss is there.
struct BossHours {
  explicit BossHours(const std::string& bossId);
  int64_t from, until;  // today, in seconds
  double byRivals;      // the share of its life that they have taken by now; above 1 when they alone have beaten it
};
int64_t wornByKeepers(Database& database, const std::string& bossId);  // today; blows at a beaten one don't count
double shareOfRivals(Database& database, const std::string& bossId);   // stands still once it is beaten

// Today's. What the day before earned and wasn't taken goes into the mailbox first.
Sheet& huntOf(Keeper& keeper, const std::string& bossId);
Value huntReward(const Sheet& hunt);
void postUnclaimedHunts(Keeper& keeper);
