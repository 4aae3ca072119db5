#pragma once
// Rows of the egg machines, the shop, exchanges and top-ups.
#include "game/tables/rows.h"

struct GachaRow : IFields {
  std::string id, name, des;
  int type = 0;              // 1: drawn eggs are shown in the ordinary reward panel
  int money = 0, ke = 0;     // price of a draw in gold and in gems
  int item = -1;             // item type of the tickets; -1: none
  int max = 10;              // maximum number of draws at once
  int getMoney = 0;          // gold that each draw gives in addition
  int freegift = 0;          // type of an item that each draw gives in addition
  std::string replace;       // id of the machine to open instead
  Value eggs;                // what can be drawn
  Value chance;              // percentages by stars; no screen shows them
  std::string chanceTarget;  // id of a machine whose `chance` is used instead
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
  Value team;  // group in which the exchange is shown: a name or a list of names
  Value need, reward, condition;
  Value exchangeCondition;  // limit: {exchangeType, exchangeNum}

  FIELDS(IFields, id, team, need, reward, condition, exchangeCondition)
};

// An exchange that turns a piece of equipment into a better one.
struct DazaoRow : IFields {
  int rewardType = 0;
  std::string exchangeId, afterStory;

  FIELDS(IFields, rewardType, exchangeId, afterStory)
};

// A good that is sold for real money.
struct PayRow : IFields {
  std::string id, name, iid;      // iid: product id in the publisher's shop
  int rmb = 0, usd = 0, krw = 0;  // in hundredths
  std::string payType;            // "ke" or "pack"
  bool skin = false;              // the pack contains a costume
  int num = -1, dayNum = -1;      // limit of purchases in all, and per day; -1: no limit
  int payPoint = 0, sort = 0;
  std::string img, tagimg, bgimg;
  Value reward;
  bool hide = false;
  std::string platform;    // the only platform that sells it; empty: all
  std::string replace;     // id of a better offer that is shown instead while it lasts
  int month = 0, day = 0;  // sold only in this month and on this day of the month; 0: always
  int beforeDay = -1;      // sold only until the keeper's account is this many days old; -1: always

  FIELDS(IFields, id, name, iid, rmb, usd, krw, payType, skin, num, dayNum, payPoint, sort, img, tagimg, bgimg, reward,
         hide, platform, replace, month, day, beforeDay)
};

// A gift for players who have spent a certain amount of real money, either in total or during an event.
struct PayTierRow : IFields {
  std::string id, team;
  int64_t startTime = 0, endTime = 0;  // start and end of the event, in ms
  int payPoint = 0;
  Value reward;

  FIELDS(IFields, id, team, startTime, endTime, payPoint, reward)
};
