#pragma once
// The world bosses: their list, their notices and the keeper's hunts. BossVo has the rules about their times.
#include "framework/hook.h"
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class BossVo;
class RewardResultVo;

// Shows a text in the notice bar of the main menu. The arguments are the text and a key. The text is repeated until
// removeBossNotice is called with this key.
inline Hook<const std::string&, const std::string&> showBossNotice{"boss notice"};
inline Hook<const std::string&> removeBossNotice{"end of a boss notice"};
inline Hook<> updateBossIcons{"bosses on the wild map"};  // does nothing if the map isn't open

class BossCenter : public KeeperCenter {
 public:
  static Ref<BossCenter> getIns();
  Ref<BossVo> getBossByBossId(const std::string& bossId) const;  // null if the server's list doesn't contain it

  void firstGetBossList() { getBossList({}, false); }
  void getBossList(const Callback<>& done = {}, bool wait = true);  // keeps the old list after an error
  void dayPass();
  void secondCheck();

  void startBoss(const std::string& bossId, const Callback<>& done, const Refused& refused = {});
  using Ended = Callback<const Ref<RewardResultVo>&>;  // the battle's result screen applies this reward
  void endBoss(const std::string& bossId, int damage, const Value& battleData, const Ended& done,
               const Refused& refused = {});
  // `done` is called after the reward has been shown.
  void getBossReward(const std::string& bossId, const Callback<>& done, const Refused& refused = {});
  void updateBossHp(const std::string& bossId, const Callback<double>& done, const Refused& refused = {});

  std::vector<Ref<BossVo>> bossData;
  int userHit = 0;        // damage of the last hunt; the boss screen resets it after showing it
  bool lastBlow = false;  // true if the keeper beat the boss in the last hunt

 private:
  void listed(const Callback<>& done, const Value& reply);
  void started(const std::string& bossId, const Callback<>& done, const Value& reply);
  void ended(const std::string& bossId, int damage, const Ended& done, const Value& reply);
  void rewarded(const std::string& bossId, int64_t requestTime, const Callback<>& done, const Value& reply);
  void hpCame(const std::string& bossId, const Callback<double>& done, double hp);
  int64_t nextList_ = INT64_MAX;  // time of the next automatic request for the list
};
