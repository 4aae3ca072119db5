#pragma once
// Bosses that all players of a world hunt together.
#include "game/net/net_requests.h"

class NetBoss : public NetService<NetBoss> {
 public:
  static constexpr const char *GET_BOSS_LIST = "worldBossService/queryCurrentBoss",
                              *START_BOSS = "worldBossService/startHuntBoss",
                              *END_BOSS = "worldBossService/finishHuntBoss",
                              *GET_BOSS_REWARD = "worldBossService/getBossRewardByDamage",
                              *UPDATE_BOSS_HP = "worldBossService/queryCurrentBossHp";

  // Whatever the server says comes back; look at `resCode` first.
  void getBossList(const OnReply& onComplete, bool wait = true) {
    post(GET_BOSS_LIST, {}, give(onComplete), {}, {.waiting = wait, .errorBack = true});
  }
  void startBoss(const std::string& bossId, const OnReply& onComplete = {}, const OnFail& onFail = {}) {
    post(START_BOSS, {{"bossId", bossId}}, give(onComplete), onFail);
  }
  void endBoss(const std::string& bossId, int damage, const Value& battleData, const OnReply& onComplete,
               const OnFail& onFail = {}) {
    post(END_BOSS, {{"bossId", bossId}, {"damage", damage}, {"battleDataReq", battleData}}, give(onComplete), onFail);
  }
  void getBossReward(const std::string& bossId, const OnReply& onComplete, const OnFail& onFail = {}) {
    post(GET_BOSS_REWARD, {{"bossId", bossId}}, give(onComplete), onFail);
  }
  void updateBossHp(const std::string& bossId, const Callback<double>& onComplete, const OnFail& onFail = {}) {
    post(UPDATE_BOSS_HP, {{"bossId", bossId}}, give(onComplete, "hp"), onFail);
  }
};
