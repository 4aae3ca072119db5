#pragma once
// Tables of a single row. What is open-ended in them is a Value.
#include <map>

#include "game/tables/rows.h"

struct SettingRow : IFields {  // names and pictures, and which parts of the game this edition has
  Value firstName, lastName, materialDic, groundType, groundObject, defaultField, sysVoice, country_info;
  Value linkType;                  // species that count as another one in a team
  Value entangleTaskToMonTypeFix;  // whom a bond quest is about, where its id doesn't tell
  Value giftcodeinfo, giftCodePrefixChannel, giftCodePrefixPlatform;
  int sysVoiceCd = 0, monVoiceCd = 0;  // ms
  double sysVoiceRandom = 0, monVoiceRandom = 0;
  double hitSpace = 0, farmMonScale = 0, farmDeepMin = 0, farmDeepMax = 0;  // of monsters, far and near
  bool useOldNewTaskFunction = false, open_goldTeam = false, isOpenQueryConfig = false, isOpenSkin = false,
       isOpenPve = false, isOpenExchange = false, isOpenGailvUp = false, isOpen418 = false, isOpen100chou = false,
       isOpenGame4 = false, isOpenGame5 = false, isOpenGame6 = false;

  FIELDS(IFields, firstName, lastName, materialDic, groundType, groundObject, defaultField, sysVoice, country_info,
         rare(linkType), rare(entangleTaskToMonTypeFix), rare(giftcodeinfo), rare(giftCodePrefixChannel),
         rare(giftCodePrefixPlatform), sysVoiceCd, monVoiceCd, sysVoiceRandom, monVoiceRandom, hitSpace, farmMonScale,
         farmDeepMin, farmDeepMax, useOldNewTaskFunction, open_goldTeam, isOpenQueryConfig, isOpenSkin, isOpenPve,
         isOpenExchange, isOpenGailvUp, isOpen418, isOpen100chou, isOpenGame4, isOpenGame5, isOpenGame6)
};

struct GameSettingRow : IFields {  // the game's numbers; GameMath tells what most of them mean
  Value cityInfo;
  double critAdd = 0, counterAdd = 0, countDamagePerAtk = 0, countGuardPerDef = 0, startAp = 0, addApByLevel = 0,
         addApByJoinMon = 0, tiFirst = 0, tiLevelAdd = 0, tiTotalMax = 0, monExpScale = 0;
  int apCD = 0, tiCD = 0, masterMaxLevel = 0, loopTaskMaxNum = 0, normalBattleTime = 0, monGiftTime = 0, monGiftMax = 0,
      monSpeedItemTime = 0, equipNum = 0;
  int monSpeedItemId = 0, alchemySpeedItemId = 0, changeNameItemId = 0, czPotion = 0, timeEggItem = 0;
  int specialFood = 0, specialFood14 = 0;  // monsters that count as any species, the second below five stars
  Value apCostByStar, monSwitchCost, tpExp, alchemyFormulaLevel, alchemyFormulaCost, exploreTeamLevel, vipReward;
  int timeEggNum = 0;
  std::string timeEggPayId, normalKeShop;                           // a good, and an egg machine
  double pveHpScale = 1, pveApStartScale = 1, pveApSpeedScale = 1;  // of the arena
  int pveThornDmg_a = 2, pveThornDmg_b = 400;
  bool openAndroidNewThorn = false, openIosNewThorn = false, closeEnemyNewThorn = false, closeMyNewThorn = false;
  int bossHpInternal = 0, bossHitInternal = 0;  // ms
  bool closeJxh = false, openOnceFirstGuide = false;
  std::string xyz1;                           // the key that requests are sealed with
  std::string xyz = "u6,t8,d";                // what their proof is made of
  std::map<std::string, std::string> ownXyz;  // the same of single editions, by platform_channel_xyz

  FIELDS(IFields, cityInfo, critAdd, counterAdd, countDamagePerAtk, countGuardPerDef, startAp, addApByLevel,
         addApByJoinMon, tiFirst, tiLevelAdd, tiTotalMax, monExpScale, apCD, tiCD, masterMaxLevel, loopTaskMaxNum,
         normalBattleTime, monGiftTime, monGiftMax, monSpeedItemTime, equipNum, monSpeedItemId, alchemySpeedItemId,
         changeNameItemId, czPotion, timeEggItem, specialFood, specialFood14, apCostByStar, monSwitchCost, tpExp,
         alchemyFormulaLevel, alchemyFormulaCost, exploreTeamLevel, vipReward, timeEggNum, timeEggPayId, normalKeShop,
         pveHpScale, pveApStartScale, pveApSpeedScale, pveThornDmg_a, pveThornDmg_b, openAndroidNewThorn,
         openIosNewThorn, rare(closeEnemyNewThorn), rare(closeMyNewThorn), bossHpInternal, bossHitInternal, closeJxh,
         openOnceFirstGuide, rare(xyz1), rare(xyz))
};

struct MonsterSettingRow : IFields {
  Value element, group, move, attack, effectMov;
  Value AvoidAutoSellMons;
  FIELDS(IFields, element, group, move, attack, effectMov, AvoidAutoSellMons)
};

struct StackInfoRow : IFields {
  Value datas, alchemyDatas;  // prices
  Value starFeedInfo;         // by stars
  FIELDS(IFields, datas, alchemyDatas, starFeedInfo)
};

struct TeamInfoRow : IFields {
  Value battleTeam, pveBattleTeam;  // the positions
  int battleTeamMaxNum = 0;
  Value teamMonTypes, teamMonTypesDes, teamStar;  // who may join an arena's team
  const Value& positions(const std::string& teamType) const {
    return teamType == "battleTeam" ? battleTeam : pveBattleTeam;
  }
  FIELDS(IFields, battleTeam, pveBattleTeam, battleTeamMaxNum, teamMonTypes, teamMonTypesDes, teamStar)
};

struct EntangleInfoRow : IFields {
  Value entangleSkill, haoganMax;
  int entangleItem = 0, resetEntangleSkillItem = 0;
  FIELDS(IFields, entangleSkill, haoganMax, entangleItem, resetEntangleSkillItem)
};

struct PotentialInfoRow : IFields {
  int potentialLevelMaxAdd = 0, maxPotentialLevel = 0;
  Value potentialElementItem, elementItem, potentialLevelItem, potential;
  FIELDS(IFields, potentialLevelMaxAdd, maxPotentialLevel, potentialElementItem, elementItem, potentialLevelItem,
         potential)
};

struct PveInfoRow : IFields {
  int pveDayNum = 0;
  std::string pveOpenTime, pveCloseTime;
  Value pveCityOpen, pveArea, rankInfo, areaBattle;
  FIELDS(IFields, pveDayNum, pveOpenTime, pveCloseTime, pveCityOpen, pveArea, rankInfo, areaBattle)
};

struct ActivityInfoRow : IFields {
  Value events, dailyGift, dailyCheck, weekActivity, monColAchi, specialBtn, gzxb, rollGame;
  int64_t timeeggEndTime = 0;
  std::string newDate;
  FIELDS(IFields, events, dailyGift, dailyCheck, weekActivity, monColAchi, specialBtn, gzxb, rollGame, timeeggEndTime,
         newDate)
};

struct DiaryInfoRow : IFields {
  Value cgs, storys, storyBindTask;
  FIELDS(IFields, cgs, storys, storyBindTask)
};

struct MineInfoRow : IFields {
  Value cityMine, mines, layerBg, objs;
  FIELDS(IFields, cityMine, mines, layerBg, objs)
};
