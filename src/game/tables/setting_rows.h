#pragma once
// Tables that consist of a single row. Parts without a fixed structure are Values.
#include <map>

#include "game/tables/rows.h"

struct SettingRow : IFields {  // names, pictures, and the features of this edition
  Value firstName, lastName, materialDic, groundType, groundObject, defaultField, sysVoice, country_info;
  Value linkType;                  // species that count as the same as another in a team
  Value entangleTaskToMonTypeFix;  // monster types of the bond quests whose ids don't contain them
  Value giftcodeinfo, giftCodePrefixChannel, giftCodePrefixPlatform;
  int sysVoiceCd = 0, monVoiceCd = 0;  // ms
  double sysVoiceRandom = 0, monVoiceRandom = 0;
  // hitSpace: distance at which monsters collide. The others are scales of monsters on the farm: for all monsters, at
  // the back, and at the front.
  double hitSpace = 0, farmMonScale = 0, farmDeepMin = 0, farmDeepMax = 0;
  bool useOldNewTaskFunction = false, open_goldTeam = false, isOpenQueryConfig = false, isOpenSkin = false,
       isOpenPve = false, isOpenExchange = false, isOpenGailvUp = false, isOpen418 = false, isOpen100chou = false,
       isOpenGame4 = false, isOpenGame5 = false, isOpenGame6 = false;

  FIELDS(IFields, firstName, lastName, materialDic, groundType, groundObject, defaultField, sysVoice, country_info,
         rare(linkType), rare(entangleTaskToMonTypeFix), rare(giftcodeinfo), rare(giftCodePrefixChannel),
         rare(giftCodePrefixPlatform), sysVoiceCd, monVoiceCd, sysVoiceRandom, monVoiceRandom, hitSpace, farmMonScale,
         farmDeepMin, farmDeepMax, useOldNewTaskFunction, open_goldTeam, isOpenQueryConfig, isOpenSkin, isOpenPve,
         isOpenExchange, isOpenGailvUp, isOpen418, isOpen100chou, isOpenGame4, isOpenGame5, isOpenGame6)
};

struct GameSettingRow : IFields {  // the numbers of the game; most are explained in GameMath
  Value cityInfo;
  double critAdd = 0, counterAdd = 0, countDamagePerAtk = 0, countGuardPerDef = 0, startAp = 0, addApByLevel = 0,
         addApByJoinMon = 0, tiFirst = 0, tiLevelAdd = 0, tiTotalMax = 0, monExpScale = 0;
  int apCD = 0, tiCD = 0, masterMaxLevel = 0, loopTaskMaxNum = 0, normalBattleTime = 0, monGiftTime = 0, monGiftMax = 0,
      monSpeedItemTime = 0, equipNum = 0;
  int monSpeedItemId = 0, alchemySpeedItemId = 0, changeNameItemId = 0, czPotion = 0, timeEggItem = 0;
  // Monsters that can be fed in place of any species; specialFood14 only in place of species below five stars.
  int specialFood = 0, specialFood14 = 0;
  Value apCostByStar, monSwitchCost, tpExp, alchemyFormulaLevel, alchemyFormulaCost, exploreTeamLevel, vipReward;
  int timeEggNum = 0;
  std::string timeEggPayId, normalKeShop;                           // ids of a good in pay_info and of an egg machine
  double pveHpScale = 1, pveApStartScale = 1, pveApSpeedScale = 1;  // apply only in the arena
  int pveThornDmg_a = 2, pveThornDmg_b = 400;
  bool openAndroidNewThorn = false, openIosNewThorn = false, closeEnemyNewThorn = false, closeMyNewThorn = false;
  int bossHpInternal = 0, bossHitInternal = 0;  // ms
  bool closeJxh = false, openOnceFirstGuide = false;
  std::string xyz1;             // encryption key of requests, instead of the installation's netKey
  std::string xyz = "u6,t8,d";  // which parts of the account are hashed at a login: see NetUser::makeRandom()
  std::map<std::string, std::string> ownXyz;  // values of xyz for single editions, by "platform_channel_xyz"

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
  Value datas, alchemyDatas;  // prices of slots and of forging stations
  Value starFeedInfo;         // settings of fine breeding, by the monster's stars
  FIELDS(IFields, datas, alchemyDatas, starFeedInfo)
};

struct TeamInfoRow : IFields {
  Value battleTeam, pveBattleTeam;  // positions in each kind of team
  int battleTeamMaxNum = 0;
  Value teamMonTypes, teamMonTypesDes, teamStar;  // rules for who may join the teams of the arena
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
