#pragma once
// The keeper who is logged in: identity, currencies and all collections. MasterCenter builds the record from the login
// reply and keeps it up to date. The rest of the game uses it as `Master`.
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

// Bonuses that each monster of the keeper adds to its attributes.
struct MasterGlobalAdd {
  Thousandths atk, def, hp, dex;
};

class MasterVo : public ServerRecord {
 public:
  FIELDS_IN_CPP

  static inline Ref<MasterVo> current;  // the keeper who is logged in: see master.h
  static constexpr int MOST_TI = 999;   // limit of stamina, including gifts and potions

  int ap() const;           // action points at the start of a battle
  int tiMax() const;        // limit up to which stamina refills
  int showExp() const;      // experience since the current level began
  int showNextExp() const;  // experience from the current level to the next; 0 above the highest level
  bool levelDue() const;    // there is enough experience for the next level
  int passDay() const;      // day of play; the day of creation is 1
  int vipDays() const;      // days left as a special keeper

  // These return null if there is no match.
  Ref<MonsterVo> monster(int64_t monId) const;
  Ref<MonsterVo> bonded(int monType) const;
  std::vector<Ref<MonsterVo>> monstersOf(const std::vector<int64_t>& ids) const;  // skips ids of monsters that are gone
  Ref<TaskVo> task(int taskId) const;
  Ref<TaskVo> task(const std::string& typeId) const;  // includes quests that are only on offer
  bool inTeam(int64_t monId) const;
  bool canPay(const Cost& cost) const;

  int id = 0;
  std::string name, farmName;
  int avatar = 0;
  std::optional<std::vector<std::string>> avatars;  // owned portraits; empty until they are loaded
  std::vector<std::string> newAvatars;              // portraits that the player hasn't looked at yet
  // Types that are new in the library since the login and that the player hasn't looked at yet.
  std::vector<int> newSpecies;
  std::vector<Ref<MonsterVo>> monsters;
  std::vector<Ref<ExploreTeamVo>> exploreTeams;
  Ref<BagVo> bag;
  std::vector<Ref<StackVo>> stacks;
  std::vector<Ref<TeamVo>> teams;
  std::vector<Ref<AlchemyStackVo>> alchemyStacks;
  std::vector<Ref<TaskVo>> tasks;
  std::vector<Ref<RoomVo>> rooms;
  std::vector<Ref<AchiVo>> achis, achispass;  // open achievements, and those whose reward was claimed
  std::string curBattleTeam = "teamA";
  int curCityId = 0;  // the town that the keeper visited last; 0: none yet
  Ref<HistoryVo> history;
  Ref<ActivityHistoryVo> activityHistory;
  Ref<MailBoxVo> mailBox;
  int64_t timeTi = 0;                              // time from which the next point of stamina counts, in seconds
  std::map<std::string, double> randomEventTimer;  // in milliseconds, by name of the timer
  std::map<std::string, std::string> randomEvent;  // id of the waiting event, by name of its timer
  Ref<PveInfoVo> pveInfo;                          // null until the arena is loaded
  MasterGlobalAdd globalAdd;
  double vipTime = 0, createTime = 0;  // milliseconds
  int level = 1, money = 0, ke = 0, ti = 0, exp = 0;

 protected:
  void created() override;  // a new keeper has level 1 and full stamina
};

// The keeper's records that exist only once, under the names that the login reply uses. The server stores them in the
// same form.
class MasterRows : public ServerRecord {
 public:
  explicit MasterRows(MasterVo& master) : master(master) {}
  FIELDS_IN_CPP
  MasterVo& master;
};

// The keeper's data on the character screen, before the game is loaded.
struct MasterInfoVo : ServerRecord {
  FIELDS(ServerRecord, masterId, millis(createTime), roleName, avatar, level)

  int masterId = 0;       // 0: the account has no keeper on this server
  double createTime = 0;  // seconds
  std::string roleName;
  int avatar = 0, level = 0;
  void loadMasterInfoData(const Value& record) {  // `record` is null if there is no keeper
    masterId = 0;
    read(record);
  }
};
