#pragma once
// The keeper whose game runs: identity, currencies and every collection. MasterCenter builds it from the login reply
// and keeps it in step; the rest of the game reaches it as `Master`.
#include <optional>

#include "game/model/server_record.h"

class AchiVo;
class ActivityHistoryVo;
class AlchemyStackVo;
class BagVo;
class ExploreTeamVo;
class HistoryVo;
class MailBoxVo;
class MonsterVo;
class PveInfoVo;
class RoomVo;
class StackVo;
class TaskVo;
class TeamVo;
struct Cost;

// Bonuses that every monster of the keeper adds to its values.
struct MasterGlobalAdd {
  Thousandths atk, def, hp, dex;
};

class MasterVo : public ServerRecord {
 public:
  FIELDS_IN_CPP

  static inline Ref<MasterVo> current;  // the one whose game runs: see master.h
  static constexpr int MOST_TI = 999;   // stamina, with all gifts and potions

  int ap() const;           // battle points of the keeper's side
  int tiMax() const;        // cap of the stamina
  int showExp() const;      // experience inside the level
  int showNextExp() const;  // and how much the level takes; 0 above the last one
  bool levelDue() const;    // the experience is enough for the next one
  int passDay() const;      // day of play, 1 on the day of creation
  int vipDays() const;      // left as a special keeper

  // Null when there is none.
  Ref<MonsterVo> monster(int64_t monId) const;
  Ref<MonsterVo> bonded(int monType) const;
  std::vector<Ref<MonsterVo>> monstersOf(const std::vector<int64_t>& ids) const;  // without those that are gone
  Ref<TaskVo> task(int taskId) const;
  Ref<TaskVo> task(const std::string& typeId) const;  // offered or received
  bool inTeam(int64_t monId) const;
  bool canPay(const Cost& cost) const;

  int id = 0;
  std::string name, farmName;
  int avatar = 0;
  std::optional<std::vector<std::string>> avatars;  // owned portraits; none until fetched
  std::vector<std::string> newAvatars;              // not seen yet
  std::vector<int> newSpecies;                      // in the library since the login, and not looked at yet
  std::vector<Ref<MonsterVo>> monsters;
  std::vector<Ref<ExploreTeamVo>> exploreTeams;
  Ref<BagVo> bag;
  std::vector<Ref<StackVo>> stacks;
  std::vector<Ref<TeamVo>> teams;
  std::vector<Ref<AlchemyStackVo>> alchemyStacks;
  std::vector<Ref<TaskVo>> tasks;
  std::vector<Ref<RoomVo>> rooms;
  std::vector<Ref<AchiVo>> achis, achispass;  // open, finished
  std::string curBattleTeam = "teamA";
  int curCityId = 0;  // 0: on the farm, never left it
  Ref<HistoryVo> history;
  Ref<ActivityHistoryVo> activityHistory;
  Ref<MailBoxVo> mailBox;
  int64_t timeTi = 0;                              // second from which the next point of stamina counts
  std::map<std::string, double> randomEventTimer;  // by timer name, milliseconds
  std::map<std::string, std::string> randomEvent;  // by timer name, the event that waits
  Ref<PveInfoVo> pveInfo;                          // none until the arena is loaded
  MasterGlobalAdd globalAdd;
  double vipTime = 0, createTime = 0;  // milliseconds
  int level = 1, money = 0, ke = 0, ti = 0, exp = 0;

 protected:
  void created() override;  // an empty record: level 1 with full stamina
};

// The rows of the keeper that there is one of each, as the login reply names them and the server stores them.
class MasterRows : public ServerRecord {
 public:
  explicit MasterRows(MasterVo& master) : master(master) {}
  FIELDS_IN_CPP
  MasterVo& master;
};

// What the character screen shows of a keeper before the game is loaded.
struct MasterInfoVo : ServerRecord {
  FIELDS(ServerRecord, masterId, millis(createTime), roleName, avatar, level)

  int masterId = 0;       // 0: the account has no keeper on this server
  double createTime = 0;  // seconds
  std::string roleName;
  int avatar = 0, level = 0;
  void loadMasterInfoData(const Value& record) {  // none: there is no keeper
    masterId = 0;
    read(record);
  }
};
