/*
 * Checks how Table::startUp() turns JSON texts into typed rows: sorting, translating, merging,
 * filling in defaults, reading dates and reporting faults. Most tests put a few rows into texts,
 * call load() and then look at the static tables and at the collected log. Whatever influences
 * loading, such as the dictionary, has to be set before load(). The last fixture instead loads the
 * table files of the game through the resource manager.
 */
#include "game/tables/table.h"

#include "game/model/equip_build_vo.h"
#include "game/model/game_tools.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/home_rows.h"
#include "game/tables/monster_row.h"
#include "game/tables/quest_rows.h"
#include "game/tables/skill_row.h"
#include "game/tables/table_dates.h"
#include "game/tables/trade_rows.h"
#include "runtime/system/file.h"
#include "runtime/time/date.h"
#include "support/headless.h"
#include "support/log_lines.h"
#include "ui/resources/rm.h"
#include "ui/texts/lang_center.h"

namespace {
// Loads tables of a few rows. All other tables are empty.
class Tables : public testing::Test {
 protected:
  // Holds the text of each table by its id. An id that isn't in the map gives an empty object,
  // while an empty text stands for a file that couldn't be found.
  std::map<std::string, std::string> texts;
  LogLines log;

  // Returns what startUp() returns, which is false when a table the game needs is missing or
  // broken. The word list is passed on as plain text because it isn't JSON. A test may call this
  // again after changing texts.
  bool load() {
    return Table::startUp([this](const std::string& id) {
      auto text = texts.find(id);
      if (text == texts.end()) return Value::parse("{}");
      if (id == "words") return Value(text->second);
      return text->second.empty() ? Value() : Value::parse(text->second, id);
    });
  }
};
}  // namespace

TEST_F(Tables, SortEachTableByItsOwnKey) {
  texts["monster_info"] =
      R"({"datas": {"1": {"type": 1, "sort": 2}, "2": {"type": 2, "sort": 10}, "3": {"type": 3, "sort": 1}}})";
  texts["item_exchange_info"] = R"({"datas": {"a": {"id": 10}, "b": {"id": 9}}})";
  texts["pay_info"] = R"({"datas": {"a": {"id": 9}, "b": {"id": 10}}})";
  texts["diary_info"] = R"({"storys": [{"id": "b", "sort": 40}, {"id": "a", "sort": 7}]})";
  ASSERT_TRUE(load());
  std::string types;
  for (auto row : Table::monster_infoArr) types += std::to_string(row->type);
  // The sort values 1, 10 and 2 belong to the types 3, 2 and 1.
  EXPECT_EQ(types, "321") << "the keys 1, 10 and 2 are sorted as text";
  // This table is sorted by number, so 9 comes before 10. The next one is sorted by text, where
  // "10" comes before "9".
  EXPECT_EQ(Table::exchange_infoArr.front()->id, 9);
  EXPECT_EQ(Table::pay_infoArr.front()->id, "10");
  EXPECT_EQ(Table::diary_info.storys[0]["id"].text(), "a");
  // Sorting also renumbers the stories from 1, so the 40 of the last story has become 2.
  EXPECT_EQ(Table::diary_info.storys[1]["sort"].whole(), 2);
}

TEST_F(Tables, TranslateTextsButNotFileNames) {
  auto language = LangCenter::getInstance();
  language->autoStart();
  // Translation happens while the tables load, so the dictionary must be filled first.
  language->langDic = {{"叶耳", "葉耳"}, {"养大", "養大"}};
  texts["monster_info"] = R"({"datas": {"1": {"type": 1, "name": "叶耳", "des": "叶耳"}}})";
  texts["task_info"] = R"({"datas": {"1": {"name": "叶耳", "steps": [{"des": "养大", "story": "养大"}]}}})";
  ASSERT_TRUE(load());
  // The language object is shared, so it is removed before other tests can use its dictionary. The
  // rows keep their translated texts, as the checks below show.
  language->destory();
  EXPECT_EQ(Table::monster_info["1"].name + Table::monster_info["1"].des, "葉耳葉耳");
  auto& step = Table::task_info["1"].steps.get(0);
  EXPECT_EQ(step.des, "養大");
  EXPECT_EQ(step.story, "养大") << "file names aren't translated";
}

TEST_F(Tables, LaterRowsReplaceEarlierOnes) {
  texts["event_info"] = R"({"farmEvents": [{"typeId": "1", "des": "farm"}, {"typeId": "2", "des": "farm"}],
    "monEvents": {"2": {"des": "monster"}}, "stageEvents": [{"typeId": "3", "des": "stage"}]})";
  texts["shop_info"] = R"({"keShopList": [{"id": 1, "name": "first"}], "removeShopList": [{"id": 1, "name": "last"}]})";
  ASSERT_TRUE(load());
  // The events 1, 2 and 3 remain. Event 2 occurs twice, and the monster events are read after the
  // farm events. They are stored by key and not as a list, but end up in the same table.
  EXPECT_EQ(Table::event_table.size(), 3u);
  EXPECT_EQ(Table::event_table["2"].des, "monster");
  EXPECT_EQ(Table::shop_info[1].name, "last");
}

