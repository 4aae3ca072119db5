#pragma once
// A keeper's hunt of a world boss, which lasts one day: attempts, damage and reward. Rivals, which are simulated
// players (rivals.h), fight the same boss.
#include "server/keeper.h"

// Returns a value of the house rules for a boss: the boss's own, or else the common one.
const Value& bossRule(const std::string& bossId, const char* key);
bool comesToday(const std::string& bossId);

// The hours in which a boss can be fought.
struct BossHours {
  explicit BossHours(const std::string& bossId);
  int64_t from, until;  // today, in seconds
};
// Returns the hit points that players have taken from the boss today. Hits on a beaten boss don't count.
int64_t damageByPlayers(Database& database, const std::string& bossId);
// Returns the share of the hit points that the rivals would have taken by now, at an even pace from the moment the boss
// wakes to the end of its hours. Above 1 if the rivals alone have beaten the boss.
double expectedRivalsShare(Database& database, const std::string& bossId);
// Returns the share of the hit points that the rivals have taken. It no longer grows once the boss is beaten.
double shareOfRivals(Database& database, const std::string& bossId);

// Returns today's hunt. If the reward of an earlier day wasn't claimed, it is first sent to the mailbox.
ServerData& huntOf(Keeper& keeper, const std::string& bossId);
Value huntReward(const ServerData& hunt);
void postUnclaimedHunts(Keeper& keeper);
