#pragma once
// Requests of the world bosses. All but the last call `done` with the whole reply.
#include "game/net/net_service.h"

class NetBoss : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetBoss>(); }

  // `done` also gets replies with an error: check `resCode`.
  void getBossList(const Reply& done, bool wait = true) {
    // If the request fails, the game continues without bosses, whatever the reason is.
    request("worldBossService/queryCurrentBoss", {}, done, {}, {REPLY},
            {.waiting = wait, .readsCode = true, .reads = {911, 997, 998, 999}});
  }
  void startBoss(const std::string& bossId, const Reply& done, const Refused& refused = {}) {
    request("worldBossService/startHuntBoss", {{"bossId", bossId}}, done, refused, {REPLY});
  }
  void endBoss(const std::string& bossId, int damage, const Value& battleData, const Reply& done,
               const Refused& refused = {}) {
    request("worldBossService/finishHuntBoss", {{"bossId", bossId}, {"damage", damage}, {"battleDataReq", battleData}},
            done, refused, {REPLY});
  }
  void getBossReward(const std::string& bossId, const Reply& done, const Refused& refused = {}) {
    request("worldBossService/getBossRewardByDamage", {{"bossId", bossId}}, done, refused, {REPLY});
  }
  // Doesn't block the screen while it waits for the reply: it is sent every four seconds, and taps would get lost.
  void updateBossHp(const std::string& bossId, const Callback<double>& done, const Refused& refused = {}) {
    request("worldBossService/queryCurrentBossHp", {{"bossId", bossId}}, done, refused, {"hp"},
            {.waiting = false, .quiet = true});
  }
};
