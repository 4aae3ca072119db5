#pragma once
// Rows of towns, their people, rooms, portraits, costumes and bond skills.
#include "game/tables/rows.h"

struct CityRow : IFields {
  int cid = 0, country = 1;
  bool hide = false;
  std::string name, des, wild, bar, market, alchemy, xiehui;  // wild to xiehui: descriptions of its places
  std::string openTask;                                       // id of the quest that opens the town
  std::string openHardModeStage, openExtraModeStage;          // ids of the stages that open the two higher levels
  std::string marketOpenSnd = "marketOpen", marketBuyStory;
  std::string xiehuiBgImg = "data/img/bg/bg_3.jpg";
  std::string cityShadowImg, xiehuiImg;  // the town's own pictures for the square and the hall
  int cityShadowImgFloatX = 0, cityShadowImgFloatY = 0, xiehuiImgFloatX = 0, xiehuiImgFloatY = 0;

  FIELDS(IFields, cid, country, hide, name, des, wild, bar, market, alchemy, xiehui, openTask, openHardModeStage,
         openExtraModeStage, marketOpenSnd, marketBuyStory, xiehuiBgImg, cityShadowImg, xiehuiImg, cityShadowImgFloatX,
         cityShadowImgFloatY, xiehuiImgFloatX, xiehuiImgFloatY)
};

struct NpcRow : IFields {
  std::string name, des, avatar;
  bool darkMode = false;  // shown as a black silhouette

  FIELDS(IFields, name, des, avatar, darkMode)
};

struct RoomRow : IFields {
  int type = 0;
  std::string name;
  int element = 0, star = 0, maxNum = 0, sort = 0;
  Value pres;               // room types that can be rebuilt into this one
  Value need, voucherNeed;  // price in items for rebuilding: without a voucher, with a voucher
  int needMoney = 0, needKe = 0;
  bool canVoucher = false;
  Value view;  // ranch ground of this room type: {bgimg, area}
  Value para;

  FIELDS(IFields, type, name, element, star, maxNum, sort, pres, need, voucherNeed, needMoney, needKe, canVoucher, view,
         para)
};

struct AvatarRow final : IFields {
  int avatarId = 0;
  std::string des, type, img;
  std::string task;  // id of the quest that gives the portrait
  int achi = 0;

  FIELDS(IFields, avatarId, des, type, img, task, achi)
};

struct SkinRow : IFields {
  int typeId = 0, monType = 0, level = 0;
  std::string name, des, from, author, unlockTask;
  Value ability;  // bonuses by attribute
  bool voice = false;
  bool motou = false;  // the costume has stories of its own
  Value motouScripts;

  FIELDS(IFields, typeId, monType, level, name, des, from, author, unlockTask, ability, voice, motou, motouScripts)
};

struct EntangleSkillRow : IFields {
  std::string name, des;
  std::string addType;  // "mon": its bonuses help the bonded monster; "global": all monsters
  Value ability;

  FIELDS(IFields, name, des, addType, ability)
};
