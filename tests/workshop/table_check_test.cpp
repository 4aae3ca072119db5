/*
 * Runs the table checks over the real content tables, first as they are and then with errors put
 * in on purpose. A test wraps the loader from tableFolder in a lambda that fetches a table by its
 * id, changes it in memory and hands it on. The checks answer with lines of file name, path and
 * complaint, which are mostly compared word for word, so a reworded message has to be changed here
 * too. The edits name real rows, which must therefore stay in the content.
 */
#include "workshop/table_check.h"

#include <algorithm>
#include <filesystem>

#include "game/tables/table.h"
#include "runtime/system/file.h"
#include "support/headless.h"
#include "workshop/quest_check.h"

// The baseline for the tests below. They start from the same tables, so those that expect an empty
// list or a single fault fail along with this one.
TEST(Content, TablesHaveNoErrors) { EXPECT_EQ(tableFaults(tableFolder("content/tables")), std::vector<std::string>()); }

TEST(Content, ReportsChatsThatOverlapWithQuests) {
  // Quests 1, 2 and 3 form a chain through nextTasks, so 2 follows 1 and 3 follows 2. Quest 5 uses
  // the same npc and place as quest 2 but is closed, so no chat may be reported because of it.
  auto quests = Value::parse(R"({
    "1": {"nextTasks": ["2"]},
    "2": {"steps": [{"npc": "baker", "position": "city1"}], "nextTasks": ["3"]},
    "3": {"startStep": {"npc": "octopus", "position": "city2_bar"}},
    "4": {"type": 4, "steps": [{"npc": "slip", "position": "city3_xiehui"}]},
    "5": {"closed": true, "steps": [{"npc": "baker", "position": "city1"}]}
  })");
  // The three baker chats differ only in when they show. The first can meet quest 2, which follows
  // quest 1. The second rules quest 2 out through unfinishTask, and the third waits for quest 3,
  // by which time quest 2 is over. Of the two octopus chats, the one that ends with quest 1 can't
  // meet quest 3, which comes later in the chain.
  auto chats = Value::parse(R"([
    {"npc": "baker", "position": "city1", "condition": {"finishTask": ["1"]}},
    {"npc": "baker", "position": "city1", "condition": {"finishTask": ["1"], "unfinishTask": ["2"]}},
    {"npc": "baker", "position": "city1", "condition": {"finishTask": ["3"]}},
    {"npc": "octopus", "position": "city2_bar", "condition": {"unfinishTask": ["3"]}},
    {"npc": "octopus", "position": "city2_bar", "condition": {"unfinishTask": ["1"]}},
    {"npc": "slip", "position": "city3_xiehui", "condition": {"finishTask": ["4"]}}
  ])");
  std::string found;
  auto sound = tableFolder("content/tables");
  // checkQuestLines takes just a callback and no tables, so the made-up chats and quests must be
  // put in place by this start before it runs.
  Table::startUp([&](const std::string& id) {
    auto table = sound(id);
    // Replaces one member of npc_info, whereas task_info is replaced as a whole, so no real quest
    // can add a line to the result.
    if (id == "npc_info") table.set("positionNpc", chats);
    if (id == "task_info") table = Value::object({{"datas", quests}});
    return table;
  });
  checkQuestLines([&](const std::string& table, const std::string& place, const std::string& what) {
    // Cuts the message at its first semicolon, so that the rest can be reworded freely. Without a
    // semicolon, find gives npos and substr keeps the whole text.
    if (table == "npc_info") found += place + ": " + what.substr(0, what.find(';')) + "\n";
  });
  // The number after positionNpc is the index of the chat, counted from 0. Naming quest 2 in
  // unfinishTask is enough to silence chat 1, but naming quest 3 doesn't silence chat 3, because a
  // startStep comes before the quest's own steps.
  EXPECT_EQ(found,
            "positionNpc.0: baker may have a quest there, too: 2\n"
            "positionNpc.3: octopus may have a quest there, too: 3\n"  // quest 3 is offered there
            "positionNpc.5: slip may have a quest there, too: 4\n");   // quest 4 is a commission, so it can return
}

