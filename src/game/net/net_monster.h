#pragma once
// Single monsters: food, gifts, names, rooms, locks, aptitude.
#include "game/net/net_requests.h"

class NetMonster : public NetService<NetMonster> {
 public:
  static constexpr const char *FEED_MONSTER = "monsterService/monsterIntensify",
                              *GIVE_GIFT = "monsterService/monsterSendGift",
                              *CHANGE_NAME = "monsterService/monsterNameUpdate",
                              *SELL_MONSTERS = "monsterService/monsterSell",
                              *CHANGE_ROOM = "monsterService/monsterTranster2Room",
                              *SWITCH_GROWTH = "monsterService/monsterExchange",
                              *ADD_POTENTIAL = "monsterService/monsterPotential",
                              *SET_LOCK = "monsterService/monsterLock", *ADD_CZ = "monsterService/monsterQualification";

  // The target's new totals: exp, tpExp, level, tpLevel.
  void feedMonster(int64_t targetMonsterId, const Ids& foodMonsterIds, const Callback<int, int, int, int>& onComplete,
                   const OnFail& onFail = {}) {
    post(FEED_MONSTER, {{"targetId", targetMonsterId}, {"foods", list(foodMonsterIds)}},
         give(onComplete, "exp", "tpExp", "level", "tpLevel"), onFail);
  }
  // Its affection now, when the gift was given, and how much was gained.
  void gift(int64_t targetMonId, int64_t itemId, const Callback<int, double, int>& onComplete,
            const OnFail& onFail = {}) {
    post(GIVE_GIFT, {{"monsterId", targetMonId}, {"itemId", itemId}},
         give(onComplete, "feel", seconds("giftDate"), "addFeel"), onFail);
  }
  void changeName(int64_t monsterId, const std::string& name, const Callback<>& onComplete, const OnFail& onFail = {}) {
    post(CHANGE_NAME, {{"monsterId", monsterId}, {"name", name}}, give(onComplete), onFail);
  }
  void sellMonsters(const Ids& monsterIds, const Callback<int>& onComplete, const OnFail& onFail = {}) {  // money
    post(SELL_MONSTERS, {{"monsterIds", list(monsterIds)}}, give(onComplete, "money"), onFail);
  }
  void changeRoom(int64_t monsterId, int roomId, const Callback<>& onComplete, const OnFail& onFail = {}) {
    post(CHANGE_ROOM, {{"monsterId", monsterId}, {"roomId", roomId}}, give(onComplete), onFail);
  }
  void moveMonFromRoom(int64_t monId, int roomId, const Callback<>& onComplete, const OnFail& onFail = {}) {
    changeRoom(monId, roomId, onComplete, onFail);
  }
  void switchGrowth(int64_t monsterId1, int64_t monsterId2, const Callback<>& onComplete, const OnFail& onFail = {}) {
    post(SWITCH_GROWTH, {{"monsterIdA", monsterId1}, {"monsterIdB", monsterId2}}, give(onComplete), onFail);
  }
  void setLock(int64_t monsterId, bool lock, const Callback<>& onComplete, const OnFail& onFail = {}) {
    post(SET_LOCK, {{"monsterId", monsterId}, {"lock", int(lock)}}, give(onComplete), onFail);
  }
  void addCz(int64_t monId, const OnReply& onComplete = {}, const OnFail& onFail = {}) {  // atk, def, hp, dex
    post(ADD_CZ, {{"monId", monId}}, give(onComplete), onFail);
  }
  // The older way; NetPotential has the one in use.
  void addPotential(int64_t monId, int64_t itemId, const std::string& addType = "atk",
                    const Callback<>& onComplete = {}, const OnFail& onFail = {}) {
    post(ADD_POTENTIAL, {{"monsterId", monId}, {"itemId", itemId}, {"addType", addType}}, give(onComplete), onFail);
  }
};
