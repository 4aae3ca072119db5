#pragma once
// Rows of stages, bosses, expeditions, mini-games and the arena's teams.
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
  bool special = false;  // it has no stars and no higher levels
  bool posmode = false;  // a place with a screen of its own
  bool closed = false;
  std::string linkNext;  // which lies behind it in the same place
  Value nextStage;       // ids that open with it
  Value cost;            // beside the stamina
  Rows<StageLevelRow> level;
  std::string spIconImg;  // on the map
  int spIconFloatX = 0, spIconFloatY = 0;
  double spIconScale = 1;

  FIELDS(IFields, id, name, des, tagname, cgimg, city, special, posmode, closed, linkNext, nextStage, cost, level,
         spIconImg, spIconFloatX, spIconFloatY, spIconScale)
};

struct StageSpRow : IFields {  // what more a stage with a screen of its own has
  std::string tag;             // which screen
  Value condition, stages, btn;

  FIELDS(IFields, tag, condition, stages, btn)
};

struct BossFormRow : IFields {
  double process = 0;  // the share of its life above which it has this form
  int mode = 0;
  std::string img;
  Value battle;

  FIELDS(IFields, process, mode, img, battle)
};

struct BossRow : IFields {
  std::string name, des, preNotice, notice, closeMsg, overMsg, damageMsg, pointMsg, pointName, finishTitle,
      finishContent;
  std::string rewardImg, helpScript, rankId;
  int maxNum = 0, cd = 0;  // attempts that gather, and the seconds for each
  int maxDamage = 0, element = 0;
  Value battleCost, linkBoss, position, hitMov;
  Rows<BossFormRow> battle;

  FIELDS(IFields, name, des, preNotice, notice, closeMsg, overMsg, damageMsg, pointMsg, pointName, finishTitle,
         finishContent, rewardImg, helpScript, rankId, maxNum, cd, maxDamage, element, battleCost, linkBoss, position,
         hitMov, battle)
};

struct ExploreRow : IFields {
  std::string id, name, des, team, mine;
  Value enemys, items;    // texts for the log
  std::string passStage;  // opens it
  Value level;            // least monster level by position
  int costTi = 0, costTime = 0;
  int monExpMin = 0, monExpMax = 0;
  double dlevel = 1;  // levels below the leader's for which a monster learns the most
  std::string loopBg, titleBg;
  Value reward;
  Value unlockStages;  // ids that open with the first return

  FIELDS(IFields, id, name, des, team, mine, enemys, items, passStage, level, costTi, costTime, monExpMin, monExpMax,
         dlevel, loopBg, titleBg, reward, unlockStages)
};

struct ExploreTextRow : IFields {  // what a species says on the way: {ld: as the leader, mb: as a member}
  Value start, enemy, win, find, tired, inspire, inspired, home;

  FIELDS(IFields, start, enemy, win, find, tired, inspire, inspired, home)
};

struct MiniGameRow : IFields {
  int typeId = 0;
  std::string name, rank;
  int coinType = 0, coin = 0;  // the price of a round
  int ticketType = 0;          // what it pays
  Value condition;

  FIELDS(IFields, typeId, name, rank, coinType, coin, ticketType, condition)
};

struct PveBotRow : IFields {
  std::string botType;
  int zdl = 0;  // its power
  Value teamData;

  FIELDS(IFields, botType, zdl, teamData)
};
