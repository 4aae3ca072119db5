// The world bosses. The house rules define their days and hours. The rivals reduce a boss's hit points at a constant
// rate, and players add their damage.
#include "game/model/boss_vo.h"
#include "game/tables/adventure_rows.h"
#include "server/rules/goods.h"
#include "server/rules/hunts.h"
#include "server/rules/progress.h"
#include "server/service.h"

namespace {
constexpr int64_t BEATEN = -1;  // hit points of a beaten boss; with 0, the game would treat it as alive

// No remaining total is stored: each call works out the hit points afresh, so two calls in one
// request can differ. The hours are held in seconds and sent in milliseconds.
Value bossRow(Database& database, const std::string& id) {
  auto& row = Table::boss_info[id];
  BossHours hours(id);
  int64_t total = bossRule(id, "hp").big();
  // With a total of 1,000,000, a rivals' share of 0.4 and 250,000 from players, 350,000 are left.
  // With a share of 0.9 the result is -150,000, which is sent as BEATEN.
  int64_t left = total - int64_t(double(total) * expectedRivalsShare(database, id)) - damageByPlayers(database, id);
  return Value::object({{"bossId", id},
                        {"name", row.name},
                        {"totalHp", total},
                        {"currentHp", left > 0 ? left : BEATEN},
                        {"startTime", hours.from * 1000},
                        {"endTime", hours.until * 1000}});
}

Ref<BossVo> bossOf(Keeper& keeper, const Request& request) {
  // Called only for its check of the id against the table; the row it returns isn't used.
  request.row("bossId", Table::boss_info);
  auto boss = make<BossVo>();
  // The boss is a snapshot made of the shared row and the keeper's own hunt record. Later changes
  // to either don't reach it, so callers that need new values must ask again.
  boss->setData(bossRow(request.database, request.text("bossId")));
  boss->setHuntInfo(huntOf(keeper, boss->bossId).data());
  return boss;
}

Value queryCurrentBoss(Keeper& keeper, const Request& request) {
  Value::List bosses, hunts;
  // Both lists are filled in the same pass, so entries at the same position belong to the same
  // boss.
  for (auto& [id, row] : Table::boss_info)
    if (comesToday(id)) {
      bosses.push_back(bossRow(request.database, id));
      hunts.push_back(huntOf(keeper, id).data());
    }
  return Value::object({{"bossInfo", bosses}, {"bossHuntInfos", hunts}});
}

// True if the boss can be fought now. Some bosses appear only after others are beaten.
bool isThere(Database& database, const BossVo& boss) {
  // A linked boss blocks this one only while it is due today and unbeaten. One that doesn't come
  // today doesn't hold anything up, and a boss without links passes at once.
  auto stands = [&](const Value& other) {
    return comesToday(other.text()) && bossRow(database, other.text())["currentHp"].big() != BEATEN;
  };
  return comesToday(boss.bossId) && ServerClock::due(boss.startTime) && !boss.isOver() &&
         std::ranges::none_of(boss.linkBoss().list(), stands);
}

Value startHuntBoss(Keeper& keeper, const Request& request) {
  auto boss = bossOf(keeper, request);
  require(isThere(request.database, *boss), "地区威胁现在没有出现。");
  // `huntTime` works as a store of charges: each hunt moves it forward by one `cd`, and a hunt is
  // possible once a whole `cd` lies between it and now.
  require(ServerClock::due(boss->huntTime + boss->cd()), "挑战次数还没有恢复。");
  keeper.pay(*boss->battleCost());
  // Limits the saved charges to maxNum(). With `cd` 100 and a maximum of 3 at second 1000, an old
  // `huntTime` of 0 counts as 700 and becomes 800, which leaves two charges. Without the limit, a
  // long absence would allow a long row of hunts.
  int64_t saved = std::max(boss->huntTime, ServerClock::seconds() - int64_t(boss->cd()) * boss->maxNum());
  auto& hunt = huntOf(keeper, boss->bossId);
  // The record holds milliseconds, while the calculation above is in seconds.
  hunt.set("huntTime", (saved + boss->cd()) * 1000);
  hunt.add("huntNumCount");
  beginFight(keeper, "boss " + boss->bossId,
             listOf(boss->table().battle, [](auto& form) { return form.second.battle; }));
  return Value::object({{"bossInfo", bossRow(request.database, boss->bossId)}, {"bossHuntInfo", hunt.data()}});
}

Value finishHuntBoss(Keeper& keeper, const Request& request) {
  auto boss = bossOf(keeper, request);
  winFight(keeper, "boss " + boss->bossId, request.body["battleDataReq"]);
  auto& hunt = huntOf(keeper, boss->bossId);
  int damage = request.number("damage", 0, int(boss->table().maxDamage));
  hunt.add("damage", damage);
  // With 300 hit points left and a damage of 500, `worn` is 300. For a beaten boss, -1 is raised
  // to 0.
  int worn = std::clamp(int(boss->currentHp), 0, damage);  // the damage, limited to the boss's remaining hit points
  hunt.add("worn", worn);
  // The two rankings differ: the first gets the keeper's full damage, the second only the part
  // that took hit points from the boss. Both get the running sums from the hunt record, not the
  // result of this hunt alone.
  keeper.postScore(boss->table().rankId, ServerClock::today(), hunt["damage"].big());
  keeper.postScore(boss->bossId, ServerClock::today(), hunt["worn"].big());
  // `boss` still shows the state before this hunt, so the hit points are worked out again. The
  // last blow needs both a beaten boss and some `worn` damage, so hitting a boss that was already
  // beaten doesn't count.
  auto left = bossRow(request.database, boss->bossId)["currentHp"];
  return Value::object({{"reward", grant(keeper, houseRule("boss")["hunt"])},
                        {"param", Value::object({{"damage", hunt["damage"]},
                                                 {"totalDamage", hunt["damage"]},
                                                 {"totalHuntNum", hunt["huntNumCount"]},
                                                 {"currentBossHp", left},
                                                 {"lastBlow", worn > 0 && left.big() == BEATEN}})}});
}

Value getBossRewardByDamage(Keeper& keeper, const Request& request) {
  auto boss = bossOf(keeper, request);
  // One second is added so that the reward opens only after the last second of the boss's hours.
  require(ServerClock::due(boss->endTime + 1) && boss->hasDamage(), "现在还没有奖励可以领取。");
  require(!boss->getReward, "已经领取过了。");
  auto& hunt = huntOf(keeper, boss->bossId);
  // The claim is marked before the reward is granted; `getReward` is what the check above reads on
  // the next request.
  hunt.set({{"getReward", 1}, {"getRewardTime", ServerClock::ms()}});
  return Value::object({{"reward", grant(keeper, huntReward(hunt))}});
}

Value queryCurrentBossHp(Keeper& keeper, const Request& request) {
  return Value::object({{"hp", bossOf(keeper, request)->currentHp}});
}

const Service worldBossService("worldBossService", {{"queryCurrentBoss", queryCurrentBoss},
                                                    {"startHuntBoss", startHuntBoss},
                                                    {"finishHuntBoss", finishHuntBoss},
                                                    {"getBossRewardByDamage", getBossRewardByDamage},
                                                    {"queryCurrentBossHp", queryCurrentBossHp}});
}  // namespace
