#pragma once
// One side of an arena match: the keeper's profile, score and fighting monsters. It comes from the server or is
// generated as a bot.
#include "game/model/server_record.h"

class PveAreaInfoVo;
class PveCharaDataVo;
struct PveBotRow;

class PveMasterInfoVo : public ServerRecord {
 public:
  FIELDS(ServerRecord, roleName, level, avatar, avatarBorder, extParam)

  std::string roleName;
  int level = 0, avatar = 0, avatarBorder = 0;
  Value extParam;

  void onBot(const PveBotRow& bot);
};

class PveBattleDataVo : public ServerRecord {
 public:
  FIELDS(ServerRecord, masterId, score, pveZdl, victoryNum, defeatedNum, as("pveData", json(pveTeamData)))

  // Converts another keeper's monster from the server's arena format into a unit of a battle record. `teamPos` is its
  // position in that keeper's team, from 0.
  static Value unitOf(const Value& mondata, int teamPos);
  static constexpr int OPPONENT_AI = 4;

  int masterId = 0;  // 0: a bot
  Value pveTeamData;
  Value::List pveBattleMonVoArray;  // units as in a battle record
  int score = 0, pveZdl = 0, victoryNum = 0, defeatedNum = 0;

  void onData(const Value& record, const PveCharaDataVo& info);
  void onBot(const PveBotRow& bot, const PveAreaInfoVo& area);
};

class PveCharaDataVo : public Object {
 public:
  Ref<PveMasterInfoVo> masterInfo;
  Ref<PveBattleDataVo> pveBattleData;
  // One entry per position: the monster's id; for bots the unit, or -1 if the position is empty.
  Value::List pveTeamInfo;
  bool isBot = false;

  void onData(const Value& record);
  void onBot(const PveBotRow& bot, const PveAreaInfoVo& area);
};
