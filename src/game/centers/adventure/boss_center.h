#pragma once
// The world bosses: their list, their announcements, and the keeper's hunts. The rules of their time are BossVo's.
#include "framework/hook.h"
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class BossVo;
class RewardResultVo;

// The main menu's notice bar: a text that keeps coming round under a key, and the end of all texts of a key.
inline Hook<const std::string&, const std::string&> showBossNotice{"boss notice"};
inline Hook<const std::string&> removeBossNotice{"end of a boss notice"};
inline Hook<> updateBossIcons{"bosses on the wild map"};  // if it is showing

class BossCenter : public KeeperCenter {
 public:
  static Ref<BossCenter> getIns();
  Ref<BossVo> getBossByBossId(const std::string& bossId) const;  // null when the server doesn't name it

  void firstGetBossList() { getBossList({}, false); }
  void getBossList(const Callback<>& done = {}, bool wait = true);  // after an error the list stays as it was
  void dayPass();
  void secondCheck();

  void startBoss(const std::string& bossId, const Callback<>& done, const Refused& refused = {});
  using Ended = Callback<const Ref<RewardResultVo>&>;  // the battle's result screen grants it
  void endBoss(const std::string& bossId, int damage, const Value& battleData, const Ended& done,
               const Refused& refused = {});
  // `done` comes after the reveal.
  void getBossReward(const std::string& bossId, const Callback<>& done, const Refused& refused = {});
  void updateBossHp(const std::string& bossId, const Callback<double>& done, const Refused& refused = {});

  std::vector<Ref<BossVo>> bossData;
  int userHit = 0;  // damage of the last hunt, until the boss screen has shown it

 private:
  void listed(const Callback<>& done, const Value& reply);
  void started(const std::string& bossId, const Callback<>& done, const Value& reply);
  void ended(const std::string& bossId, int damage, const Ended& done, const Value& reply);
  void rewarded(const std::string& bossId, int64_t asked, const Callback<>& done, const Value& reply);
  void hpCame(const std::string& bossId, const Callback<double>& done, double hp);
  int64_t nextList_ = INT64_MAX;  // when secondCheck() asks for it
};