TEST_F(Tables, AddPortraitsForSpeciesAndCostumes) {
  texts["monster_info"] = R"({"datas": {"1001010": {"type": 1001010}, "1001011": {"type": 1001011, "pifu": true},
    "1002010": {"type": 1002010, "hideLib": true}}})";
  texts["skin_info"] = R"({"skins": {"1001011": {"typeId": 1001011}}})";
  texts["avatar_info"] = R"({"datas": [{"avatarId": 1, "img": "a.png"}]})";
  ASSERT_TRUE(load());
  // One row from the file, one portrait for the species 1001010 and one for the costume 1001011
  // make three. The species with hideLib gets none, and the costume isn't counted a second time as
  // a species.
  ASSERT_EQ(Table::avatar_infoArr.size(), 3u);
  EXPECT_EQ(Table::avatar_info[1].img, "a.png");
  EXPECT_EQ(Table::avatar_info[1001010].type, "entangle");
  EXPECT_EQ(Table::avatar_info[1001011].type, "skin");
}

TEST_F(Tables, RecipesIncludeTheMaterialsOfTheirCores) {
  texts["item_info"] = R"({"datas": {
    "1": {"type": 1, "material": [{"name": "wood", "value": "3"}, {"name": "stone", "value": 1}]},
    "2": {"type": 2, "itemType": 5, "canAlchemy": true, "buildCore": [{"name": 1, "value": 2}],
      "buildMaterial": [{"name": "wood", "value": 4}]},
    "3": {"type": 3, "itemType": 5}}})";
  ASSERT_TRUE(load());
  // Item 3 has the same itemType but no canAlchemy, so it isn't a recipe.
  ASSERT_EQ(Table::equipbuild_list.size(), 1u);
  auto& material = Table::equipbuild_list[0].material;
  ASSERT_EQ(material.size(), 2u);
  // The core brings 3 wood and 1 stone, the item itself 4 wood: 3 + 4 = 7. Materials of the same
  // name are merged, an amount given as text is added as a number, and the value 2 of the core
  // doesn't multiply its materials.
  EXPECT_EQ(material[0].name + std::to_string(material[0].value), "wood7");
  EXPECT_EQ(material[1].name + std::to_string(material[1].value), "stone1");
}

TEST_F(Tables, DefaultsFillRows) {
  texts["monster_info"] = R"({"defaults": {"spd_atk": 900, "sound": {"joy": ["{voice}_joy"]}},
    "datas": {"1": {"voice": "bubble"}, "2": {"voice": "spark", "spd_atk": 5, "sound": {}}}})";
  texts["room_info"] = R"({"datas": {"1001": {"name": "草地"}}})";
  texts["pve_bot"] = R"({"defaults": {"**.mons.*": {"mode": 2, "ai": 2}},
    "datas": [{"teamData": {"mons": [{"type": 7}, {"type": 8, "ai": 3}]}}]})";
  ASSERT_TRUE(load());
  EXPECT_EQ(Table::room_info[1001].type, 1001) << "the key of the row is used as its type";
  // {voice} in a default is replaced with the voice of the row that receives it, so one default
  // serves all monsters.
  EXPECT_EQ(Table::monster_info[1].sound["joy"][0].text(), "bubble_joy");
  EXPECT_EQ(Table::monster_info[1].spd_atk, 900);
  EXPECT_EQ(Table::monster_info[2].spd_atk, 5);
  // The row's own empty sound replaces the default as a whole; the two objects aren't merged.
  EXPECT_TRUE(Table::monster_info[2].sound["joy"].none());
  // The pattern reaches each element of a mons list, however deep the list lies. The ai of 3 given
  // by the second monster stays, and added fields follow the existing ones.
  EXPECT_EQ(Table::pve_bot[0].teamData["mons"].json(), R"([{"type":7,"mode":2,"ai":2},{"type":8,"ai":3,"mode":2}])");
}

TEST_F(Tables, LogDefaultsThatCannotBeApplied) {
  texts["pve_bot"] = R"({"defaults": {"**.mons.*": {"ai": 2}, "*.team": {"a": 1}, "**.teamData": {"teamData": {}}},
    "datas": [{"teamData": {"mons": ["7"]}}, {"teamData": {"mons": [{"type": 8}]}},
              {"teamData": {"mons": {"type": 9, "level": 1}}}]})";
  ASSERT_TRUE(load());
  // In row 0 the list holds a text and no object, in row 2 mons is an object and no list, and the
  // pattern for team matches nothing. Each fault gets one line and loading still succeeds; unused
  // patterns are reported after the rows.
  EXPECT_EQ(log.text(),
            "pve_bot.json datas.0.teamData.mons: should be like [{…}]\n"
            "pve_bot.json datas.2.teamData.mons: should be like [{…}]\n"
            "pve_bot.json defaults: they fill nothing at datas.*.*.team\n");
  EXPECT_EQ(Table::pve_bot[1].teamData.json(), R"({"mons":[{"type":8,"ai":2}],"teamData":{}})")
      << "a default isn't applied again inside the value that it added";
}

