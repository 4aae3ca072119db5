#include "game/centers/adventure/boss_center.h"

#include "framework/drivers/seconder.h"
#include "game/bridge/analytics.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/goods/reward_center.h"
#include "game/centers/session/time_center.h"
#include "game/model/boss_vo.h"
#include "game/model/cost_vo.h"
#include "game/model/history_vo.h"
#include "game/model/qel_event.h"
#include "game/net/background_request.h"
#include "game/net/net_boss.h"
#include "runtime/core/lists.h"
#include "runtime/core/log.h"
#include "ui/popups/alert.h"

namespace {
constexpr int ANNOUNCED = 1, OVER = 2;  // values of BossVo::status
constexpr int PRE_NOTICE_TIME = 4000;   // ms
constexpr int RETRY_TIME = 60;          // seconds until the list is requested again after an error
}  // namespace

Ref<BossCenter> BossCenter::getIns() { return getInstanceOrCreate<BossCenter>(); }

Ref<BossVo> BossCenter::getBossByBossId(const std::string& bossId) const {
  return firstWith(bossData, bossId, &BossVo::bossId);
}

void BossCenter::getBossList(const Callback<>& done, bool wait) {
  nextList_ = INT64_MAX;
  if (HistoryVo::voVersion == 2) return done();
  NetBoss::getIns()->getBossList(on<&BossCenter::listed>(this, done), wait);
}

void BossCenter::listed(const Callback<>& done, const Value& reply) {
  if (reply["resCode"].whole() != 0) {
    logLine("【refused】 the list of bosses:", reply["resCode"].text(), reply["resMsg"].text());
    nextList_ = TimeCenter::timestamp() + RETRY_TIME;
    return done();
  }
  auto before = std::exchange(bossData, {});
  for (auto& record : reply["bossInfo"].list()) bossData.emplace_back(make<BossVo>())->setData(record);
  for (auto& boss : bossData)
    for (auto& other : boss->linkBoss().list())
      if (auto linked = getBossByBossId(other.text())) boss->before.push_back(linked);
  for (auto& hunt : reply["bossHuntInfos"].list())
    if (auto boss = getBossByBossId(hunt["bossId"].text())) boss->setHuntInfo(hunt);
  // Loads the list again an hour after the last boss has ended: the keeper's day may begin before the server's, and
  // then this reply still contains the bosses of the old day.
  nextList_ = TimeCenter::timestamp();
  for (auto& boss : bossData) nextList_ = std::max(nextList_, boss->endTime);
  nextList_ += Seconder::HOUR;
  // Removes the notices of bosses that are no longer in the list or whose time is over, because nothing else would
  // remove them.
  for (auto& old : before) {
    if (old->status != ANNOUNCED) continue;
    if (auto boss = getBossByBossId(old->bossId); boss && boss->needNotice())
      boss->status = ANNOUNCED;
    else
      removeBossNotice("boss" + old->bossId);
  }
  announce(QELEvent::BOSS_LIST_UPDATE);
  updateBossIcons();
  done();
}

// Loads the new day's list two seconds after midnight, because the game's clock may be ahead of the server's.
void BossCenter::dayPass() { nextList_ = TimeCenter::timestamp() + 2; }

void BossCenter::secondCheck() {
  if (TimeCenter::timestamp() >= nextList_ && BackgroundRequest::allowed()) getBossList({}, false);
  for (auto& boss : bossData) {
    if (!boss->preNoticed && boss->needPreNotice()) {
      boss->preNoticed = true;
      Alert::showMsg(boss->preNotice(), PRE_NOTICE_TIME);
    } else if (!boss->noticed && boss->needNotice()) {
      boss->noticed = true;
      boss->status = ANNOUNCED;
      showBossNotice(boss->notice(), "boss" + boss->bossId);
      updateBossIcons();
    } else if (boss->status == ANNOUNCED && boss->isOver()) {
      boss->status = OVER;
      removeBossNotice("boss" + boss->bossId);
      updateBossIcons();
    }
  }
}

void BossCenter::startBoss(const std::string& bossId, const Callback<>& done, const Refused& refused) {
  NetBoss::getIns()->startBoss(bossId, on<&BossCenter::started>(this, bossId, done), refused);
}

void BossCenter::started(const std::string& bossId, const Callback<>& done, const Value& reply) {
  if (auto boss = getBossByBossId(bossId)) {
    boss->take(reply["bossInfo"], {"currentHp"});
    boss->take(reply["bossHuntInfo"], {"damage", "huntNumCount", "huntTime"});
    BagCenter::getIns()->subLocalCost(*boss->battleCost());
  }
  Analytics::trace("world_boss");
  done();
}

void BossCenter::endBoss(const std::string& bossId, int damage, const Value& battleData, const Ended& done,
                         const Refused& refused) {
  NetBoss::getIns()->endBoss(bossId, damage, battleData, on<&BossCenter::ended>(this, bossId, damage, done), refused);
}

void BossCenter::ended(const std::string& bossId, int damage, const Ended& done, const Value& reply) {
  userHit = damage;
  if (auto boss = getBossByBossId(bossId)) {
    auto& hunt = reply["param"];
    // Only our server sends `lastBlow`. With other servers, the keeper counts as the one who beat the boss if his
    // damage was enough for the hit points that the boss had when the hunt began.
    bool enough = boss->currentHp >= 0 && damage >= boss->currentHp;
    lastBlow = hunt["currentBossHp"].num() < 0 && hunt["lastBlow"].flag(enough);
    boss->damage = hunt["damage"].num();
    boss->damageCount = hunt["totalDamage"].num();
    boss->huntNumCount = hunt["totalHuntNum"].whole();
    boss->currentHp = hunt["currentBossHp"].num();
  }
  done(RewardCenter::getRewardResultVoByData(reply["reward"]));
}

void BossCenter::getBossReward(const std::string& bossId, const Callback<>& done, const Refused& refused) {
  NetBoss::getIns()->getBossReward(bossId, on<&BossCenter::rewarded>(this, bossId, TimeCenter::timestamp(), done),
                                   refused);
}

void BossCenter::rewarded(const std::string& bossId, int64_t requestTime, const Callback<>& done, const Value& reply) {
  if (auto boss = getBossByBossId(bossId)) {
    boss->getRewardTime = requestTime;
    boss->getReward = true;
  }
  RewardCenter::getIns()->getRewardByData(reply["reward"], RewardCenter::PANEL, done);
}

void BossCenter::updateBossHp(const std::string& bossId, const Callback<double>& done, const Refused& refused) {
  NetBoss::getIns()->updateBossHp(bossId, on<&BossCenter::hpCame>(this, bossId, done), refused);
}

void BossCenter::hpCame(const std::string& bossId, const Callback<double>& done, double hp) {
  auto boss = getBossByBossId(bossId);
  if (boss) boss->currentHp = hp;
  announce(QELEvent::BOSS_HP_UPDATE, boss);
  done(hp);
}