TEST(Content, ReportsQuestStepsAtUnknownPlaces) {
  // The first four steps must pass. The second also holds a position of 0 deep inside its battle,
  // which belongs to buffMovie and must not be looked up as a place. The last two are formed like
  // valid places but have numbers that don't exist, so a check of the form alone would miss them.
  auto quest = Value::parse(R"({"name": "a", "type": 2, "closed": true, "steps": [
    {"position": "city2_wild_2b", "npc": "elm", "statusType": "none", "story": "a"},
    {"position": "city1_clock", "npc": "elm", "statusType": "battle",
     "battle": {"groundType": "1", "teams": [{"mons": [
       {"type": 1001010, "level": 1, "controller": [{"type": "buffMovie", "para": {"position": 0}}]}]}]}},
    {"position": "city1_wild_stagelp2_level1", "statusType": "passStage", "statusValue": {"stage": "lp2", "level": 1}},
    {"position": "boss_1001", "npc": "elm", "statusType": "none", "story": "a"},
    {"position": "city2_wild_stage0299", "npc": "elm", "statusType": "none", "story": "a"},
    {"position": "boss_9999", "npc": "elm", "statusType": "none", "story": "a"}
  ]})");
  std::string found;
  auto sound = tableFolder("content/tables");
  // Keeps only the faults in the steps of the added quest 9. The prefix "task_info.json
  // datas.9.steps." has 29 characters, so substr(29) leaves a text that starts with the index of
  // the step, such as "4.position".
  for (auto& fault : tableFaults([&](const std::string& id) {
         auto table = sound(id);
         if (id == "task_info") table["datas"].set("9", quest);
         return table;
       }))
    if (fault.starts_with("task_info.json datas.9.steps.")) found += fault.substr(29) + "\n";
  EXPECT_EQ(found,
            "4.position: there is no city2_wild_stage0299\n"
            "5.position: there is no boss_9999\n");
}

TEST(Content, AcceptsOptionalFieldsThatNoRowUsesYet) {
  // Here the items stand directly in the reward, while drawn puts them within rewards. The rewards
  // of events accept both forms, but a quest's reward needs the second, as
  // ReportInvalidRecordsWithTheirPath shows.
  auto gift =
      Value::parse(R"({"mons": [{"type": 1001010, "num": 1, "mode": 2}], "items": [{"type": 20001, "num": 2}]})");
  // The name packs type, least and most into one string: item 20001, one or two of it.
  auto drawn = Value::parse(R"({"rewards": [{"item_num": 1, "items": [{"name": "20001,1,2", "value": 1}]}]})");
  auto fee = Value::parse(R"({"position": "city1", "npc": "event", "story": "task_1001004_2", "statusType": "getMoney",
                              "statusValue": {"money": 100, "remove": true}})");
  auto sound = tableFolder("content/tables");
  // All additions go through a single run. If some are refused, the failed comparison prints their
  // faults with the paths, which tells them apart.
  EXPECT_EQ(tableFaults([&](const std::string& id) {
              auto table = sound(id);
              if (id == "house_rules") table["events"]["rewards"].set("101", gift);
              if (id == "house_rules") table["events"]["rewards"].set("102", drawn);
              // The hours of the boss may be a text like 9:00 or a plain number like 23, so one of
              // each is tried.
              if (id == "house_rules") table["boss"].set("from", "9:00");
              if (id == "house_rules") table["boss"].set("until", 23);
              // These times are written as hours times 100 plus minutes, so 0 to 30 is the first
              // half hour of the day.
              if (id == "mini_game")
                table["miniGameCfg"]["mole"].set("condition", Value::parse(R"({"startTime": 0, "endTime": 30})"));
              // Removes the table's only unlockStages. The quest below unlocks the stage instead.
              if (id == "explore_info") table["areas"]["2"].sharedMap()->erase("unlockStages");
              // Stage 0110 must stay reachable after the edit above, or the run would report that
              // nothing opens it.
              if (id == "task_info") table["datas"]["2001003"].set("unlockStages", Value::List{"0110"});
              if (id == "server_info") table["PC"].set("FAIR", "https://fair.example");
              if (id == "mine_info") table["layerBg"]["rock"].set("below", "#caffee");
              if (id == "stage_sp") table["datas"]["02h1"]["btn"]["btnDazao"].set("unpassMsg", "WiFi断了。");
              if (id == "task_info")
                table["datas"]["2001003"].set("nextTasks", Value::List{"1003005"});  // now two quests lead to 1003005
              if (id == "task_info") table["datas"]["2001001"].set("reward", drawn);
              // sharedList gives access to the list inside the table, so push_back adds the step
              // to the quest itself and not to a copy.
              if (id == "task_info") table["datas"]["2001001"]["steps"].sharedList()->push_back(fee);
              // The datas of stage_info is a list, so 1 is an index here. It is the second stage,
              // which messages call 0102.
              if (id == "stage_info")
                table["datas"][1]["level"]["1"]["battle"].set("battleField", Value::parse(R"({"mapObjects": [
                  {"id": "puddle", "type": "water01", "x": 1, "y": 2}]})"));
              return table;
            }),
            std::vector<std::string>());
}

