#pragma once
// What a keeper has from the start and can add to: slots, rooms, teams, forging stations, expedition teams, letters.
// Nothing here is paid for.
#include "server/keeper.h"

// A new keeper of the account, with what the tutorial needs, entered but not yet saved.
std::unique_ptr<Keeper> createKeeper(Database& database, int account, const std::string& name, int avatar);
bool nameIsTaken(Database& database, const std::string& name);

StackVo& addStack(Keeper& keeper, int openType, int position);
RoomVo& addRoom(Keeper& keeper, int openType);
TeamVo& teamNamed(Keeper& keeper, const std::string& name);  // an arena's is made when it is first named
AlchemyStackVo& addStation(Keeper& keeper);
ExploreTeamVo& addExpeditionTeam(Keeper& keeper);
void sendLetter(Keeper& keeper, const Value& letter);                      // title, content, reward
void postReward(Keeper& keeper, const Value& title, const Value& reward);  // one that nobody fetched
