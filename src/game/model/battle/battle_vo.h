#pragma once
// One battle as its record in the tables describes it: sides, field, time, script, and how it is won or lost. It reads
// a copy, so the tables never change. BattleCenter adds the keeper's side; the field is built from it.
#include "game/model/battle/battle_team_vo.h"
#include "runtime/core/geometry.h"

class RewardVo;

struct BattleModeType {
  static constexpr int NORMAL = 0, PVE = 1, BOSS = 2;  // PVE: the arena
};
struct WinType {
  static constexpr int NO_ENEMY_LEFT = 1, HOLD_OUT = 2, ANY_TARGET = 3, ALL_TARGETS = 4;
};
struct LoseType {  // the first two hold whether a battle names them or not
  static constexpr int NOBODY_LEFT = 1, TIME_OUT = 2, ANY_PROTECTED = 3, ALL_PROTECTED = 4;
};

struct BattleFieldVo {  // records, in their order
  Value::List mapPoints, mapAreas, mapObjects;
};

class BattleVo : public Object, public IFields {
 public:
  static constexpr const char* BATTLEFIELD = "area_battlefield";

  void buildByObject(const Value& record);      // once
  void addTeam(const Ref<BattleTeamVo>& team);  // it becomes the side of its number
  Ref<BattleTeamVo> getTeam(int team) const;    // null when there is none
  void fixMonTeamBeforeBuild();                 // moves each unit to the side of its own number
  void initPve();                               // the arena's life and action points; after all sides are there

  std::string getTeamWaitPointName(int team) const;  // one at random; empty when the side has none
  static Rect rectOf(const Value& pointOrArea);
  Rect battlefield() const { return rectOf(mapAreas[BATTLEFIELD]); }
  int64_t getTempMID();  // for units without an id: 101, 102, … but for those of the keeper's monsters
  bool winsBy(int type) const;
  bool losesBy(int type) const;

  std::string battleBgm() const { return getBgm(bgm); }
  static std::string getBgm(const std::string& bgm);
  bool rollmapMode() const;  // a long field, which scrolls

  std::string groundType = "1", bgm = "1";
  int time = 300;  // seconds
  bool hideTeamMon = false;
  int battleMode = BattleModeType::NORMAL;
  double scaleAbility = 1, scaleHp = 1;
  Value::List controller, triggers;
  std::vector<int> winType{WinType::NO_ENEMY_LEFT}, loseType{LoseType::NOBODY_LEFT, LoseType::TIME_OUT};
  FIELDS_IN_CPP

  Ref<RewardVo> reward;  // none in the arena
  BattleFieldVo battleFieldVo;
  Value mapPoints, mapAreas, mapObjects;  // by id
  int protectMaxNum = 0, protectNum = 0, destroyMaxNum = 0, destroyNum = 0;
  std::vector<Ref<BattleTeamVo>> teams;  // the record's first is the enemy
  std::map<int, Ref<BattleTeamVo>> teamDic;

 private:
  void readField(const Value& field);
  int64_t lastTempMid_ = 100;
  bool pve_ = false;
};