// Adds nothing to Headless. It gives the tests that need this fixture a suite name of their own.
class CheckedTables : public Headless {};
TEST_F(CheckedTables, ReportWordsThatAppearOnlyOnce) {
  auto project = File::resolve("storage:/project");
  // Each line holds a trap for the reader of the code. sun_ must count as sun, while words in
  // comments, like cloud and fog, must not count. The quote character in '"' must not open a
  // string. The raw string keeps \n as a backslash and an n, so it must be read as an escape, or
  // nshine would be learnt instead of shine.
  project.child("src/sky.cpp").write(R"(FIELDS_OF(Sky, IFields, sun_, rare(moon))  // cloud
    if (c == '"') ask("star\nshine");  // "fog"
    play("data/snd/hum.mp3"))");
  auto known = MisspeltNames::knownWords(project.systemPath());
  // A path must be known as a whole, so that a table can name the same file.
  EXPECT_TRUE(known.contains("data/snd/hum.mp3"));
  MisspeltNames words(known);
  words.readTable("room_info", Value::parse(R"({
    "datas": {"1": {"sun": "rain2", "fog": 1, "cloud": "snwo"},
              "2": {"name": "Cosy {mooon}", "fog": 2, "cloud": "snwo"}},
    "weather": {"rain": {"moon": "shine"}}
  })"));
  using Places = std::map<std::string, std::string>;
  // fog and snwo stand in both rows and are still listed, at the first one: a repeat in the same
  // column doesn't prove a word right. rain and rain2 clear each other, because they stand in
  // different places and the digit is ignored. Of the text "Cosy {mooon}" only the part in braces
  // is listed. sun, moon and shine are known from the code.
  EXPECT_EQ(words.find(), (Places{{"cloud", "room_info.json datas.1"},
                                  {"datas", "room_info.json"},
                                  {"fog", "room_info.json datas.1"},
                                  {"mooon", "room_info.json datas.2.name"},
                                  {"name", "room_info.json datas.2"},
                                  {"snwo", "room_info.json datas.1.cloud"},
                                  {"weather", "room_info.json"}}));
  // Without known words, every name in a table would look misspelt. The result must then be empty,
  // so that missing sources don't bury the other faults.
  auto nothing = MisspeltNames::knownWords("nowhere");
  MisspeltNames withoutCode(nothing);
  withoutCode.readTable("room_info", Value::parse(R"({"fog": 1})"));
  EXPECT_EQ(withoutCode.find(), Places());
}

