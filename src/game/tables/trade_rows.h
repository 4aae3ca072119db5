#pragma once
// Rows of the egg machines, the shop, exchanges and top-ups.
#include "game/tables/rows.h"

struct GachaRow : IFields {
  std::string id, name, des;
  int type = 0;              // 1: eggs are shown in the plain reward panel
  int money = 0, ke = 0;     // the price of a draw
  int item = -1;             // its ticket
  int max = 10;              // draws at once
  int getMoney = 0;          // gold that each draw gives too
  int freegift = 0;          // and the item
  std::string replace;       // the machine to open instead
  Value eggs;                // what is drawn
  Value chance;              // in percent by stars; no screen tells it
  std::string chanceTarget;  // the machine whose chance counts for this one, too
  std::string img, img_bg;
  bool hideImg = false, hideText = false;

  FIELDS(IFields, id, name, des, type, money, ke, item, max, getMoney, freegift, replace, eggs, chance, chanceTarget,
         img, img_bg, hideImg, hideText)
};

struct ShopRow : IFields {
  std::string id, name, team;

  FIELDS(IFields, id, name, team)
};

struct ExchangeRow : IFields {
  int id = 0;
  Value team;  // one or a list
  Value need, reward, condition;
  Value exchangeCondition;  // {exchangeType, exchangeNum}: how often

  FIELDS(IFields, id, team, need, reward, condition, exchangeCondition)
};

struct DazaoRow : IFields {  // a piece of equipment that becomes a better one by an exchange
  int rewardType = 0;
  std::string exchangeId, afterStory;

  FIELDS(IFields, rewardType, exchangeId, afterStory)
};

struct PayRow : IFields {         // a good for real money
  std::string id, name, iid;      // iid: its name in the publisher's shop
  int rmb = 0, usd = 0, krw = 0;  // hundredths
  std::string payType;            // "ke" or "pack"
  bool skin = false;              // a pack with a costume
  int num = -1, dayNum = -1;      // how often it can be bought, and in a day; -1: any number
  int payPoint = 0, sort = 0;
  std::string img, tagimg, bgimg;
  Value reward;
  bool hide = false;
  std::string platform;    // the only one that sells it
  std::string replace;     // a better offer that takes its place as long as it lasts
  int month = 0, day = 0;  // the only ones in which it is sold
  int beforeDay = -1;      // the greatest age in days of keepers who may buy it

  FIELDS(IFields, id, name, iid, rmb, usd, krw, payType, skin, num, dayNum, payPoint, sort, img, tagimg, bgimg, reward,
         hide, platform, replace, month, day, beforeDay)
};

struct PayTierRow : IFields {  // a gift for money spent: ever, or during an event
  std::string id, team;
  int64_t startTime = 0, endTime = 0;  // of the event, in ms
  int payPoint = 0;
  Value reward;

  FIELDS(IFields, id, team, startTime, endTime, payPoint, reward)
};
