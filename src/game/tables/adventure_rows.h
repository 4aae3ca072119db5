#pragma once
// Rows of stages, bosses, expeditions, mini-games and the arena's bot teams.
#include "game/tables/rows.h"

struct StageLevelRow : IFields {
  int cost = 0;  // stamina
  int monExp = 0;
  Value reward, battle;

  FIELDS(IFields, cost, monExp, reward, battle)
};

struct StageRow : IFields {
  std::string id, name, des, tagname, cgimg;
  int city = 0;
  bool special = false;  // has neither stars nor higher levels
  bool posmode = false;  // opens a screen of its own instead of a fight
  bool closed = false;
  std::string linkNext;  // id of the stage that the page's ">" button leads to
  Value nextStage;       // ids of the stages that open after a win
  Value cost;            // price in addition to the stamina
  Rows<StageLevelRow> level;
  std::string spIconImg;  // picture on the map
  int spIconFloatX = 0, spIconFloatY = 0;
  double spIconScale = 1;

  FIELDS(IFields, id, name, des, tagname, cgimg, city, special, posmode, closed, linkNext, nextStage, cost, level,
         spIconImg, spIconFloatX, spIconFloatY, spIconScale)
};

// Additional data of a stage with `posmode`.
struct StageSpRow : IFields {
  std::string tag;  // name of the screen
  Value condition, stages, btn;

  FIELDS(IFields, tag, condition, stages, btn)
};

struct BossFormRow : IFields {
  double process = 0;  // the boss has this form while at least this share of its hit points is left
  int mode = 0;
  std::string img;
  Value battle;

  FIELDS(IFields, process, mode, img, battle)
};

struct BossRow : IFields {
  std::string name, des, preNotice, notice, closeMsg, overMsg, damageMsg, pointMsg, pointName, finishTitle,
      finishContent;
  std::string rewardImg, helpScript, rankId;
  int maxNum = 0, cd = 0;  // attempts that can accumulate, and seconds until the next one
  int maxDamage = 0, element = 0;
  Value battleCost, linkBoss, position, hitMov;
  Rows<BossFormRow> battle;

  FIELDS(IFields, name, des, preNotice, notice, closeMsg, overMsg, damageMsg, pointMsg, pointName, finishTitle,
         finishContent, rewardImg, helpScript, rankId, maxNum, cd, maxDamage, element, battleCost, linkBoss, position,
         hitMov, battle)
};

struct ExploreRow : IFields {
  std::string id, name, des, team, mine;
  Value enemys, items;  // names that the expedition's log mentions: of enemies, and of places where something is found
  std::string passStage;  // id of the stage that must be passed
  Value level;            // minimum monster level for each position in the team
  int costTi = 0, costTime = 0;
  int monExpMin = 0, monExpMax = 0;
  // A member that is at least this many levels below the leader gains monExpMax.
  double dlevel = 1;
  std::string loopBg, titleBg;
  Value reward;
  Value unlockStages;  // ids of the stages that open after the first completed expedition

  FIELDS(IFields, id, name, des, team, mine, enemys, items, passStage, level, costTi, costTime, monExpMin, monExpMax,
         dlevel, loopBg, titleBg, reward, unlockStages)
};

// What a species says on expeditions: {ld: lines as the leader, mb: lines as a member}.
struct ExploreTextRow : IFields {
  Value start, enemy, win, find, tired, inspire, inspired, home;

  FIELDS(IFields, start, enemy, win, find, tired, inspire, inspired, home)
};

struct MiniGameRow : IFields {
  int typeId = 0;
  std::string name, rank;
  int coinType = 0, coin = 0;  // currency and price of a round
  int ticketType = 0;          // item type of the tickets that players win
  Value condition;

  FIELDS(IFields, typeId, name, rank, coinType, coin, ticketType, condition)
};

struct PveBotRow : IFields {
  std::string botType;
  int zdl = 0;  // combat power of the team
  Value teamData;

  FIELDS(IFields, botType, zdl, teamData)
};