// Spoils many records in one run, which also shows that a fault doesn't end the search for others.
// Messages name a row by its id even where datas is a list: index 0 of stage_info is 0101, and
// index 0 of gacha_machine is task1.
TEST_F(CheckedTables, ReportInvalidRecordsWithTheirPath) {
  auto sound = tableFolder("content/tables");
  auto faults = tableFaults([&](const std::string& id) {
    auto table = sound(id);
    if (id == "stage_info") table["datas"][0].set("nextStage", Value::List{"0199"});
    // With numMax at 0 the units of this team count as joining later, so the expected fault is
    // about teamPos and joinPoint, not about numMax.
    if (id == "stage_info") table["datas"][0]["level"]["1"]["battle"]["teams"][0].set("numMax", 0);
    if (id == "stage_info") {
      // These Values share their maps and lists with table, so a change made through level, battle
      // or rewards reaches the table that is returned.
      auto level = table["datas"][1]["level"]["1"], battle = level["battle"], rewards = level["reward"]["rewards"];
      level.sharedMap()->erase("cost");
      level["reward"].set("gold", 5);
      rewards[0].set("item_chance", 85);
      rewards[1].sharedMap()->erase("item_num");
      // winType and time are both wrong in the same record, and the check joins such faults into
      // one line with a semicolon. The expected text must therefore hold both, in the order in
      // which the check names them.
      battle.set("winType", Value::List{7});
      battle.set("time", "90s");
      battle.set("controller",
                 Value::parse(R"([{"type": "monMakr", "para": {}}, {"type": "buff", "para": {"hp": 1}}])"));
      battle["teams"][0]["mons"][0].sharedMap()->erase("type");
      // No unit of team 2 is in wave 7 or 8. Unlocking wave 7 is a fault, but wave 8 is accepted
      // because the waveStart trigger b reacts to it.
      battle.set("triggers", Value::parse(R"([
        {"id": "a", "type": "monDead", "para": {"mid": 10099}, "effects": [
          {"type": "unlockWave", "para": {"team": 2, "wave": 7}}, {"type": "unlockWave", "para": {"team": 2, "wave": 8}}
        ]},
        {"id": "b", "type": "waveStart", "para": {"team": 2, "wave": 8}, "effects": []}])"));
      table["datas"][2]["level"]["1"]["battle"].set("teams", Value::List());
      table["datas"][3]["level"]["1"]["battle"].set("winType", 2);
      // Turns to stage 0105, level 2. Both units stay in use further down, even after the line
      // that changes stage 0106.
      auto fight = table["datas"][4]["level"]["2"]["battle"], units = fight["teams"][0]["mons"];
      fight.set("winType", Value::List{1, 4});
      fight.set("triggers", Value::parse(R"([{"id": "a", "type": "time", "para": {"time": 4000}, "effects": []}])"));
      // units[0] gets hp without autoValue, so the number would have no effect. units[1] turns
      // autoValue off, so its hp counts, but then it must bring its own spd_mov as well.
      units[0].set("hp", 500);
      units[1].set("autoValue", false);
      units[1].set("hp", 500);
      // teams[0] is the enemy's side, which messages call team 2. A wave follows the one before
      // it, so a unit in wave 4 is never reached when wave 3 is empty.
      table["datas"][5]["level"]["2"]["battle"]["teams"][0]["mons"][0].set("wave", 4);
      units[1].set("controller", Value::parse(R"({"type": "hp", "para": {"hp": -1, "interval": 500}})"));
    }
    if (id == "achi_info") table["datas"]["102"].sharedMap()->erase("achiPara");
    // Read as hours times 100 plus minutes, 18 is 0:18 and not 18:00, which the message points
    // out. The day 6 is refused because it is a text.
    if (id == "mini_game")
      table["miniGameCfg"]["mole"].set("condition", Value::parse(R"({"week": ["6"], "startTime": 18})"));
    // An item repeats its row's key as its type, so the two must agree.
    if (id == "item_info") table["datas"]["20005"].set("type", 20004);
    if (id == "event_info") table["farmEvents"][1].set("typeId", 101);
    if (id == "explore_info") table["areas"]["1"].set("monExpMin", 9000);
    if (id == "gacha_machine") table["datas"][0]["eggs"][0].set("chance", 5);
    if (id == "house_rules") table["boss"]["each"]["1002"].set("days", Value::List{8});
    // The order is type, least, most, and here the least, 5, is above the most, 2.
    if (id == "house_rules") table["events"]["rewards"]["101"]["items"][0].set("type", "31001,5,2");
    if (id == "item_info") table["datas"].sharedMap()->erase("20015");
    if (id == "monster_info") table["datas"].sharedMap()->erase("9998012");
    if (id == "room_info") table["datas"]["1001"].set("maxnum", 5);
    if (id == "monster_skill") table["datas"]["1"]["lv3"].sharedMap()->erase("des");
    if (id == "monster_skill") table["datas"]["2"]["lv1"].sharedMap()->erase("cost");
    if (id == "monster_info") table["datas"]["1001010"].set("hp", "many");
    if (id == "setting") table.sharedMap()->erase("hitSpace");
    // The missing row is reported where it is referred to, in the cityInfo of game_setting, and
    // not in area_info. The same goes for the goods of house_rules, which are missed by shop_info.
    if (id == "area_info") table["areaMap"].sharedMap()->erase("2");
    if (id == "task_info") table["datas"]["1005002"]["steps"][0].set("statusType", "passStgae");
    if (id == "house_rules") table["letters"]["daily"][0]["reward"]["items"][0].set("type", 19999);
    if (id == "house_rules") table["shop"]["goods"].sharedMap()->erase("10005");
    if (id == "task_info") table["datas"]["2001002"]["steps"][0]["statusValue"].sharedMap()->erase("num");
    if (id == "task_info")
      table["datas"]["2001002"]["reward"].set("items", Value::parse(R"([{"type": 20001, "num": 1}])"));
    return table;
  });
  // Asks for exactly one match, so a fault that is reported twice fails the test, too.
  auto found = [&](const std::string& fault) { return std::ranges::count(faults, fault) == 1; };
  EXPECT_TRUE(found("stage_info.json datas.0101.nextStage.0: stage_info has no 0199"));
  EXPECT_TRUE(found(
      "stage_info.json datas.0101.level.1.battle.teams.0: units that join later need a teamPos of 6 or a joinPoint"));
  for (auto fault :
       {"stage_info.json datas.0102.level.1: lacks cost",
        "stage_info.json datas.0102.level.1.reward: unknown member gold",
        "stage_info.json datas.0102.level.1.reward.rewards.0: item_chance should be 0 to 1, not 85",
        "stage_info.json datas.0102.level.1.reward.rewards.1: lacks item_num",
        "stage_info.json datas.0102.level.1.battle: winType should be 1 to 4, not 7; "
        "time should be -1 or more, not \"90s\"",
        "stage_info.json datas.0102.level.1.battle.controller.0: there is no type monMakr (is it monMaker?)",
        "stage_info.json datas.0102.level.1.battle.teams.0.mons.0: lacks type",
        "stage_info.json datas.0102.level.1.battle.triggers.a.para.mid: no unit in this fight has the mid 10099",
        "stage_info.json datas.0102.level.1.battle.triggers.a.effects.0: no unit of team 2 is in wave 7",
        "stage_info.json datas.0103.level.1.battle.teams: must list at least the enemy's side: [{\"mons\": …}]",
        "stage_info.json datas.0104.level.1.battle: winType should be in [ ] or { }: 2",
        "mini_game.json miniGameCfg.mole.condition: startTime is 0:18: 18:00 is written 1800; "
        "week should be without quotes: \"6\"",
        "stage_info.json datas.0106.level.2.battle.teams: wave 4 of team 2 never comes, because no unit is in wave 3",
        "achi_info.json datas.102: lacks achiPara",
        "stage_info.json datas.0105.level.2.battle.winType: 4 needs a unit with \"destroyTarget\": true",
        "stage_info.json datas.0105.level.2.battle.triggers.a.para.time: 4000 s, but the fight ends after 180",
        "stage_info.json datas.0105.level.2.battle.teams.0.mons.0: hp needs \"autoValue\": false to count",
        "stage_info.json datas.0105.level.2.battle.teams.0.mons.1: "
        "without autoValue it needs a spd_mov, or it walks backwards",
        "stage_info.json datas.0105.level.2.battle.teams.0.mons.1.controller: should be like [{…}]",
        "task_info.json datas.2001002.steps.0.statusValue of getItem: lacks num",
        "item_info.json datas.20005: type should be 20005 as its row, not 20004",
        "event_info.json farmEvents.1: another one has the typeId 101",
        "explore_info.json areas.1: monExpMin is above monExpMax: 9000",
        "house_rules.json boss.each.1002: days should be 1 to 7, not 8",
        "house_rules.json events.rewards.101.items.0.type: should be type,least,most, not 31001,5,2"})
    EXPECT_TRUE(found(fault)) << fault;
  // Compares just the beginning, for messages that go on with advice or a list that may change
  // with the content.
  auto told = [&](const std::string& fault) {
    return std::ranges::any_of(faults, [&](auto& one) { return one.starts_with(fault); });
  };
  for (std::string place : {"stage_info.json datas.0102.level.1.battle.controller.1.para of buff: unknown member hp",
                            "gacha_machine.json datas.task1.eggs.0: unknown member chance"})
    EXPECT_TRUE(told(place + "; if the code reads it here, list it in tools/workshop/record_check.cpp")) << place;
  EXPECT_TRUE(told("task_info.json datas.2001002.reward: items only count within rewards here: "));
  EXPECT_FALSE(told("stage_info.json datas.0102.level.1.battle.triggers.a.effects.1")) << "a script uses this wave";
  EXPECT_TRUE(found("item_info.json: the game needs a row 20015"));
  EXPECT_TRUE(found("monster_info.json: the game needs a row 9998012"));  // the bomb of a skill
  EXPECT_TRUE(found("task_info.json datas.1005002.steps.0: there is no statusType passStgae (is it passStage?)"));
  EXPECT_TRUE(found("game_setting.json cityInfo.2: area_info areaMap has no 2"));
  EXPECT_TRUE(found("monster_skill.json datas.1.lv3: lacks des"));
  EXPECT_TRUE(found("monster_skill.json datas.2.lv1: lacks cost"));
  EXPECT_TRUE(found("house_rules.json letters.daily.0.reward.items.0.type: item_info has no 19999"));
  EXPECT_TRUE(found("shop_info.json keShopList.10005.id: house_rules shop.goods has no 10005"));
  EXPECT_TRUE(found("room_info.json datas.1001: there is no column maxnum (is it maxNum?)"));
  EXPECT_TRUE(found("monster_info.json datas.1001010: hp should be a number: \"many\""));
  EXPECT_TRUE(found("setting.json: lacks hitSpace"));

  // found and told refer to the variable faults, so from here on they search this new result. The
  // second argument is the set of packed files. As it holds just a made-up name, even the real
  // picture of 1001010 counts as missing.
  faults = tableFaults(
      [&](const std::string& id) {
        auto table = sound(id);
        if (id == "monster_setting") table["effectMov"]["1"]["para"].set("mov", "mov.Nobody");
        return table;
      },
      {"nothing"});
  EXPECT_TRUE(found("monster_setting.json effectMov.1.para.mov: there is no drawing mov.Nobody"));
  EXPECT_TRUE(found("monster_info.json datas.1001010: there is no data/img/monster/q/1001010_q_2.png"));

  // Returns the text of the fault if there is exactly one, or else their number, such as "3
  // faults". A mismatch in the comparisons below then shows at once whether the message is wrong
  // or one error has caused more.
  auto onlyFault = [&](const std::string& wrongTable, const std::function<void(Value & table)>& spoil) {
    auto all = tableFaults([&](const std::string& id) {
      auto table = sound(id);
      if (id == wrongTable) spoil(table);
      return table;
    });
    return all.size() == 1 ? all[0] : std::to_string(all.size()) + " faults";  // one error must not cause others
  };
  // record is passed by value but shares its map with the table, so the change is seen there. The
  // value must be stored under the wrong name before the right one is erased, or it would be lost.
  auto rename = [](Value record, const char* name, const char* wrong) {
    record.set(wrong, record[name]);
    record.sharedMap()->erase(name);
  };
  // An empty Value stands for a table that couldn't be read. Other tables refer to many items, yet
  // none of these references may be reported on top.
  EXPECT_EQ(onlyFault("item_info", [](Value& table) { table = {}; }), "item_info.json: can't be read");
  // These lists must not be empty and these numbers not 0, because the server divides by the lengths or numbers.
  EXPECT_EQ(onlyFault("house_rules", [](Value& table) { table["letters"].set("daily", Value::List()); }),
            "house_rules.json letters: daily needs at least one entry");
  EXPECT_EQ(onlyFault("activity_info", [](Value& table) { table.set("weekActivity", Value::object({})); }),
            "activity_info.json: weekActivity needs at least one entry");
  EXPECT_EQ(onlyFault("game_setting", [](Value& table) { table.set("tiCD", 0); }),
            "game_setting.json: tiCD should be 1 or more, not 0");
  // The unknown name and the missing one are two halves of the same slip, so they must come as one
  // line.
  EXPECT_EQ(onlyFault("item_info", [&](Value& table) { rename(table, "datas", "dates"); }),
            "item_info.json: unknown member dates (is it datas?); lacks datas");
  // Puts a row beside datas instead of inside it, as happens when a brace closes datas too early.
  EXPECT_EQ(onlyFault("item_info", [&](Value& table) { table.set("30012", table["datas"]["30012"]); }),
            "item_info.json: unknown member 30012: is there a } too many above it?");
  EXPECT_EQ(onlyFault("explore_text", [&](Value& table) { table.set("datas", "x"); }),
            "explore_text.json: datas should be in [ ] or { }: \"x\"");
  EXPECT_EQ(
      onlyFault("task_info", [&](Value& table) { table["datas"]["1001003"].set("nextTasks", Value::List{1001099}); }),
      "task_info.json datas.1001003.nextTasks.0: task_info has no 1001099");
  // The stage 0102 exists, so the text itself is a good reference. The check must complain about
  // the missing brackets and not look the text up.
  EXPECT_EQ(onlyFault("task_info", [&](Value& table) { table["datas"]["1001003"].set("unlockStages", "0102"); }),
            "task_info.json datas.1001003: unlockStages should be in [ ] or { }: \"0102\"");
  EXPECT_EQ(onlyFault("stage_info",
                      [&](Value& table) { rename(table["datas"][0]["level"]["1"]["battle"], "teams", "team"); }),
            "stage_info.json datas.0101.level.1.battle: unknown member team (is it teams?); lacks teams");
}

