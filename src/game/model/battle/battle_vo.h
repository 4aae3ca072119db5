#pragma once
// A battle as described by its record in the tables: sides, field, time, script, and conditions to win or lose. It
// reads a copy of the record, so that the tables never change. BattleCenter adds the keeper's side; BattleGround is
// built from the result.
#include "game/model/battle/battle_team_vo.h"
#include "runtime/core/geometry.h"

class RewardVo;

struct BattleModeType {
  static constexpr int NORMAL = 0, PVE = 1, BOSS = 2;  // PVE: the arena
};
struct WinType {
  static constexpr int NO_ENEMY_LEFT = 1, HOLD_OUT = 2, ANY_TARGET = 3, ALL_TARGETS = 4;
};
struct LoseType {  // the first two apply to all battles, listed or not
  static constexpr int NOBODY_LEFT = 1, TIME_OUT = 2, ANY_PROTECTED = 3, ALL_PROTECTED = 4;
};

struct BattleFieldVo {  // records in the order of the tables
  Value::List mapPoints, mapAreas, mapObjects;
};

class BattleVo : public Object, public IFields {
 public:
  static constexpr const char* BATTLEFIELD = "area_battlefield";

  void buildByObject(const Value& record);      // call only once
  void addTeam(const Ref<BattleTeamVo>& team);  // getTeam() then finds the side by its number
  Ref<BattleTeamVo> getTeam(int team) const;    // null if there is no such side
  void fixMonTeamBeforeBuild();                 // moves each unit to the side whose number it has
  void initPve();  // scales hit points and action points for the arena; call after all sides are added

  std::string getTeamWaitPointName(int team) const;  // a random one of the side's waiting points; empty if it has none
  static Rect rectOf(const Value& pointOrArea);
  Rect battlefield() const { return rectOf(mapAreas[BATTLEFIELD]); }
  int64_t getTempMID();  // for units without an id: 101, 102, … except ids of the keeper's monsters
  bool winsBy(int type) const;
  bool losesBy(int type) const;

  std::string battleBgm() const { return getBgm(bgm); }
  static std::string getBgm(const std::string& bgm);
  bool rollmapMode() const;  // true if the field is wider than the screen and scrolls

  std::string groundType = "1", bgm = "1";
  int time = 300;  // seconds
  bool hideTeamMon = false;
  int battleMode = BattleModeType::NORMAL;
  double scaleAbility = 1, scaleHp = 1;
  Value::List controller, triggers;
  std::vector<int> winType{WinType::NO_ENEMY_LEFT}, loseType{LoseType::NOBODY_LEFT, LoseType::TIME_OUT};
  FIELDS_IN_CPP

  Ref<RewardVo> reward;  // null in the arena
  BattleFieldVo battleFieldVo;
  Value mapPoints, mapAreas, mapObjects;  // the records of battleFieldVo, by id
  int protectMaxNum = 0, protectNum = 0, destroyMaxNum = 0, destroyNum = 0;
  std::vector<Ref<BattleTeamVo>> teams;  // the first one in the record is the enemy
  std::map<int, Ref<BattleTeamVo>> teamDic;

 private:
  void readField(const Value& field);
  int64_t lastTempMid_ = 100;
  bool pve_ = false;
};
