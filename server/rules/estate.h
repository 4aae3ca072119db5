#pragma once
// Creates keepers and adds to what they own: slots, rooms, teams, forging stations, expedition teams and letters. These
// functions charge nothing.
#include "server/keeper.h"

// Creates a keeper for the account, with everything that the tutorial requires. Calls enter(), but not save().
std::unique_ptr<Keeper> createKeeper(Database& database, int account, const std::string& name, int avatar);
bool nameIsTaken(Database& database, const std::string& name);

StackVo& addStack(Keeper& keeper, int openType, int position);
RoomVo& addRoom(Keeper& keeper, int openType);
TeamVo& teamNamed(Keeper& keeper, const std::string& name);  // creates an arena's team at its first use
AlchemyStackVo& addStation(Keeper& keeper);
ExploreTeamVo& addExpeditionTeam(Keeper& keeper);
void sendLetter(Keeper& keeper, const Value& letter);                      // `letter`: {title, content, reward}
void postReward(Keeper& keeper, const Value& title, const Value& reward);  // mails a reward that wasn't claimed in time
