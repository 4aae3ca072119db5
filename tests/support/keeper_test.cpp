/*
 * Loads the tables once for each suite and logs a new keeper in before each test, without a
 * server. Both kinds of data are built by merged(): SetUpTestSuite lays ROWS over the content
 * tables, and login() lays the caller's JSON over REPLY, then hands the result to MasterCenter.
 * The tests of a suite share the tables, while TearDown drops the keeper after each of them. A
 * test can call login() again with other JSON to replace the keeper that SetUp has made.
 */
#include "support/keeper_test.h"

#include "framework/data/object_util.h"
#include "framework/drivers/clock_driver.h"
#include "game/centers/session/master_center.h"

namespace {
// Rows with fixed numbers, so that these tests don't fail when the game is balanced.
const char* const ROWS = R"({
  "monster_info": {"datas": {
    "7001010": {"type": 7001010, "name": "砖团", "shortName": "砖", "element": 3, "star": 2, "job": 1, "sort": 10, "des": "",
      "hp": 100, "atk": 20, "def": 10, "dex": 5, "atk_grow_min": 2, "atk_grow_max": 6, "def_grow_min": 1, "def_grow_max": 1,
      "hp_grow_min": 10, "hp_grow_max": 20, "dex_grow_min": 0, "dex_grow_max": 4, "time_1": 100, "time_2": 200,
      "sell_exp": 40, "spd_atk": 1600, "atk_dis": 201, "skill_1": 9, "skill_2": 0, "atk_type1": 1, "atk_type2": 8,
      "move_1": {"type": "1"}, "move_2": {"type": "7"}, "voice": "spark", "imgFix": {"0": {"x": 1, "y": 2}, "2": {"x": 3, "y": 4}}},
    "7001011": {"type": 7001011, "name": "金砖团", "pifu": true, "hideLib": true, "sort": 9, "atk_type2": 12,
      "move_2": {"type": "2"}, "imgFix": {"2": {"x": 30, "y": 40}}}}},
  "skin_info": {"skins": {"7001011": {"typeId": 7001011, "monType": "7001010", "name": "金砖团", "ability": {"atk": 6, "hp": 40}}}},
  "event_info": {"farmEvents": [{"typeId": "701", "eventType": "1", "storyPosition": "farm"},
    {"typeId": "702", "eventType": "1", "storyPosition": "city"}]},
  "item_info": {"datas": {
    "71001": {"type": 71001, "name": "泥巴", "itemType": 3, "maxNum": 99, "sellable": true, "material": [{"name": "wood", "value": 2}, {"name": "stone", "value": "3"}]},
    "71002": {"type": 71002, "name": "砖", "itemType": 3, "maxNum": 99, "from": "河边", "des": "方的", "material": [{"name": "stone", "value": 5}]},
    "74101": {"type": 74101, "name": "泥锤", "itemType": 5, "part": 1, "quality": 3, "maxNum": 1, "atk": 10, "crit": 12.5, "thorns": 12.5, "apCostSave": 1, "atkStun": 5, "atkStunTime": 3,
      "atkStunType": 2, "canAlchemy": true, "chance": 10, "buildCore": [{"name": 71002, "value": 2}], "buildMaterial": [{"name": "stone", "value": 1}, {"name": "cloth", "value": 1}]}}}
})";