// A date without a year means the current year only if it lies far enough ahead. On 9/30 the last
// day of the year is 92 days away and stays in 2027; on 10/2 it is 90 days away and moves to 2028.
TEST_F(Tables, DatesWithoutAYearLieMonthsAhead) {
  struct {
    int year, month, day;  // the date of packing
    const char *end, *news;
  } cases[] = {{2027, 9, 30, "1830268799", "2027/12/31"},
               {2027, 10, 2, "1861891199", "2028/12/31"},
               {2028, 1, 15, "1861891199", "2028/12/31"},
               {2031, 6, 20, "1956499199", "2031/12/31"}};
  for (auto& [year, month, day, end, news] : cases) {
    setNowMs(fromLocalDate({year, month, day, 12, 0, 0, 0}));
    auto table = Value::parse(R"({"timeeggEndTime": "12/31", "newDate": "12/31", "specialBtn": [{"condition":
      {"startTimestamp": 1767196800, "endTimestamp": "2027/2/28", "endTime": 1830}}]})");
    readDates(table, "activity_info.json");
    // End dates become the last second of the day at UTC+8, whereas newDate stays a text and only
    // gains its year. In the condition, numbers are left as they are, so the endTime of 1830
    // remains a time of day.
    EXPECT_EQ(table["timeeggEndTime"].json(), end);
    EXPECT_EQ(table["newDate"].text(), news);
    EXPECT_EQ(table["specialBtn"][0]["condition"].json(),
              R"({"startTimestamp":1767196800,"endTimestamp":1803830399,"endTime":1830})");
  }
  auto gifts = Value::parse(R"({"startTime": "2026/1/2", "endTime": "2026/1/2"})");
  readDates(gifts, "chargeReward_info.json");
  // This table counts in milliseconds, unlike activity_info. Start and end name the same day, so
  // they lie 86400000 - 1 apart.
  EXPECT_EQ(gifts.json(), R"({"startTime":1767283200000,"endTime":1767369599999})") << "the last day is included";
  readDates(Value::parse(R"({"newDate": "31/12"})"), "activity_info.json");
  EXPECT_TRUE(log.contains("activity_info.json newDate: should be a day"));
}

TEST_F(Tables, FaultsAreLoggedWithTheirPlace) {
  texts["mini_game"] = "";
  EXPECT_TRUE(load()) << "the game also runs without this table";

  // The exact comparison below should only see the lines of the two lookups.
  log.lines.clear();
  EXPECT_EQ(Table::monster_info[8].hp, 0);
  // A missing row reads as a row of default values. Number and text lead to the same key, so the
  // second lookup adds no further line.
  EXPECT_EQ(Table::monster_info["8"].hp, 0);
  EXPECT_EQ(log.text(), "【tables】 monster_info has no row 8\n");

  texts["stage_info"] = "";
  texts["task_info"] = "{\"datas\": {";
  EXPECT_FALSE(load());
  EXPECT_TRUE(log.contains("stage_info is missing"));
  EXPECT_TRUE(log.contains("task_info")) << "the log also says what is wrong with the file";
}

TEST_F(Tables, NamesRejectForbiddenWordsAndCharacters) {
  // The list starts with a byte order mark, has line breaks around its words and ends with a
  // comma. If the mark or a line break stayed on a word, that word would not be found; if the
  // empty rest were kept, it would be contained in every name.
  texts["words"] = "\xEF\xBB\xBF坏蛋,笨\r\n,大坏蛋,\r\n";
  ASSERT_TRUE(load());
  // Two words of the list fit here, and the shorter one, which is listed first, is returned.
  EXPECT_EQ(GameTools::checkWord("一个大坏蛋"), "坏蛋");
  EXPECT_EQ(GameTools::checkWord("笨笨"), "笨");
  EXPECT_FALSE(GameTools::checkWord("团子"));
  EXPECT_FALSE(GameTools::checkChar("团子abc12"));
  // The last two contain characters that can't be seen: a space of zero width and a mark that
  // reverses the direction of writing.
  for (auto refused : {"团子<b>", "\u200b", "\u202e团子"}) EXPECT_TRUE(GameTools::checkChar(refused)) << refused;
}

class LoadedTables : public Headless {};
TEST_F(LoadedTables, AreReadByTheirIds) {
  for (auto& file : File::at("content/tables").list()) {
    // startUp() without a loader takes its texts from the resource manager, so each file must be
    // registered under its data/table/ path beforehand.
    auto resource = make<ResourceVo>("data/table/" + file.name());
    resource->data(file.read());
    RM::getInstance()->add(resource);
  }
  ASSERT_TRUE(Table::startUp());
  EXPECT_EQ(Table::monster_info[1001010].type, 1001010);
  EXPECT_TRUE(GameTools::checkWord("小笨蛋"));
}
