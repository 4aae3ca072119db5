/*
 * Sends the requests that feed, gift, rename, sell, move, swap, lock or strengthen monsters.
 * Monsters are named by their 64-bit ids, and the class keeps no copy of them, so a caller must
 * apply the change to its own data once `done` runs.
 */
#pragma once
// Requests that change individual monsters.
#include "game/net/net_service.h"

class NetMonster : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetMonster>(); }

  // `done` gets the new totals, named as in the monster's row: exp, tpExp, level, tpLevel.
  void feedMonster(int64_t targetMonsterId, const std::vector<int64_t>& foodMonsterIds, const Reply& done,
                   const Refused& refused = {}) {
    // The monster that grows goes in `targetId`, the ones fed to it in `foods`; swapping them
    // would feed the wrong monster.
    request("monsterService/monsterIntensify", {{"targetId", targetMonsterId}, {"foods", listOf(foodMonsterIds)}}, done,
            refused, {REPLY});
  }
  // `done` gets the new affection, the time of the gift, and the affection gained.
  void gift(int64_t targetMonId, int64_t itemId, const Callback<int, double, int>& done, const Refused& refused = {}) {
    // seconds() divides the server's milliseconds by 1000, so a `giftDate` of 5000 reaches `done`
    // as 5. The order of the fields must match the callback's arguments.
    request("monsterService/monsterSendGift", {{"monsterId", targetMonId}, {"itemId", itemId}}, done, refused,
            {"feel", seconds("giftDate"), "addFeel"});
  }
  void changeName(int64_t monsterId, const std::string& name, const Callback<>& done, const Refused& refused = {}) {
    // `done` gets no arguments, so the caller has to remember the name it sent.
    request("monsterService/monsterNameUpdate", {{"monsterId", monsterId}, {"name", name}}, done, refused);
  }
  void sellMonsters(const std::vector<int64_t>& monsterIds, const Callback<int>& done, const Refused& refused = {}) {
    request("monsterService/monsterSell", {{"monsterIds", listOf(monsterIds)}}, done, refused, {"money"});
  }
  void moveMonFromRoom(int64_t monId, int roomId, const Callback<>& done, const Refused& refused = {}) {
    request("monsterService/monsterTranster2Room", {{"monsterId", monId}, {"roomId", roomId}}, done, refused);
  }
  void switchGrowth(int64_t monsterId1, int64_t monsterId2, const Callback<>& done, const Refused& refused = {}) {
    // Both ids are sent under separate keys, A for the first argument and B for the second.
    request("monsterService/monsterExchange", {{"monsterIdA", monsterId1}, {"monsterIdB", monsterId2}}, done, refused);
  }
  void setLock(int64_t monsterId, bool lock, const Callback<>& done, const Refused& refused = {}) {
    // The flag travels as a number: 1 locks, 0 unlocks.
    request("monsterService/monsterLock", {{"monsterId", monsterId}, {"lock", int(lock)}}, done, refused);
  }
  void addCz(int64_t monId, const Reply& done = {}, const Refused& refused = {}) {
    request("monsterService/monsterQualification", {{"monId", monId}}, done, refused, {REPLY});
  }
  // An older request to raise a potential. NetPotential::addPotential() sends the current one.
  void addPotential(int64_t monId, int64_t itemId, const std::string& addType = "atk", const Callback<>& done = {},
                    const Refused& refused = {}) {
    request("monsterService/monsterPotential", {{"monsterId", monId}, {"itemId", itemId}, {"addType", addType}}, done,
            refused);
  }
  void changeRoom(int64_t monsterId, int roomId, const Callback<>& done, const Refused& refused = {}) {
    // Sends the same request as moveMonFromRoom(), so a change there affects both.
    moveMonFromRoom(monsterId, roomId, done, refused);
  }
};