// A reply of the game server to "masterService/masterQueryDetail". The game adds the data of a second reply, to
// "masterService/queryMasterSecondDetail", as `data2`.
const char* const REPLY = R"({
  "resCode": 0,
  "master": {"id": 77, "createTime": 1700000000000, "level": 8, "roleName": "小满", "farmName": "风铃", "avatar": 2,
    "exp": 2900, "money": 1234, "ti": 40, "ke": 56, "timeTi": 1700000100000,
    "globalAtk": 2, "globalDef": 0, "globalHp": 10, "globalDex": 0},
  "history": {"numAddMoney": 9000, "numFeedMonsters": {"1001010": 4}, "numKillMonsters": {"1006010": 14},
    "numChicken": 3, "countBattle": 12, "passAchi": [101], "passTask": {"1001001": true, "1001002": true, "999": true},
    "unlockTask": {"2001000": true}, "loopTaskTime": 1700000000000, "loopTaskNum": 2, "loopTask": {"1": [4001]},
    "guide_main": "goWild1", "guide_record": ["firstStory", "taskFeedMon"], "unlockCity": [1],
    "unlockStage": {"0101": [1, 2], "0102": [1], "": [1]}, "passStage": {"0101": [1, 3]},
    "monLib": [1001010, 1001020], "equipLib": ["40101"], "payTypeCount": {}, "everyDayBuyProductNum": {"101": 1}},
  "data2": {"itemExchangeInfo": [{"exchangeId": 2, "exchangeNum": 1}], "unlockSkins": [1001011], "timeEggItems": []},
  "payInfo": {"payPoint": 6, "payGitfTypes": "1,2"},
  "activityHistory": {"dailyGift": {"dailyGiftCheckTime": 1700000000500, "dailyGiftLevel": 2, "dailyGiftCount": 3,
    "signCount": 9}},
  "stacks": [{"id": 1, "position": 0, "openType": 4, "monsterId": 9007199254740993, "atkNum": 1, "hpNum": 1},
    {"id": 2, "position": 1, "openType": 1, "monsterId": 0}],
  "alchemyStacks": [{"id": 1, "starting": 1, "endTime": 1700000600000, "itemTypes": "[30001,30001,30002]"},
    {"id": 2, "starting": 0, "endTime": 1700000000000, "itemTypes": "[30001]"}],
  "monsterAttributes": [{"monsterId": 11, "atk": 10.9, "crit": 2.5, "nonsense": 7}],
  "monsters": [
    {"id": 11, "typeId": 1001010, "nicName": "", "mode": 2, "process": 3, "level": 5, "exp": 480, "tpLevel": 1,
     "feel": 100, "gAtk": 2.4151, "gDef": 0.8, "gHp": 18, "gDex": 0.8, "pAtk": 3, "potentialLevel": 1, "roomId": 1,
     "equip1": 501, "skin": 1001011, "entangle": 1, "entangleLevel": 1, "entangleSkills": "{\"1\":\"atk1\"}"},
    {"id": 12, "typeId": 1001020, "nicName": "团子", "mode": 2, "process": 3, "level": 1, "tpLevel": 7, "lock": 1,
     "gAtk": 2, "gDef": 0.5, "gHp": 15, "gDex": 0.7, "potentialLevel": 1, "roomId": 1},
    {"id": 9007199254740993, "typeId": 1001030, "mode": 0, "process": 2, "level": 1, "gAtk": 1, "gDef": 1, "gHp": 20,
     "gDex": 0.5, "potentialLevel": 1, "timeStart": 1700000050000},
    {"id": 14, "typeId": 1001010, "mode": 2, "process": 3, "level": 1, "gAtk": 1, "gDef": 1, "gHp": 20, "gDex": 0.5,
     "potentialLevel": 1, "roomId": 1}],
  "items": [
    {"id": 501, "typeId": 40101, "num": 1, "isUsed": 1, "itemClass": 3, "equipParams": "{\"atk\":11.5,\"atkPoiType\":2}"},
    {"id": 502, "typeId": 40101, "num": 1, "itemClass": 3, "equipParams": "{\"atk\":10}"},
    {"id": 503, "typeId": 1001030, "num": 2}, {"id": 504, "typeId": 30001, "num": 3},
    {"id": 505, "typeId": 30001, "num": 4}, {"id": 506, "typeId": 20001, "num": 6}],
  "exploreTeams": [{"id": 1, "area": "1", "status": 1, "endTime": 1700003600000, "monsters": "11,12,14",
    "random": "0.1,0.2,0.3", "rewardResult": "{\"money\":5,\"items\":[{\"id\":900,\"typeId\":30001,\"num\":2}]}"}],
  "currentTasks": [{"id": 31, "typeId": "1001003", "curStep": 2, "stepValue": 0},
    {"id": 32, "typeId": "2001003", "curStep": 1, "stepValue": 17}],
  "rooms": [{"id": 1, "typeId": 1001, "openType": 3}],
  "teams": [{"teamType": "battleTeam", "teamName": "teamA", "monsters": [11, 0, 0, 0, 0, 0, 0, 0, 0, 12]}]
})";
}  // namespace

// Goes down through both values as long as both are objects. {"a": {"x": 1, "y": 2}} with {"a":
// {"y": 3}} becomes {"a": {"x": 1, "y": 3}}, and {} changes nothing.
Value merged(const Value& base, const Value& more) {
  // Anything but two objects is replaced whole, lists too: they are not joined or matched by
  // index. This also ends the recursion, and takes over keys that `base` lacks.
  if (!base.map() || !more.map()) return more;
  // Keys are set on a copy, so the caller's `base` keeps its own.
  auto all = ObjectUtil::clone(base);
  for (auto& [key, value] : more.map()->rows()) all.set(key, merged(base[key], value));
  return all;
}

// googletest calls this once before the first test of a suite, so a test that changed a table
// would change it for the tests after it.
void KeeperTest::SetUpTestSuite() {
  // The function is asked for one table at a time, by its id, and reads it from the content folder
  // before adding the rows. In monster_info the new types join the packed ones, but farmEvents in
  // event_info is a list, so rows 701 and 702 replace all packed ones.
  bool loaded = Table::startUp([](const std::string& id) {
    // Parsed at the first table and kept for the others.
    static const Value rows = Value::parse(ROWS);
    auto table = tableFolder("content/tables")(id);
    // The check is needed because merged() returns its second value if that is no object: a table
    // without extra rows would come out empty.
    return rows[id].none() ? table : merged(table, rows[id]);
  });
  ASSERT_TRUE(loaded);
}

// `more` follows the rules of merged(): {"master": {"level": 9}} changes only the level, but a
// "monsters" list replaces all four monsters of the reply.
void KeeperTest::login(const std::string& more) {
  // Set before loading, so that the record is read at a known time. The reply counts in
  // milliseconds: timeTi is exactly now, the first alchemy stack ends in 500 seconds, the second
  // ended 100 seconds ago, and the explore team returns in 3500 seconds.
  clock(1700000100);
  MasterCenter::getIns()->loadMasterData(merged(Value::parse(REPLY), Value::parse(more)));
}

// Takes a point in time, not a difference: clock(1700000160) is one minute after the login.
void KeeperTest::clock(int64_t seconds) { ClockDriver::getIns()->timestamp(seconds); }

// Runs before the destructor of Headless, so the keeper is let go while the stage and the tour
// still exist.
void KeeperTest::TearDown() { Game::master = nullptr; }
