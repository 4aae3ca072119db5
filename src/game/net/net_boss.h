#pragma once
// Requests of the world bosses. All but the last hand on the whole reply.
#include "game/net/net_service.h"

class NetBoss : public NetService {
 public:
  static Ref<NetBoss> getIns();

  void getBossList(const Callback<const Value&>& done, bool wait = true);  // errors too: look at `resCode`
  void startBoss(const std::string& bossId, const Callback<const Value&>& done, const Refused& refused = {});
  void endBoss(const std::string& bossId, int damage, const Value& battleData, const Callback<const Value&>& done,
               const Refused& refused = {});
  void getBossReward(const std::string& bossId, const Callback<const Value&>& done, const Refused& refused = {});
  void updateBossHp(const std::string& bossId, const Callback<double>& done, const Refused& refused = {});
};