// These checks expect that all rows are well-formed and all references are valid.
TEST_F(CheckedTables, ReportContentThatPlayersCantReachOrFinish) {
  auto sound = tableFolder("content/tables");
  // A reference that leads nowhere would be reported by the other checks. Most edits here
  // therefore leave the records well-formed and break something that shows only when several rows
  // or tables are seen together.
  auto faults = tableFaults([&](const std::string& id) {
    auto table = sound(id);
    // The words are separated by commas, so the added comma leaves an empty word at the end.
    if (id == "words") return Value(table.text() + ",");
    // Takes away what opens stage 0110. An empty list is well-formed, so only the search for ways
    // to each stage can notice it.
    if (id == "explore_info") table["areas"]["2"].set("unlockStages", Value::List());
    if (id == "house_rules") table["events"]["rewards"]["119"].sharedMap()->erase("task");
    if (id == "achi_info") table["datas"]["101"].set("unlock", false);
    if (id == "potential_info") table["elementItem"]["1"].set("lv2", 40101);
    if (id == "monster_skill")
      for (auto level : {"lv1", "lv2", "lv3", "lv4", "lv5"}) table["datas"]["3"][level]["para"].set("damgae", 5);
    // Empties the para of one level, so that lv1 lacks the speed that the other four levels have.
    if (id == "monster_skill") table["datas"]["5"]["lv1"].set("para", Value::object({}));
    // Copies a valid skill to a new number. The row itself is complete, but a skill also needs
    // support in the game, which the table can't provide.
    if (id == "monster_skill") table["datas"].set("9999", table["datas"]["6"]);
    if (id == "monster_info") table["datas"]["1001040"]["entangleTask"].sharedList()->pop_back();
    if (id == "monster_info") table["datas"]["1001010"].set("hideLib", true);
    if (id == "monster_info") table["datas"]["1001020"].sharedMap()->erase("entangleTask");
    // The number of such a quest is 5, then the type of the species, then more digits. 510010201
    // reads as 5, 1001020 and 1, so it belongs to species 1001020 and not to 1001030.
    if (id == "monster_info") table["datas"]["1001030"].set("entangleTask", Value::List{510010201});
    if (id == "looptask_info")
      table["citys"]["2"].sharedList()->insert(table["citys"]["2"].sharedList()->begin(), 4001);
    if (id == "task_info") table["datas"]["2001003"]["steps"][0].set("story", "");
    if (id == "task_info") table["datas"]["1005001"]["steps"][3].set("position", "city4_wild_stage0501_level1");
    // The fault appears at another quest than the one edited: 1001005 begins with stage 0103,
    // which 1001004 no longer opens.
    if (id == "task_info") table["datas"]["1001004"]["unlockStages"].sharedList()->clear();
    // Together with the price below, this lets players earn money by trading: 42 times 0.8 is
    // 33.6, cut to 33, while the item is sold for 36.
    if (id == "house_rules") table["shop"].set("discount", 0.8);
    if (id == "house_rules") table["shop"]["goods"]["31001"].set("money", 42);
    // Spring has the required 6 characters but also small letters. MAY has the right letters but
    // is too short, so each code breaks one rule.
    if (id == "house_rules") table["giftCodes"].set("Spring", Value::object({{"money", 5}}));
    if (id == "house_rules") table["giftCodes"].set("MAY", Value::object({{"money", 5}}));
    if (id == "house_rules") table["shop"]["goods"]["10006"].set("ke", 0);
    if (id == "event_info") table["farmEvents"][4].set("storyPosition", "city1_brr");
    // 0102 is a real stage, so the reference is valid. It is wrong because the main line opens
    // this stage already.
    if (id == "stage_info") table["datas"][0].set("nextStage", Value::List{"0102"});
    if (id == "item_exchange_info") table["datas"]["1"].set("need", Value::object({{"money", 0}}));
    return table;
  });
  auto told = [&](const std::string& fault) {
    return std::ranges::any_of(faults, [&](auto& one) { return one.starts_with(fault); });
  };
  for (auto fault :
       {"stage_info.json datas.0101.nextStage: the main line opens 0102, not a win",
        "stage_info.json datas.0110: nothing opens it: ",
        "task_info.json datas.3001001: nothing starts it: name it as the task of an event",
        "achi_info.json datas.101: nothing unlocks it: ",
        "potential_info.json elementItem.1.lv2: players can't get the item 40101",
        "task_info.json datas.2001003.steps.0.story: a step without a fight is handed in by talking",
        "task_info.json datas.1001005.steps.0: the step or quest before it must open 0103",
        "task_info.json datas.1005001.steps.3.position: there is no city4_wild_stage0501_level1",
        "looptask_info.json citys.2.0: 4001 is handed in elsewhere",
        "words.txt: an empty word would refuse every name",
        "monster_info.json datas.1001010: can be won, but the library hides it",
        "monster_info.json datas.1001020: can be won, but never bonded",
        "monster_info.json datas.1001030.entangleTask.0: 510010201 must begin with 5 and the species' type",
        "monster_skill.json datas.3.lv1.para: unknown name damgae (is it damage?); ",
        "event_info.json farmEvents.4.storyPosition: there is no city1_brr (is it city1_bar?)",
        "house_rules.json giftCodes.MAY: players must type 6 characters or more",
        "house_rules.json shop.goods.10006: costs nothing",
        "monster_skill.json datas.5: only lv2 lv3 lv4 lv5 has speed",
        "monster_skill.json datas.9999: the game can't do it yet: docs/battles.md tells how to write a skill",
        "monster_info.json datas.1001040.entangleTask: a bond has 4 quests, not 3",
        "house_rules.json shop.goods.31001: costs 33 on its cheapest day, and is sold for 36",
        "house_rules.json giftCodes.Spring: players can only type capital letters",
        "item_exchange_info.json datas.1.need: costs nothing"})
    EXPECT_TRUE(told(fault)) << fault;
}

TEST_F(CheckedTables, ReportMissingStoriesOfASpecies) {
  // Collects what lies under app:/, so that the check can compare the files that the tables need
  // with those that are there.
  std::set<std::string> packed;
  File app = File::resolve("app:/");
  // The paths are made relative to app:/ and get forward slashes on every system, as the names
  // that the check looks for. Folders are listed as well, which does no harm.
  for (auto& entry : std::filesystem::recursive_directory_iterator(app.systemPath()))
    packed.insert(entry.path().lexically_relative(app.systemPath()).generic_string());
  // Takes the file out of the set only, so nothing on the disk changes. The fault names the .story
  // and not the packed .json.
  packed.erase("FenLore/scripts/m1001010_5_1.json");
  EXPECT_EQ(tableFaults(tableFolder("content/tables"), packed),
            std::vector<std::string>{"monster_info.json datas.1001010: there is no m1001010_5_1.story"});
}
