// What keepers must not be able to do, and rules that only the server knows.
#include "game/tables/table_source.h"
#include "runtime/core/lists.h"
#include "runtime/time/date.h"
#include "server/server_clock.h"
#include "wire.h"

namespace {
constexpr int MINUTE = 60, HOUR = 3600, DAY = 86400, FIGHT = 10;

// Sends requests straight to the server, so it can try what the game's screens wouldn't offer.
// ask() is used where the test judges the reply itself, grant() where the request should succeed.
class Rules : public Wire {
 protected:
  // `members` holds JSON members without the outer braces; it is empty for a request without
  // parameters.
  struct Attempt {
    const char* path;
    std::string members;
    const char* why;  // part of the expected message
  };
  // Each attempt must come back with an error code other than 0 and a message that contains `why`.
  // The record is compared as a whole, before the first attempt and after the last, so a failure
  // there doesn't tell which attempt changed it.
  void expectRefused(std::initializer_list<Attempt> attempts) {
    auto before = record().json();
    for (auto& [path, members, why] : attempts) {
      auto reply = ask(path, members);
      EXPECT_NE(reply["resCode"].whole(), 0) << path << " " << members;
      EXPECT_NE(reply["resMsg"].text().find(why), std::string::npos) << path << " " << members << reply.json();
      grant("masterService/queryMasterSecondDetail");  // would save changes that a refused request has left behind
    }
    EXPECT_EQ(record().json(), before);
  }
  // Builds the `battleData` member for a won fight on level 1. `fighters` is a list of ids with
  // commas between them, and may be empty.
  std::string victory(const char* stage, const std::string& fighters = "") {
    return R"("battleData":{"win":true,"battlePosition":{"stageId":")" + std::string(stage) +
           R"(","stageLevel":"1"},"battleMonIds":[)" + fighters + "]}";
  }
  int own(const char* value) { return record()["master"][value].whole(); }
  static Value table(const char* id) { return readTable(tableFolder("content/tables"), id); }
  // The static table is read once, at the first call, so the returned reference stays valid for
  // the rest of the run.
  static const Value& houseRule(const char* section) {
    static const Value rules = table("house_rules");
    return rules[section];
  }
  // Advances the clock to a point in the boss's hours of today: 0 is their beginning, and 1 is their end.
  void advanceTo(double share, const std::string& bossId = "1001") {
    for (auto& boss : grant("worldBossService/queryCurrentBoss")["bossInfo"].list()) {
      // The times are in milliseconds, but advance() takes seconds. For hours from 18:00 to 22:00,
      // say, a share of 0.5 means 20:00; at 19:00 that is 3600 seconds ahead. A moment that has
      // passed gives a negative number, which turns the clock back.
      double from = boss["startTime"].num(), until = boss["endTime"].num();
      if (boss["bossId"].text() == bossId)
        server->advance(int64_t(from + share * (until - from) - double(nowMs())) / 1000);
    }
  }
  static int bossGems(int damage) {  // gems that the boss gives for this damage
    int gems = 0;
    // Takes the last step that the damage reaches, so the table must be sorted by rising damage.
    // Below the first step the result is 0.
    for (auto& step : houseRule("boss")["byDamage"].list())
      if (step["damage"].whole() <= damage) gems = step["reward"]["ke"].whole();
    return gems;
  }
};
}  // namespace

// An hour alone means the full hour, and 22:20 must be 20 * 60 = 1200 seconds after it.
TEST_F(Rules, ReadsTimesWithoutMinutes) {
  EXPECT_EQ(ServerClock::todayAt("18"), ServerClock::todayAt("18:00"));
  EXPECT_EQ(ServerClock::todayAt("22:20"), ServerClock::todayAt("22") + 20 * MINUTE);
}

