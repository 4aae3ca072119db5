#pragma once
// The game's records as the rows from which the game builds them: the way back of MasterCenter::loadMasterData. They
// serve the replies and the database alike.
#include "runtime/core/value.h"

struct Abilities;
class AlchemyStackVo;
class ExploreTeamVo;
class ItemVo;
class MasterVo;
class MonsterVo;
class RoomVo;
class StackVo;
class TaskVo;
class TeamVo;

Value rowOf(const MonsterVo& mon);
Value rowOf(const ItemVo& item);
Value rowOf(const StackVo& stack);
Value rowOf(const RoomVo& room);
Value rowOf(const TeamVo& team);
Value rowOf(const TaskVo& task);
Value rowOf(const AlchemyStackVo& station);
Value rowOf(const ExploreTeamVo& team);
Value rowOf(const Abilities& abilities);  // all eighteen

// The members of the login reply that there is one of.
Value masterRow(const MasterVo& master);
Value bonusRow(const MasterVo& master);  // globalAtk and so on
Value historyRow(const MasterVo& master);
Value secondRow(const MasterVo& master);
Value activityRow(const MasterVo& master);
Value payRow(const MasterVo& master);
Value eventTimersRow(const MasterVo& master);
Value eventsRow(const MasterVo& master);
