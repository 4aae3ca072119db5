#include "game/net/net_boss.h"

Ref<NetBoss> NetBoss::getIns() { return getInstanceOrCreate<NetBoss>(); }

void NetBoss::getBossList(const Callback<const Value&>& done, bool wait) {
  // Without bosses the game goes on, whatever the reason.
  ask("worldBossService/queryCurrentBoss", {}, done, {}, {REPLY},
      {.waiting = wait, .readsCode = true, .reads = {911, 997, 998, 999}});
}

void NetBoss::startBoss(const std::string& bossId, const Callback<const Value&>& done, const Refused& refused) {
  ask("worldBossService/startHuntBoss", {{"bossId", bossId}}, done, refused, {REPLY});
}

void NetBoss::endBoss(const std::string& bossId, int damage, const Value& battleData,
                      const Callback<const Value&>& done, const Refused& refused) {
  ask("worldBossService/finishHuntBoss", {{"bossId", bossId}, {"damage", damage}, {"battleDataReq", battleData}}, done,
      refused, {REPLY});
}

void NetBoss::getBossReward(const std::string& bossId, const Callback<const Value&>& done, const Refused& refused) {
  ask("worldBossService/getBossRewardByDamage", {{"bossId", bossId}}, done, refused, {REPLY});
}

void NetBoss::updateBossHp(const std::string& bossId, const Callback<double>& done, const Refused& refused) {
  ask("worldBossService/queryCurrentBossHp", {{"bossId", bossId}}, done, refused, {"hp"});
}