TEST_F(Rules, RefusesWhatBeginnersMayNotDo) {
  logIn("rich");
  // Real ids of another keeper, noted before the login changes. The server has to refuse them
  // because of their owner, not because they don't exist.
  auto foreign = idOf("monsters", 5022010), foreignItem = idOf("items", 30001);
  logIn("tutored");
  auto member = idOf("monsters", 1001010), egg = idOf("items", 1001040), watch = idOf("items", 20001);
  EXPECT_GT(Value(member).whole(), 99'999) << "smaller ids are used for the other units of a battle";
  auto start = record();
  auto slot = start["stacks"][0]["id"].text(), vipSlot = start["stacks"][1]["id"].text();
  auto quest = R"("taskTypeId":"1001003","taskId":)" + start["currentTasks"][0]["id"].text();
  auto eggInto = [&](auto& stack) { return R"({"itemId":)" + egg + R"(,"stackid":)" + stack + "}"; };
  // Numbers are tried at their edges: 0, -3, and 4294967297, which is 2^32 + 1 and would turn into
  // 1 if it were cut to 32 bits.
  expectRefused({
      {"gachaService/gachaGetEggs", R"("id":"sc_city1","num":5,"voucherNum":0)", "金币"},
      {"gachaService/gachaGetEggs", R"("id":"ke","num":1,"voucherNum":0)", "氪金"},
      {"gachaService/gachaGetEggs", R"("id":"task1","num":1,"voucherNum":0)", "道具不足"},
      {"gachaService/gachaGetEggs", R"("id":"sc_city1","num":1,"voucherNum":1)", "道具不足"},
      {"gachaService/gachaGetEggs", R"("id":"sc_city1","num":1,"voucherNum":2)", "数量"},
      {"gachaService/gachaGetEggs", R"("id":"bar_city2","num":1,"voucherNum":0)", "没有开启"},
      {"taskService/taskLoopReceive", R"("city":2,"taskTypeId":4021)", "没有开启"},
      {"itemService/itemSell", R"("num":0,"itemId":)" + watch, "数量"},
      {"itemService/itemSell", R"("num":-3,"itemId":)" + watch, "数量"},
      {"itemService/itemSell", R"("num":4294967297,"itemId":)" + watch, "数量"},
      {"itemService/itemSell", R"("num":7,"itemId":)" + watch, "道具不足"},
      {"itemService/itemSell", R"("num":1,"itemId":)" + foreignItem, "道具不足"},
      {"itemService/itemExchange", R"("exchangeId":"1","exchangeNum":1)", "道具不足"},
      {"shopService/shopItemBuy", R"("shopId":"10005","shopType":"1","num":1)", "没有这件商品"},
      {"shopService/shopItemBuy", R"("shopId":"30001","shopType":"1","num":5)", "卖完"},
      {"roomService/roomCreateByMoney", "", "还没有学会"},
      {"stackService/stackOpen", R"("openType":1,"position":0)", "已经有"},
      {"stackService/stackAddMonster", R"("eggs":[)" + eggInto(slot) + "," + eggInto(slot) + "]", "已经有魔物"},
      {"stackService/stackAddMonster", R"("eggs":[)" + eggInto(vipSlot) + "]", "特别驯养师"},
      {"monsterService/monsterSell", R"("monsterIds":[)" + foreign + "]", "没有这只"},
      {"monsterService/monsterSell", R"("monsterIds":[)" + member + "]", "队伍中"},
      {"monsterService/monsterIntensify", R"("targetId":)" + member + R"(,"foods":[)" + member + "]", "有误"},
      {"monsterService/monsterNameUpdate", R"("name":"<b>","monsterId":)" + member, "名字"},
      {"monsterService/monsterPlaceBattleTeam", R"("battleTeamName":"teamB","position":2,"monsterId":)" + member,
       "等级"},
      {"monsterService/monsterPlaceBattleTeam", R"("battleTeamName":"teamA","position":1,"monsterId":)" + member,
       "同种"},
      {"monsterService/monsterSetSkin", R"("skinType":"1001011","monsterId":)" + member, "时装"},
      {"masterService/updateMasterAvatar", R"("avatar":3)", "头像"},
      {"stageService/stageStart", R"("stageTypeId":"0102","stageLevel":"1")", "没有开启"},
      {"stageService/stageStart", R"("stageTypeId":"0101","stageLevel":"2")", "没有开启"},
      {"battleService/battleEnd", victory("0101"), "没有开始"},
      {"taskService/taskCompleteStep", quest, "没有开始"},
      {"taskService/taskComplete", quest, "没有达成"},
      {"taskService/taskReceive", R"("taskTypeId":"1002003")", "不能接取"},
      {"historyService/hisAchiComplete", R"("achiTypeId":"111")", "还没有"},
      {"loopStageService/getStageReward", R"("rewardId":"clock_1")", "看守"},
      {"vipService/getReward", "", "特别驯养师"},
      {"weekActivityService/getWeekActivityReward", "", "还没有"},
      {"rechargeService/getPayGift", R"("giftTypeId":"1")", "还没有"},
      {"miniGameService/gameOver", R"("score":5)", "没有开始"},
      {"pveService/startPVE", R"("pveAreaName":"pve_llts")", "暂未开放"},
  });

  grant("stageService/stageStart", R"("stageTypeId":"0101","stageLevel":"1")");
  // The fight has just begun, so a victory now comes too early.
  expectRefused({{"battleService/battleEnd", victory("0101"), "没有结束"}});
  server->advance(FIGHT);
  // These refusals must leave the started fight open, because it is reported properly below.
  expectRefused({{"battleService/battleEnd", victory("0102"), "没有开始"},
                 {"battleService/battleEnd", victory("0101", foreign), "没有这只"},
                 {"battleService/battleEnd", victory("0101", member + "," + member), "有误"}});
  // Only the first of these dead units counts: it was summoned by a skill. The second isn't in this stage's battle.
  auto fallen = R"("killMonster":{"9998019":1,"5022010":1},)";
  // Inserts the kills right behind `"win":true,`: find() gives the start of `true,`, and 5 is its
  // length. The position is the same in both strings, which differ only further on, in the
  // fighters.
  grant("battleService/battleEnd", victory("0101", member).insert(victory("0101").find("true,") + 5, fallen));
  EXPECT_EQ(record()["history"]["numKillMonsters"].json(), R"({"9998019":1})");
  grant("dailyGiftService/dailyGiftSign");
  // The code is sent in small letters with a space on both sides, as a player may type it. Further
  // down, the original spelling must count as used already.
  std::string code = houseRule("giftCodes").map()->rows().front().first, typed = code;
  for (char& letter : typed) letter = char(std::tolower(letter));
  grant("giftService/useGiftCode", R"("giftCode":" )" + typed + R"( ")");
  auto mail = R"("mailId":)" + grant("mailService/mailQuery")["datas"][0]["id"].text();
  grant("mailService/mailGetReward", mail);
  expectRefused({{"battleService/battleEnd", victory("0101"), "没有开始"},
                 {"dailyGiftService/dailyGiftSign", "", "领取过"},
                 {"giftService/useGiftCode", R"("giftCode":")" + code + '"', "用过"},
                 {"mailService/mailGetReward", mail, "领取过"}});
}

TEST_F(Rules, RefusesWhatEvenRichKeepersMayNotDo) {
  constexpr int LEADER = 1001010, LEARNER = 1001030, LOVED = 3014010, RARE = 5022010, ORE = 30001, DIARY = 10001;
  logIn("rich");
  auto start = record();
  auto id = [&](const char* kind, int nth = 0) { return start[kind][nth]["id"].text(); };
  auto mon = [&](int type) { return idOf("monsters", type); };
  auto item = [&](int type) { return R"("itemId":)" + idOf("items", type); };
  auto inNest = start["stacks"][2]["monsterId"].text(), station = R"("alChemyStackId":)" + id("alchemyStacks");
  auto forge = [&](int type) { return station + R"(,"materialDic":[{"num":1,)" + item(type) + "}]"; };
  auto explore = [&](const char* area, const std::string& team) {
    return R"("area":")" + std::string(area) + R"(","exploreTeamId":)" + id("exploreTeams") + R"(,"monsters":[)" +
           team + "]";
  };
  auto join = [&](const char* team, const std::string& who) {
    return R"("position":3,"battleTeamName":")" + std::string(team) + R"(","monsterId":)" + who;
  };
  auto with = [](const std::string& who, const std::string& more) { return R"("monsterId":)" + who + "," + more; };
  // These items and monsters belong to the keeper, so it is their use that has to be refused. For
  // expeditions, two monsters are too few, and three are refused if one is still in its nest.
  expectRefused({
      {"itemService/itemSell", R"("num":1,)" + item(DIARY), "不能出售"},
      {"itemService/itemUse", R"("num":1,)" + item(ORE), "不能使用"},
      {"itemService/itemUse", R"("num":2,)" + item(10009), "已经有这件时装"},
      {"itemService/itemExchange", R"("exchangeId":"2","exchangeNum":3)", "次数"},
      {"itemService/itemEquipUnfix", with(mon(LEADER), R"("part":1)"), "没有装备"},
      {"monsterService/monsterSendGift", with(mon(LEADER), item(LEADER)), "当作礼物"},
      {"monsterService/monsterSendGift", with(mon(LOVED), item(ORE)), "更深的羁绊"},
      {"monsterService/monsterEntangleLevelUp", R"("monsterId":)" + mon(LOVED), "还没有和它"},
      {"monsterService/monsterSetEntangleSkill", with(mon(LOVED), R"("entangleSkillLevel":1,"entangleSkillType":"1")"),
       "不能选择"},
      {"monsterService/monsterResetEntangleSkill", R"("monsterId":)" + mon(LOVED), "还没有选择"},
      {"monsterService/monsterExchange", R"("monsterIdA":)" + mon(LEADER) + R"(,"monsterIdB":)" + mon(LEARNER), "同种"},
      {"monsterService/monsterTranster2Room", with(mon(RARE), R"("roomId":)" + id("rooms")), "住满"},
      {"monsterService/monsterPlaceBattleTeam", join("teamB", inNest), "窝里"},
      {"monsterService/monsterPlaceBattleTeam", join("pve_llts", mon(RARE)), "星级上限"},
      {"stackService/stackAddMonster", R"("eggs":[{"stackId":)" + id("stacks") + "," + item(ORE) + "}]", "不是魔物蛋"},
      {"stackService/stackGrowthNumber", R"("name":"atkNum","stackId":)" + id("stacks"), "长大"},
      {"stackService/stackSpeedUp", with(mon(LEADER), R"("num":1)"), "长大"},
      {"roomService/roomUpgrade", R"("targetTypeId":1022,"roomId":)" + id("rooms"), "不能这样改造"},
      {"alchemyStackService/alchemyStart", forge(ORE), "太单一"},
      {"alchemyStackService/alchemyStart", forge(DIARY), "不是炼金材料"},
      {"alchemyStackService/alchemySpeed", R"("num":1,"stackId":)" + id("alchemyStacks"), "空的"},
      {"exploreService/start", explore("1", mon(LEADER) + "," + mon(LEARNER)), "三只"},
      {"exploreService/start", explore("1", mon(LEADER) + "," + mon(LEARNER) + "," + inNest), "窝里"},
      {"exploreService/start", explore("1", mon(LEARNER) + "," + mon(LEADER) + "," + mon(1001040)), "队长"},
      {"exploreService/start", explore("2", mon(LEARNER) + "," + mon(1001040) + "," + mon(1006010)), "等级不足"},
      {"exploreService/start", explore("3", mon(LEADER) + "," + mon(LEARNER) + "," + mon(1001040)), "没有开启"},
  });
}

TEST_F(Rules, EveryShopItemInTheTableHasAPrice) {
  // The game shows goods from its own table, while the server sells by its house rules. An item
  // that is missing there would be visible but impossible to buy.
  for (auto list : {"moneyShopList", "mustBeMoneyShopList", "keShopList"})
    for (auto& good : table("shop_info")[list].list())
      EXPECT_FALSE(houseRule("shop")["goods"][good["id"].text()].none()) << good.json() << " isn't sold";
}

// Both pieces have the same type, so the server must go by the id in the request and not by the
// first match.
TEST_F(Rules, ForgeTakesTheChosenPieceButNoneInUse) {
  constexpr int PAN = 40103, SICKLE = 40104;
  logIn("rich");
  auto with = [](const std::string& piece, const std::string& more) { return R"("itemId":)" + piece + "," + more; };
  std::string fromPan = R"("exchangeId":"51","exchangeNum":1)", fromSickle = R"("exchangeId":"56","exchangeNum":1)";
  grant("itemService/itemExchange", with(idOf("items", PAN), fromPan));
  auto first = idOf("items", SICKLE), second = idOf("items", SICKLE, 1), mon = idOf("monsters", 1001010);
  grant("itemService/itemEquipUsed", with(first, R"("monsterId":)" + mon));
  // Refused although the other sickle is free: the server mustn't quietly take that one instead.
  expectRefused({{"itemService/itemExchange", with(first, fromSickle), "正在使用"},
                 {"itemService/itemSell", with(first, R"("num":1)"), "正在使用"}});
  grant("itemService/itemEquipUnfix", R"("part":1,"monsterId":)" + mon);
  // Now both are free, and the second is chosen. If the server took the first match, the check
  // below would find the wrong one left.
  grant("itemService/itemExchange", with(second, fromSickle));
  EXPECT_EQ(idOf("items", SICKLE), first);
}

TEST_F(Rules, AnOrderIsPaidOnceAndDeliveredOnce) {
  logIn("new");
  // Each keeper can buy these goods only once.
  auto apply = [&] { return ask("pay-server/pay/payApply", R"("rewardTypeId":201)"); };
  auto first = R"("tradeId":)" + apply()["tradeId"].json(), second = R"("tradeId":)" + apply()["tradeId"].json();
  auto claim = [&](auto& order) { return ask("pay-server/pay/getPayReward", order)["resCode"].whole(); };
  auto unclaimed = [&] { return grant("pay-server/pay/queryNoGetRewardPay")["notGetRewardOrderList"].list().size(); };
  // 995 is the answer while an order isn't paid, 990 if there is nothing to claim for this keeper,
  // and 996 if the limit for the goods is reached.
  EXPECT_EQ(claim(first), 995);
  grant("pay-server/pay/confirmPay", first);
  grant("pay-server/pay/confirmPay", first);
  EXPECT_EQ(ask("pay-server/pay/confirmPay", second)["resCode"].whole(), 996);
  // A paid order has to survive a restart until it is claimed.
  server->restart();
  EXPECT_EQ(unclaimed(), 1u);

  logIn("tutored");
  EXPECT_EQ(claim(first), 990);
  logIn("new");
  int ke = own("ke");
  EXPECT_EQ(claim(first), 0);
  EXPECT_EQ(claim(first), 990);
  EXPECT_EQ(own("ke"), ke + table("pay_info")["datas"]["201"]["reward"]["ke"].whole());
  EXPECT_EQ(unclaimed(), 0u);
  EXPECT_EQ(apply()["resCode"].whole(), 996);
}

TEST_F(Rules, DailyLimitsOnGoodsResetTheNextDay) {
  logIn("new");
  auto apply = [&] { return ask("pay-server/pay/payApply", R"("rewardTypeId":203)"); };
  // Buys as often as the table allows for one day, so the next order is the first one too many.
  for (int left = table("pay_info")["datas"]["203"]["dayNum"].whole(); left > 0; --left) {
    auto order = R"("tradeId":)" + apply()["tradeId"].json();
    grant("pay-server/pay/confirmPay", order);
    grant("pay-server/pay/getPayReward", order);
  }
  EXPECT_EQ(apply()["resCode"].whole(), 996);
  server->advance(DAY);
  EXPECT_EQ(apply()["resCode"].whole(), 0);
}

TEST_F(Rules, OnlyQuestBattlesStartWithoutStamina) {
  logIn("tutored");
  std::string stage = R"("stageTypeId":"0101","stageLevel":"1")", quest = R"("taskTypeId":"1001003")";
  Value start;
  // Fights until the server refuses to start another. The last reply stays in `start`, so its
  // message can be checked below.
  while ((start = ask("stageService/stageStart", stage))["resCode"].whole() == 0) {
    if (start["triggerEvent"].flag()) continue;  // an event has replaced the fight
    server->advance(FIGHT);
    grant("battleService/battleEnd", victory("0101"));
  }
  EXPECT_EQ(start["resMsg"].text(), "体力不足！");
  // The lack of stamina that stopped the stage above doesn't matter here; at the end it is still
  // 0.
  grant("battleService/battleStart", R"("battleType":"task",)" + quest);
  server->advance(FIGHT);
  quest += R"(,"taskId":)" + record()["currentTasks"][0]["id"].text();
  grant("taskService/taskCompleteStep", quest + "," + victory("0101"));
  EXPECT_EQ(own("ti"), 0);
}

TEST_F(Rules, ReadyKeepersHoldTheirStoryQuest) {
  logIn("rich");
  auto done = record()["history"]["passTask"], quests = table("task_info")["datas"];
  for (auto& [type, quest] : quests.map()->rows()) {
    // Leaves out other kinds of quests and those the rich keeper has finished. For each of the
    // rest, there is an account named after the quest.
    if (quest["type"].whole() > 2 || !done[type].none()) continue;
    logIn(type);
    auto keeper = record();
    bool held = std::ranges::any_of(keeper["currentTasks"].list(),
                                    [&type = type](auto& task) { return task["typeId"].text() == type; });
    // It is enough that the quest is offered; the keeper needn't have accepted it.
    EXPECT_TRUE(held || keeper["history"]["unlockTask"][type].flag()) << type;
  }
}

TEST_F(Rules, LeavingTheBrickGameNeverPays) {
  logIn("rich");
  // A small and a huge score must both give less than 2, so a higher total earns nothing extra.
  for (int total : {100, 90000}) {
    grant("miniGameService/gameStart", R"("type":"brick")");
    EXPECT_LT(grant("miniGameService/gameOver", R"("score":)" + std::to_string(total))["num"].whole(), 2);
  }
}

TEST_F(Rules, InventedScoresEarnAlmostNoCoins) {
  logIn("rich");
  auto coins = [&] {
    int held = 0;
    for (auto& item : record()["items"].list()) held += item["typeId"].whole() == 20032 ? item["num"].whole() : 0;
    return held;
  };
  int before = coins(), round = 0;
  auto play = [&](int score) {
    grant("miniGameService/gameStart", R"("type":"runner")");
    grant("miniGameService/gameOver", R"("score":)" + std::to_string(score));
  };
  // A believable score has to pay, or the limit below would prove nothing.
  play(200);
  int afterFirst = coins();
  EXPECT_GT(afterFirst, before);
  while (++round <= 30) play(1000 + round);
  // The 30 further rounds report scores from 1001 to 1030, and may add 4 coins in all.
  EXPECT_LE(coins(), afterFirst + 4);
}

TEST_F(Rules, BossAttemptsCountImmediatelyAndRewardsComeAfterwards) {
  logIn("rich");
  std::string boss = R"("bossId":"1001")", end = boss + R"(,"battleDataReq":{"win":true},"damage":)";
  auto hp = [&] { return grant("worldBossService/queryCurrentBossHp", boss)["hp"].big(); };
  auto before = hp();
  auto row = table("boss_info")["boss"]["1001"];
  int damage = 0, most = row["maxDamage"].whole();
  for (int i = 0; i < row["maxNum"].whole(); ++i) {
    grant("worldBossService/startHuntBoss", boss);
    server->advance(FIGHT);
    // One point above the greatest possible damage is refused. The fight stays open, so the valid
    // report on the next line still counts.
    expectRefused({{"worldBossService/finishHuntBoss", end + std::to_string(most + 1), "数量"}});
    grant("worldBossService/finishHuntBoss", end + std::to_string(most / 10));
    damage += most / 10;
  }
  EXPECT_LE(hp(), before - damage);  // other hunters cause damage, too
  auto board = grant("rankService/queryRank", R"("rankName":"rank_boss_1001")");
  EXPECT_EQ(board["myIndex"].whole(), 1);
  // The score holds the damage in multiples of 1e14 with something smaller behind it, which int()
  // cuts off: 5.3e14 means 5.
  EXPECT_EQ(int(board["rankDatas"][0]["score"].num() / 1e14), damage);
  // All attempts are used up, and the reward has to wait for the end of the boss's hours.
  expectRefused(
      {{"worldBossService/startHuntBoss", boss, "次数"}, {"worldBossService/getBossRewardByDamage", boss, "还没有"}});

  // Just after the end: rewards can be claimed now, and no new hunt can start.
  advanceTo(1.01);
  EXPECT_EQ(grant("worldBossService/getBossRewardByDamage", boss)["reward"]["ke"].whole(), bossGems(damage));
  expectRefused({{"worldBossService/startHuntBoss", boss, "没有出现"},
                 {"worldBossService/getBossRewardByDamage", boss, "领取过"}});
  // Twelve hours later it is the next day, so advanceTo() uses the new hours, and the damage
  // starts at 0 again.
  server->advance(12 * HOUR);
  advanceTo(0.5);
  EXPECT_EQ(grant("worldBossService/startHuntBoss", boss)["bossHuntInfo"]["damage"].whole(), 0);
}

TEST_F(Rules, UnclaimedBossRewardsAreMailedOnce) {
  logIn("rich");
  std::string boss = R"("bossId":"1001")";
  auto hunt = [&](const std::string& damage) {
    grant("worldBossService/startHuntBoss", boss);
    server->advance(FIGHT);
    grant("worldBossService/finishHuntBoss", boss + R"(,"battleDataReq":{"win":true},"damage":)" + damage);
  };
  // Picks the gems out of letters with this title. The reward is JSON inside a text, so it has to
  // be parsed again.
  auto gemsPosted = [&] {
    std::vector<int> gems;
    auto box = grant("mailService/mailQuery");
    for (auto& mail : box["datas"].list())
      if (mail["title"].text() == "地区威胁的谢礼") gems.push_back(Value::parse(mail["reward"].text())["ke"].whole());
    return gems;
  };
  hunt("10000");
  EXPECT_EQ(gemsPosted(), std::vector<int>{});
  server->advance(24 * HOUR);
  EXPECT_EQ(gemsPosted(), std::vector{bossGems(10000)});
  hunt("50000");
  server->advance(24 * HOUR);
  hunt("1");  // the hunt of the new day begins before the mailbox is opened
  advanceTo(1.01);
  // Claims this day's reward directly, so no letter may follow for it.
  grant("worldBossService/getBossRewardByDamage", boss);
  server->advance(24 * HOUR);
  // New letters come first. There is none for the third hunt.
  EXPECT_EQ(gemsPosted(), (std::vector{bossGems(50000), bossGems(10000)}));
}

TEST_F(Rules, BossesAppearOnTheirDaysAndInOrder) {
  logIn("rich");
  std::string drum = R"("bossId":"1001")", whale = R"("bossId":"1003")";
  auto bosses = table("boss_info")["boss"];
  auto expectThoseOf = [&](int weekday) {
    auto there = each(grant("worldBossService/queryCurrentBoss")["bossInfo"].list(),
                      [](auto& boss) { return boss["bossId"].text(); });
    for (auto& [id, row] : bosses.map()->rows()) {
      auto& days = houseRule("boss")["each"][id]["days"].list();
      // An empty list of days means that the boss comes daily.
      bool comes = days.empty() || holds(days, Value(weekday));
      EXPECT_EQ(holds(there, id), comes) << id << " on " << weekday;
      if (!comes) expectRefused({{"worldBossService/startHuntBoss", R"("bossId":")" + id + '"', "没有出现"}});
    }
  };
  auto leader = [&] {
    return grant("rankService/queryRank", R"("rankName":"rank_boss_1001")")["rankDatas"][0]["score"].num() / 1e14;
  };
  // The test begins on a Saturday, which is weekday 6.
  expectThoseOf(6);
  // The whale's own hours have begun, but it stays away until the drum is beaten.
  advanceTo(0.1, "1003");
  expectRefused({{"worldBossService/startHuntBoss", whale, "没有出现"}});
  double before = leader();
  // The rivals' damage grows evenly and would reach `othersShare` times the boss's health by the
  // end. With a share of 1.25, for instance, the boss falls at 1 / 1.25 = 0.8 of its hours; 0.002
  // goes just past that.
  advanceTo(1 / houseRule("boss")["othersShare"].num() + 0.002);  // the rivals have just beaten the drum
  auto woken = grant("worldBossService/startHuntBoss", whale)["bossInfo"];
  // The whale must start almost fresh, without damage counted from before its appearance.
  EXPECT_GT(woken["currentHp"].num(), 0.95 * woken["totalHp"].num());
  advanceTo(0.95);
  EXPECT_EQ(grant("worldBossService/queryCurrentBossHp", drum)["hp"].whole(), -1);
  grant("worldBossService/startHuntBoss", drum);  // starts a fight, whose result is reported below
  double last = leader();
  EXPECT_GT(last, before);
  server->advance(10 * MINUTE);
  EXPECT_EQ(leader(), last) << "the rivals earn no points while the boss is asleep";
  // The fight began before the boss fell asleep, so its report is accepted, but it can't be the
  // last blow.
  auto asleep = grant("worldBossService/finishHuntBoss", drum + R"(,"battleDataReq":{"win":true},"damage":100000)");
  EXPECT_FALSE(asleep["param"]["lastBlow"].flag());
  EXPECT_EQ(leader(), last) << "the rivals keep their points after the hunt";

  server->advance(2 * DAY - 3 * HOUR);  // Monday
  expectThoseOf(1);
}

TEST_F(Rules, DailyAndWeeklyLimitsReset) {
  logIn("rich");
  // The number is the whole daily stock, so one purchase uses it up.
  std::string area = R"("pveAreaName":"pve_llts")", bread = R"("shopId":"10004","shopType":"1","num":)" +
                                                            houseRule("shop")["goods"]["10004"]["buyNum"].text();
  int matches = table("pve_info")["pveDayNum"].whole();
  auto sign = [&] { return grant("dailyGiftService/dailyGiftSign")["dailyGift"].json(); };
  for (int i = 0; i < matches; ++i) {
    grant("pveService/startPVE", area);
    server->advance(FIGHT);
    grant("pveService/finishPVE", area + R"(,"battleDataReq":{"win":true})");
  }
  grant("shopService/shopItemBuy", bread);
  grant("taskService/taskLoopFlush");
  EXPECT_TRUE(grant("loopStageService/checkNextWeek")["emptyData"].flag());
  sign();
  expectRefused({{"pveService/startPVE", area, "次数"},
                 {"shopService/shopItemBuy", bread, "卖完"},
                 {"taskService/taskLoopFlush", "", "已经送到"}});

  server->advance(DAY);  // Sunday
  // Started but never finished, so it adds nothing to the arena's score.
  grant("pveService/startPVE", area);
  grant("shopService/shopItemBuy", bread);
  grant("taskService/taskLoopFlush");
  // A new week has begun on Sunday. It is reported once: on Tuesday the reply is empty again.
  EXPECT_FALSE(grant("loopStageService/checkNextWeek")["emptyData"].flag());
  EXPECT_EQ(sign(), R"({"dailyGiftCount":2,"dailyGiftLevel":3})");

  server->advance(2 * DAY);  // Tuesday, with a day missed
  // Monday was missed, so the count starts at 1 again, while the level stays at 3.
  EXPECT_EQ(sign(), R"({"dailyGiftCount":1,"dailyGiftLevel":3})");
  EXPECT_TRUE(grant("loopStageService/checkNextWeek")["emptyData"].flag());
  auto arena = grant("pveService/queryPVEInfo")["pveInfo"]["pve_llts"];
  EXPECT_EQ(arena["score"].whole(), 0);
  // Only Saturday's finished matches count for the week before.
  EXPECT_EQ(arena["preWeekScore"].whole(), matches * houseRule("arena")["won"].whole());

  server->advance(4 * DAY);  // the first letters are a week old
  // With 1 + 2 + 4 = 7 days gone, the old letters have been removed, and one newer letter is left.
  EXPECT_EQ(grant("mailService/mailQuery")["datas"].list().size(), 1u);
}

TEST_F(Rules, FulfilledCommissionsArePaidOnceEvenAfterTheirDay) {
  logIn("rich");
  auto quests = table("task_info")["datas"];
  std::vector<std::string> done, names;
  bool other = false;  // whether a commission without goods was accepted, too
  auto offers = grant("taskService/taskLoopFlush")["loopTask"];
  for (std::string city : {"1", "2"})
    for (auto& type : offers[city].list()) {
      bool forGoods = quests[type.text()]["steps"][0]["statusType"].text() == "getItem";
      // Takes three commissions for goods and one other. std::exchange() returns the old value of
      // `other`: false for the first one, which is accepted, and true for later ones, which are
      // skipped.
      if (forGoods ? done.size() == 3 : std::exchange(other, true)) continue;
      auto offer = R"("taskTypeId":)" + type.text();
      auto task = grant("taskService/taskLoopReceive", R"("city":)" + city + "," + offer)["task"];
      names.push_back(quests[type.text()]["name"].text());
      if (!forGoods) continue;
      done.push_back(offer + R"(,"taskId":)" + task["id"].text());
      grant("taskService/taskCompleteStep", done.back());
    }
  ASSERT_TRUE(done.size() == 3 && other);
  auto posted = [&] {
    Value::List letters;
    for (auto& letter : grant("mailService/mailQuery")["datas"].list())
      if (std::ranges::find(names, letter["title"].text()) != names.end()) letters.push_back(letter);
    return letters;
  };

  grant("taskService/taskComplete", done[0]);
  server->advance(DAY);
  grant("taskService/taskComplete", done[1]);  // as if sent just before midnight
  EXPECT_TRUE(posted().empty());
  // The new offers replace the old ones. The fulfilled but unpaid commission is now paid by letter
  // and can't be completed any more.
  grant("taskService/taskLoopFlush");
  expectRefused({{"taskService/taskComplete", done[2], "没有这个任务"}, {"taskService/taskLoopFlush", "", "已经送到"}});
  // Two of the three were paid directly, so one letter remains. The unfulfilled commission must
  // not get one.
  EXPECT_EQ(posted().size(), done.size() - 2);
  EXPECT_EQ(grant("weekActivityService/queryWeekActivityInfo")["data"]["loopTaskFinish"].whole(), int(done.size()));
  int money = own("money");
  auto letter = posted().back();
  grant("mailService/mailGetReward", R"("mailId":)" + letter["id"].text());
  EXPECT_EQ(own("money"), money + Value::parse(letter["reward"].text())["money"].whole());
  EXPECT_GT(own("money"), money);

  server->advance(DAY);
  // Another change of offers must not post the same letter again.
  grant("taskService/taskLoopFlush");
  EXPECT_EQ(posted().size(), done.size() - 2);
}

TEST_F(Rules, TopArenaPlacesAndRanksAreReachable) {
  logIn("rich");
  // `week` is the most that a keeper can earn in a week: with 5 matches a day and 20 points each,
  // for example, 7 * 5 * 20 = 700. The rivals' best score and the ranks must stay below that.
  int won = houseRule("arena")["won"].whole(), matches = table("pve_info")["pveDayNum"].whole(),
      week = 7 * matches * won;
  EXPECT_LT(houseRule("rivals")["best"]["rank_pve"].whole(), week);
  auto ranks = table("pve_info")["rankInfo"];
  for (auto& [at, rank] : ranks.map()->rows()) EXPECT_LT(rank["score"].whole(), week) << at;

  // The new week has just begun, so the rivals have few points, and one day of victories is enough
  // for the first place.
  server->advance(2 * DAY);  // Monday
  std::string area = R"("pveAreaName":"pve_llts")";
  for (int i = 0; i < matches; ++i) {
    grant("pveService/startPVE", area);
    server->advance(FIGHT);
    grant("pveService/finishPVE", area + R"(,"battleDataReq":{"win":true})");
  }
  auto place = [&] { return grant("rankService/queryRank", R"("rankName":"rank_pve_llts")")["myIndex"].whole(); };
  EXPECT_EQ(place(), 1);
  server->advance(2 * DAY);
  EXPECT_GT(place(), 1) << "the rivals have continued";
}

TEST_F(Rules, ArenasHaveDifferentLeadersWithConsistentLevels) {
  logIn("rich");
  auto rows = [&](const std::string& board) {
    return grant("rankService/queryRank", R"("rankName":")" + board + '"')["rankDatas"].list();
  };
  auto points = [](const Value& row) { return int(row["score"].num() / 1e14); };
  std::map<std::string, int> levels;
  // Collects levels by name, to compare them with the arenas' boards. A name that is missing here
  // reads as 0 below and so shows up as a difference.
  for (auto& row : rows("rank_level")) levels[row["roleName"].text()] = points(row);
  int best = houseRule("rivals")["best"]["rank_pve"].whole();
  std::set<std::string> leaders;
  auto areas = table("pve_info")["pveArea"];
  for (auto& [area, row] : areas.map()->rows()) {
    auto board = rows("rank_" + area);
    EXPECT_LE(points(board[0]), best);
    leaders.insert(board[0]["roleName"].text());
    for (auto& one : board) EXPECT_EQ(one["level"].whole(), levels[one["roleName"].text()]) << area << one.json();
  }
  EXPECT_GT(leaders.size(), 2u);

  // Ranks must not change back and forth because points are rounded.
  auto order = [&] { return Value(listOf(rows("rank_pve_llts"), [](auto& row) { return row["roleName"]; })).json(); };
  server->advance(3 * DAY);  // Tuesday
  // Only the order of names is compared; the scores may go on growing.
  auto first = order();
  for (int hour = 0; hour < 24; ++hour) {
    server->advance(3600);
    ASSERT_EQ(order(), first) << hour;
  }
}

TEST_F(Rules, CorrectingAFutureDateBlocksNothing) {
  constexpr int YEAR = 365 * DAY;
  const char *sign = "dailyGiftService/dailyGiftSign", *check = "dailyCheckService/dailyCheck",
             *commissions = "taskService/taskLoopFlush", *event = "gameEventService/getFarmEvent";
  // What is started below begins a year ahead, so its stored times lie far in the future after the
  // date has been corrected.
  server->advance(YEAR);
  logIn("rich");
  auto start = record();
  auto station = start["alchemyStacks"][0]["id"].text(), team = start["exploreTeams"][0]["id"].text();
  auto piece = [&](int type) { return R"({"num":1,"itemId":)" + idOf("items", type) + "}"; };
  grant("alchemyStackService/alchemyStart", R"("alChemyStackId":)" + station + R"(,"materialDic":[)" + piece(30001) +
                                                "," + piece(30006) + "," + piece(30008) + "]");
  grant("exploreService/start", R"("area":"1","exploreTeamId":)" + team + R"(,"monsters":[)" +
                                    idOf("monsters", 1001020) + "," + idOf("monsters", 1001030) + "," +
                                    idOf("monsters", 1001040) + "]");
  // Uses up the claims of the future date; the daily ones must work again after the correction.
  for (auto path : {sign, check, commissions, event}) grant(path);
  grant("stageService/stageStart", R"("stageTypeId":"0101","stageLevel":"1")");

  server->advance(-YEAR);
  // The fight's start lies a year ahead now, but that mustn't keep the report from being accepted.
  grant("battleService/battleEnd", victory("0101"));
  auto stamina = [&] { return grant("masterService/masterCheckTiAdd")["ti"].whole(); };
  int ti = stamina();
  // One day is enough: stamina grows, and the expedition and the station are finished, instead of
  // waiting for the old date.
  server->advance(DAY);
  EXPECT_GT(stamina(), ti);
  EXPECT_EQ(grant("stackService/stackCheckProcess")["datas"].list().size(), 1u);
  for (auto path : {sign, check, commissions}) grant(path);
  // The next event has to come within an hour of the corrected time, not a year later.
  EXPECT_LT(grant(event)["masterEventTimer"]["farmEventTimer"].num(), double(nowMs()) + HOUR * 1000.0);
  grant("alchemyStackService/alchemyComplete", R"("alchemyStackId":)" + station);
  grant("exploreService/finish", R"("exploreTeamId":)" + team);
}

TEST_F(Rules, EventsOccasionallyReplaceABattle) {
  logIn("evening");
  int ti = own("ti"), starts = 0;
  Value reply;
  // Fights may be started again without being ended. `starts` counts the requests, because it
  // isn't raised once an event has come.
  while (!reply["triggerEvent"].flag() && ++starts < 50)
    reply = grant("stageService/stageStart", R"("stageTypeId":"0101","stageLevel":"1")");
  // The first five starts must stay ordinary fights.
  EXPECT_GT(starts, 5);
  EXPECT_FALSE(reply["stageEvent"]["result"]["items"].list().empty());
  // Only the start with the event has cost stamina; the abandoned fights before it were free.
  EXPECT_EQ(own("ti"), ti - table("stage_info")["datas"][0]["level"]["1"]["cost"].whole());
  expectRefused({{"battleService/battleEnd", victory("0101"), "没有开始"}});
  // The event counts once for the week's activity; the abandoned fights don't.
  EXPECT_EQ(grant("weekActivityService/queryWeekActivityInfo")["data"]["stageLevel1"].whole(), 1);
}

TEST_F(Rules, EventsCanLeadToAHiddenBattle) {
  logIn("1003001");
  Value event;
  // An hour passes before each start so that stamina can grow. The limit keeps the test from
  // running forever if no such event comes.
  for (int starts = 0; event["hideStageId"].none() && starts < 1000; ++starts) {
    server->advance(HOUR);
    grant("masterService/masterCheckTiAdd");
    event = grant("stageService/stageStart", R"("stageTypeId":"0210","stageLevel":"1")")["stageEvent"];
  }
  EXPECT_EQ(event["hideStageId"].text(), "02f1")
      << "the hidden stage is the hardest one that isn't harder than this stage";
  int ti = own("ti");
  server->advance(FIGHT);
  // The hidden fight has replaced the ordinary one, which therefore can't be reported.
  expectRefused({{"battleService/battleEnd", victory("0210"), "没有开始"}});
  grant("battleService/battleEnd", victory("02f1"));
  // The hidden stage is paid for when it is won.
  EXPECT_LT(own("ti"), ti);
}

TEST_F(Rules, FarmEventsGiveTheirQuestOnceWhenAvailable) {
  constexpr int MANY = 60, ENDLESS = 400;
  // Lets an hour pass for each event, finishes it and adds up the quests that it brings.
  auto questsFrom = [&](int events) {
    size_t quests = 0;
    for (; events > 0; --events) {
      server->advance(HOUR);
      grant("gameEventService/getFarmEvent");
      quests += grant("gameEventService/finishFarmEvent")["getTasks"].list().size();
    }
    return quests;
  };
  logIn("drawing");
  EXPECT_EQ(questsFrom(MANY), 0u) << "the tavern is still closed, so there are no quests";
  logIn("evening");
  // Events are random, so the loop below waits for the first quest, with a limit.
  int events = 0;
  while (questsFrom(1) == 0 && ++events < ENDLESS) continue;
  EXPECT_LT(events, ENDLESS);
  // The quest has been given, so 60 more events must not bring it again.
  EXPECT_EQ(questsFrom(MANY), 0u);
}
