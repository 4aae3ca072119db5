/*
 * Checks the game's tables for mistakes and returns one line of text for each error, or a short
 * form of long series. The work runs in stages: tables that are absent or have the wrong outline
 * end it at once, then faulty rows, records and references end it, and only then come the checks
 * of quests, skills, maps and names. While the references are followed, the checker notes which
 * ids players get, which items are required and which places have been looked at. The later checks
 * read these notes, so their order matters. Tables, sets of ids and notes live in one object that
 * serves for a single run.
 */
#include "workshop/table_check.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <filesystem>
#include <map>
#include <set>
#include <unordered_set>

#include "battle/skills/base_skill.h"
#include "framework/makers.h"
#include "game/model/game_math.h"
#include "game/model/guide_ids.h"
#include "game/model/item_vo.h"
#include "game/model/stage_vo.h"
#include "game/model/task_vo.h"
#include "game/rules/rule.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/item_row.h"
#include "game/tables/monster_row.h"
#include "game/tables/quest_rows.h"
#include "game/tables/table.h"
#include "game/tables/value_path.h"
#include "runtime/core/lists.h"
#include "runtime/core/utf8.h"
#include "runtime/display/art.h"
#include "ui/texts/paster.h"
#include "workshop/fight_check.h"
#include "workshop/plot_check.h"
#include "workshop/quest_check.h"
#include "workshop/record_check.h"
#include "workshop/row_check.h"
#include "workshop/similar_names.h"

namespace {
// Places of rows to which others refer, as "table path".
constexpr auto MONSTERS = "monster_info datas", ITEMS = "item_info datas", SKILLS = "monster_skill datas",
               STAGES = "stage_info datas", TASKS = "task_info datas", CITIES = "game_setting cityInfo",
               PEOPLE = "npc_info datas", ATTACKS = "monster_setting attack", MOVES = "monster_setting move",
               ELEMENTS = "monster_setting element", ROOMS = "room_info datas", ACHIEVEMENTS = "achi_info datas",
               BONDS = "entangle_info entangleSkill", MINES = "mine_info mines", GACHAS = "gacha_machine datas",
               LEVELS = "monster_level datas", BOSSES = "boss_info boss", EXCHANGES = "item_exchange_info datas",
               HOUSE_RULES = "house_rules";

// The star is replaced by the name of a story, so the story m12_1_1 must exist as
// FenLore/scripts/m12_1_1.json. need() recognises this folder and reports the name that authors
// use.
constexpr auto STORIES = "FenLore/scripts/*.json";

// One rule for values that name something else. If `wanted` contains a star, refer() puts the
// value in its place and looks for the file. Otherwise `wanted` must be a table, one space and a
// path in it, since tableOf() and rowsAt() cut it at this space, and the value must be an id
// there.
struct Reference {
  const char *table, *path;  // an empty table means all tables; a path that ends with "#" means the row's id
  const char* wanted;        // place of the row that is referred to, or a file, with a star for the value
  bool gives = false;  // players get or unlock the row here; items with any other reference must have such a source
};
// A new rule also makes all() load the tables that it names, and run() then stops if the rows in
// `wanted` are absent. Several rules can match the same value, and all of them are followed: the
// id of a good in shop_info must be an item and must also have an entry in the goods of
// house_rules. Setting `gives` wrongly would hide an item without a source from checkWays(), or
// report one that has a source.
constexpr Reference REFERENCES[] = {
    {"", "**.mons.*.type", MONSTERS},
    {"", "**.monType", MONSTERS},
    {"", "**.mons.*.level", LEVELS},
    {"", "**.mons.*.skill_1", SKILLS},
    {"", "**.battle.groundType", "setting groundType"},
    {"", "**.battleField.fieldName", "setting defaultField"},
    {"", "**.battleField.mapObjects.*.type", "setting groundObject"},
    {"", "**.rewards.*.monsters.*.name", MONSTERS, true},
    {"", "**.rewards.*.items.*.name", ITEMS, true},
    {"", "**.items.*.typeId", ITEMS},
    {"", "**.condition.finishTask.*", TASKS},
    {"", "**.condition.unfinishTask.*", TASKS},
    {"", "**.condition.passStage.*", STAGES},
    {"", "**.condition.unlockStage.*", STAGES},
    {"", "**.passTask", TASKS},
    {"", "**.passStage", STAGES},
    {"", "**.actionPara.dungeon", MINES},
    {"", "**.actionPara.id", GACHAS},
    {"setting", "linkType.*", MONSTERS},
    {"setting", "entangleTaskToMonTypeFix.*", MONSTERS},
    {"game_setting", "cityInfo.#", "area_info areaMap"},
    {"game_setting", "cityInfo.*.openTask", TASKS},
    {"game_setting", "cityInfo.*.openHardModeStage", STAGES},
    {"game_setting", "cityInfo.*.openExtraModeStage", STAGES},
    {"game_setting", "monSpeedItemId", ITEMS},
    {"game_setting", "alchemySpeedItemId", ITEMS},
    {"game_setting", "changeNameItemId", ITEMS},
    {"game_setting", "czPotion", ITEMS},
    {"game_setting", "specialFood", MONSTERS},
    {"game_setting", "specialFood14", MONSTERS},
    {"game_setting", "timeEggItem", ITEMS},
    {"monster_info", "datas.*.element", ELEMENTS},
    {"monster_info", "datas.*.group", "monster_setting group"},
    {"monster_info", "datas.*.job", "potential_info potential"},
    {"monster_info", "datas.*.atk_type1", ATTACKS},
    {"monster_info", "datas.*.atk_type2", ATTACKS},
    {"monster_info", "datas.*.move_1.type", MOVES},
    {"monster_info", "datas.*.move_2.type", MOVES},
    {"monster_info", "datas.*.skill_1", SKILLS},
    {"monster_info", "datas.*.skill_2", SKILLS},
    {"monster_info", "datas.*.entangleTask.*", TASKS, true},
    {"monster_info", "datas.*.entangleSkills.*.*", BONDS},
    {"monster_setting", "AvoidAutoSellMons.*", MONSTERS},
    {"stack_price", "starFeedInfo.*.costItem", ITEMS},
    {"team_info", "teamMonTypes.*.*", MONSTERS},
    {"stage_info", "datas.*.city", CITIES},
    {"stage_info", "datas.*.linkNext", STAGES},
    {"stage_info", "datas.*.nextStage.*", STAGES, true},
    {"stage_sp", "datas.*.stages.*.stageId", STAGES},
    {"item_info", "datas.*.buildCore.*.name", ITEMS},
    {"item_info", "datas.*.para.skinType", "skin_info skins"},
    {"item_info", "datas.*.material.*.name", "setting materialDic"},
    {"item_info", "datas.*.buildMaterial.*.name", "setting materialDic"},
    {"room_info", "datas.*.element", ELEMENTS},
    {"room_info", "datas.*.pres.*", ROOMS},
    {"room_info", "datas.*.need.*.type", ITEMS},
    {"room_info", "datas.*.voucherNeed.*.type", ITEMS},
    {"task_info", "datas.*.startStep.npc", PEOPLE},
    {"task_info", "datas.*.steps.*.npc", PEOPLE},
    {"task_info", "datas.*.steps.*.statusValue.stage", STAGES},
    {"task_info", "datas.*.steps.*.unlockStages.*", STAGES, true},
    {"task_info", "datas.*.nextTasks.*", TASKS, true},
    {"task_info", "datas.*.unlockTasks.*", TASKS, true},
    {"task_info", "datas.*.unlockStages.*", STAGES, true},
    {"achi_info", "datas.*.next.*", ACHIEVEMENTS, true},
    {"achi_info", "datas.*.achiPara.type", MONSTERS},
    {"achi_info", "datas.*.achiPara.types.*", MONSTERS},
    {"achi_info", "datas.*.achiPara.stage", STAGES},
    {"achi_info", "datas.*.achiPara.stageLevels.#", STAGES},
    {"achi_info", "datas.*.achiPara.itemType", ITEMS},
    {"avatar_info", "datas.*.task", TASKS},
    {"avatar_info", "datas.*.achi", ACHIEVEMENTS},
    {"diary_info", "storyBindTask.*.task", TASKS},
    {"looptask_info", "citys.*.*", TASKS, true},
    {"activity_info", "monColAchi.*.achi", ACHIEVEMENTS, true},
    {"activity_info", "events.*.data.gachaId", GACHAS},
    {"gacha_machine", "datas.*.eggs.*.type", MONSTERS, true},
    {"gacha_machine", "datas.*.item", ITEMS},
    {"npc_info", "positionNpc.*.npc", PEOPLE},
    {"event_info", "*.*.storyNpc", PEOPLE},
    {"entangle_info", "entangleItem", ITEMS},
    {"entangle_info", "resetEntangleSkillItem", ITEMS},
    {"explore_info", "areas.*.mine", MINES},
    {"explore_info", "areas.*.unlockStages.*", STAGES, true},
    {"potential_info", "potentialElementItem.*", ITEMS},
    {"potential_info", "elementItem.*.*", ITEMS},
    {"mine_info", "cityMine.*", MINES},
    {"mine_info", "mines.*.layers.*.stage", STAGES},
    {"mine_info", "mines.*.layers.*.objs.*.stageId", STAGES},
    {"mine_info", "mines.*.layers.*.objs.*.needItem", ITEMS},
    {"item_exchange_info", "dazao.*.exchangeId", EXCHANGES},
    {"item_exchange_info", "dazao.*.rewardType", ITEMS},
    {"shop_info", "*.*.id", ITEMS, true},
    {"boss_info", "boss.*.linkBoss.*", BOSSES},
    {"skin_info", "skins.*.typeId", MONSTERS},
    {"skin_info", "skins.*.unlockTask", TASKS},
    {"area_info", "areaInfo.*.city", CITIES},
    {"area_info", "areaInfo.*.openStage", STAGES},
    {"area_info", "areaMap.*.stages.*.stageId", STAGES},
    {"mini_game", "miniGameCfg.*.coinType", ITEMS},
    {"mini_game", "miniGameCfg.*.ticketType", ITEMS},
    {"loopStage_info", "weekLoopStages.*", STAGES, true},
    {"loopStage_info", "rewards.*.stage", STAGES},
    {"brickMon", "monster.*.ui", "brickMon monsterUI"},
    {"brickMon", "stages.*.*.type", "brickMon monster"},
    {"monster_info", "datas.*.voice", "data/snd/voice/*_hello1.mp3"},
    {"monster_info", "datas.#", "data/img/monster/q/*_q_2.png"},  // all pictures of a species come from one drawing
    {"item_info", "datas.#", "data/img/item/item_*.png"},
    {"monster_skill", "datas.#", "data/img/skill/skill_*.png"},
    {"entangle_info", "entangleSkill.#", "data/img/eskill/e_*.png"},
    {"room_info", "datas.#", "data/img/room/room_bg_*.png"},
    {"room_info", "datas.#", "data/img/room/room_font_*.png"},
    {"game_setting", "cityInfo.#", "data/img/bg/bg_city_*.jpg"},
    {"game_setting", "cityInfo.#", "data/img/city/title_city*.png"},
    {"setting", "groundType.*.battleImg", "data/img/bg/*"},
    {"stage_info", "datas.*.cgimg", "data/img/bg/*"},
    {"npc_info", "datas.*.avatar", "data/img/avatar/*"},
    {"achi_info", "datas.*.tag", "data/img/common/myroom_achv_class_*.png"},
    {"task_info", "datas.*.startStep.npc", "data/img/avatar/tx_*.png"},
    {"gacha_machine", "datas.*.img", "data/img/gacha/*.png"},
    {"gacha_machine", "datas.*.img_bg", "data/img/gacha/*.png"},
    {"skin_info", "skins.*.typeId", "data/img/monster/skincard/skincard_*.png"},
    {"explore_info", "areas.*.loopBg", "data/img/bg/loopbg_*a.jpg"},
    {"explore_info", "areas.*.loopBg", "data/img/bg/loopbg_*b.jpg"},
    {"explore_info", "areas.*.titleBg", "data/img/common/explor_map*.png"},
    {"event_info", "*.*.img", "data/img/farmevent/farmevent_*.png"},
    {"", "**.items.*.type", ITEMS, true},
    {HOUSE_RULES, "newKeeper.monster", MONSTERS, true},
    {HOUSE_RULES, "newKeeper.room", ROOMS},
    {HOUSE_RULES, "newKeeper.task", TASKS, true},
    {HOUSE_RULES, "shop.goods.#", ITEMS},
    {HOUSE_RULES, "timeEgg.machine", GACHAS},
    {HOUSE_RULES, "events.rewards.*.hideStages.*", STAGES, true},
    {HOUSE_RULES, "boss.each.#", BOSSES},
    {HOUSE_RULES, "events.rewards.*.task", TASKS, true},
    {"shop_info", "*.*.id", "house_rules shop.goods"},
    {"event_info", "farmEvents.*.typeId", "house_rules events.rewards"},
    {"event_info", "stageEvents.*.typeId", "house_rules events.rewards"},
    {"mini_game", "miniGameCfg.#", "house_rules miniGames"},
    {"mini_game", "miniGameCfg.*.rank", "house_rules rivals.best"},
    {"", "**.story", STORIES},
    {"", "**.afterStory", STORIES},
    {"", "**.effects.*.para.script", STORIES},
    {"diary_info", "storys.*.story.*", STORIES},
    {"npc_info", "positionNpc.*.storys.*", STORIES},
    {"boss_info", "boss.*.helpScript", STORIES},
    {"game_setting", "cityInfo.*.marketBuyStory", STORIES},
    {"activity_info", "specialBtn.*.unpassStory", STORIES},
    {"skin_info", "**.motouScripts.*", STORIES},
};

// Tables that REFERENCES doesn't name. They only contain references that can be in any table, for example in rewards,
// costs, teams and conditions.
constexpr const char* OTHERS[] = {"build_info",  "brickData",    "chargeReward_info", "explore_text", "farm_level",
                                  "game_config", "payGift_info", "pay_info",          "pve_bot",      "pve_info",
                                  "room_price",  "server_info",  "tjchannel"};

// Collects errors and notes during run(), so each run takes a new object.
class Check {
 public:
  using Called = std::function<std::string(const std::string& file)>;
  // Keeps references to all four arguments instead of copies. They must live until run() has
  // returned, which holds for tableFaults(), where the object exists only within one expression.
  Check(const TableSource& source, const std::set<std::string>& packed, const MisspeltNames::Words& known,
        const Called& called)
      : source_(source), packed_(packed), known_(known), called_(called) {}

  // Each early return protects the checks after it. These look up rows without asking again
  // whether the table has them, and would otherwise report consequences of the first errors.
  std::vector<std::string> run() {
    std::map<std::string, std::string> gone;  // tables without rows: each reference to them would be another error
    // emplace() keeps the first entry for a table, so a table has one message here even if several
    // rules point to it. One that can't be read is reported as such, and not also for each list of
    // rows it lacks.
    for (auto& [id, table] : all())
      if (auto what = table.none() ? "can't be read" : outlineFault(id, table); !what.empty()) gone.emplace(id, what);
    for (auto& reference : REFERENCES) {
      std::string rows = reference.wanted, id = tableOf(rows);
      // A rule with a star names a file and not rows, so there is no table to look into.
      if (rows.find('*') != rows.npos) continue;
      auto name = rows.substr(id.size() + 1);
      auto what = rowsAt(rows).none() ? "lacks " + name : wrongKind(name, "Array", rowsAt(rows));
      if (!what.empty()) gone.emplace(id, what);
    }
    for (auto& [id, what] : gone) add(id, "", what);
    if (!gone.empty()) return faults_;
    // This may overwrite the list, because it is still empty here: add() has only been called for
    // tables in `gone`, and these would have ended the run.
    faults_ = rowFaults([&](const std::string& id) { return table(id); });  // also loads the tables into Table
    // The tables must all be read before this loop, because the references in one table lead to
    // rows of others. The loop also fills given_ and wanted_, which checkWays() and checkSpecies()
    // need in full.
    for (auto& [id, table] : all()) {
      // The lambda names `id` on its own, because some compilers refuse to capture a structured
      // binding with a plain &.
      auto report = [&, &id = id](const std::string& place, const std::string& what) { add(id, place, what); };
      checkFights(table, report);
      checkRecords(id, table, known_, report);
      checkReferences(id, table);
    }
    for (auto& [id, row] : NamedRows::all())
      if (!idsOf(id + " datas").contains(row)) faults_.push_back(id + ".json: the game needs a row " + row);
    if (!faults_.empty()) return shortened();  // most errors below would only follow from these
    checkLevels("farm_level", Table::farm_level, GameMath::masterMaxLevel());
    checkLevels("monster_level", Table::monster_level,
                GameMath::getMonMaxLevel(Table::potential_info.maxPotentialLevel));
    // Must come before checkWays(). Steps that ask for an item add it to wanted_, and checkWays()
    // reports the items there that have no source. In the other order, quests for items that
    // nobody can get would pass.
    checkQuests();
    checkWays();  // before checks whose errors may have the same cause
    auto report = [&](auto& id, auto& place, auto& what) { add(id, place, what); };
    checkQuestLines(report);
    checkPlot(report);
    checkSpecies();
    checkSkills();
    checkEquipment();
    checkHouseRules();
    checkMaps();
    checkStages();
    checkWords();
    // Must stay the last check, because it leaves out places in followed_ and names that already
    // stand in an error. If another check ran after it, the same mistake could be listed twice.
    checkNames();
    return shortened();
  }

 private:
  // Shortens series of equal errors. They are common, because an error in the defaults affects all rows, and a missing
  // row all references to it.
  std::vector<std::string> shortened() const {
    constexpr int SHOWN = 3;
    // Errors count as equal if their text from the first ": " on is equal, so the place doesn't
    // matter. With five equal errors, the first three are shown, and the third ends with "(and 2
    // more; …)". An error without ": " has the empty text as its key, as substr() then begins at
    // the end.
    std::map<std::string, std::pair<int, size_t>> alike;  // number of errors, and index in `shown` of the last one
    std::vector<std::string> shown;
    for (auto& fault : faults_) {
      auto& [times, last] = alike[fault.substr(std::min(fault.find(": "), fault.size()))];
      if (++times > SHOWN) continue;
      last = shown.size();
      shown.push_back(fault);
    }
    for (auto& [what, one] : alike)
      if (int more = one.first - SHOWN; more > 0)
        shown[one.second] += " (and " + std::to_string(more) + " more; look at the defaults, too)";
    return shown;
  }

  // Loads the tables of both lists and returns everything read so far. A rule without a table of
  // its own adds only the one it refers to, and a rule for files adds no second table. A table in
  // neither list would not be checked at all.
  const std::map<std::string, Value>& all() {
    for (auto id : OTHERS) table(id);
    for (auto& reference : REFERENCES) {
      if (*reference.table) table(reference.table);
      if (!std::strchr(reference.wanted, '*')) table(tableOf(reference.wanted));
    }
    return tables_;
  }
  // Reads a table at the first request and keeps the result, even if reading failed, so the source
  // is asked once for each id. The reference stays valid while more tables are added, since a
  // std::map doesn't move its elements.
  const Value& table(const std::string& id) {
    auto [at, fresh] = tables_.try_emplace(id);
    if (fresh) at->second = readTable(source_, id);
    return at->second;
  }
  // Builds lines such as "item_info.json datas.12: …", or without the place if it is empty.
  // shortened() and checkNames() take the first ": " as the border between place and message, so a
  // place must not contain it.
  void add(const std::string& id, const std::string& place, const std::string& what) {
    faults_.push_back(id + ".json" + (place.empty() ? "" : " " + place) + ": " + what);
  }
  static std::string tableOf(const std::string& rows) { return rows.substr(0, rows.find(' ')); }

  // Splits "item_info datas" at the space: the table is item_info, and the path in it is datas.
  const Value& rowsAt(const std::string& rows) {
    return valueAt(table(tableOf(rows)), rows.substr(rows.find(' ') + 1));
  }

  // Returns the ids of the rows at this place, for lookups without a search through the table. In
  // a map the ids are the keys, in a list they are the "id" of each row. The set is built once and
  // kept, so the tables must not change after the first call.
  const std::unordered_set<std::string>& idsOf(const std::string& rows) {
    auto [at, fresh] = ids_.try_emplace(rows);
    if (fresh) {
      auto& found = rowsAt(rows);
      if (auto map = found.map())
        for (auto& row : map->rows()) at->second.insert(row.first);
      for (auto& row : found.list()) at->second.insert(row["id"].text());
    }
    return at->second;
  }

  // Checks all references in a table. Goes through the table only once, because some tables are very large.
  void checkReferences(const std::string& id, const Value& table) {
    // Comparing each value with each rule would be slow, so the rules are sorted by the last part
    // of their paths. "datas.*.element" is found under "element". "datas.#" and "linkType.*" are
    // both found under "*", because their last part can be any key. The keys are views into string
    // literals, which exist as long as the program.
    std::unordered_map<std::string_view, std::vector<const Reference*>> byEnd;  // by the last part of their paths
    for (auto& reference : REFERENCES) {
      std::string_view path = reference.path, end = path.substr(path.rfind('.') + 1);
      if (!*reference.table || id == reference.table) byEnd[end == "#" ? "*" : end].push_back(&reference);
    }
    eachAt(table, "**", [&](Value& value, const std::string& place) {
      // Looks up the value's own last part and then "*". For datas.12.element, these are the rules
      // for "element" and those that end in any key. This is only a first choice: leadsTo() still
      // compares the whole path.
      for (auto end : {std::string_view(place).substr(place.rfind('.') + 1), std::string_view("*")})
        if (auto found = byEnd.find(end); found != byEnd.end())
          for (auto reference : found->second)
            if (leadsTo(reference->path, place)) follow(id, value, place, *reference);
      // What follows finds files and drawings by the text itself, so it works in any table without
      // a rule in REFERENCES.
      if (value.kind() != Value::TEXT) return;
      auto text = value.text();
      if (text.starts_with("data/"))
        for (auto& file : Paster::split(text)) need(file.text(), id, place);  // a sound can list several variants
      // Drawings are only looked up if a list of packed files was given, in the same way as files
      // in need().
      if (!packed_.empty() && text.starts_with("mov.") && !Art::has(text))
        add(id, place, "there is no drawing " + text);
    });
  }

  // Takes the id out of a value or, for a path that ends with "#", out of the key. For datas.12,
  // the id is then 12, and the place noted as checked is datas, the map that holds the key.
  void follow(const std::string& id, const Value& value, const std::string& place, const Reference& reference) {
    bool byId = std::string_view(reference.path).ends_with('#');
    followed_.insert(id + ".json " + (byId ? place.substr(0, place.rfind('.')) : place));
    auto text = byId ? place.substr(place.rfind('.') + 1) : value.text();
    auto amount = Paster::split(text);
    // A value can have one part or three: "12" or "12,1,3", which means type 12, at least 1 and at
    // most 3. "12,3,1" is reported, as 3 is more than 1. A comparison with NAN is false, so a
    // number that falls back to it is reported, too. The type before the first comma is checked in
    // any case.
    if (amount.size() > 1 && !(amount.size() == 3 && amount[1].num(NAN) <= amount[2].num(NAN)))
      add(id, place, "should be type,least,most, not " + text);
    refer(id, place, text.substr(0, text.find(',')), reference.wanted, reference.gives);
  }
  // Checks one id and notes it as given or required. Takes both texts by value, because it changes
  // them: the star in `rows` becomes the id, and "jb_12" becomes 12 among the monsters.
  void refer(const std::string& id, const std::string& place, std::string wanted, std::string rows,
             bool gives = false) {
    // An empty value and 0 both mean that nothing is referred to.
    if (wanted.empty() || wanted == "0") return;
    // "jb_" with a monster's type means the keeper's bonded monster. As a character, it uses the monster's pictures.
    bool talks = wanted.starts_with("jb_");
    if (auto star = rows.find('*'); star != rows.npos)
      return talks ? void() : need(rows.replace(star, 1, wanted), id, place);
    if (talks) rows = MONSTERS, wanted.erase(0, 3);
    if (!idsOf(rows).contains(wanted))
      return add(
          id, place,
          (rows.ends_with(" datas") ? tableOf(rows) : rows) + " has no " + wanted + suggestion(wanted, idsOf(rows)));
    // Reached only by ids that exist. An item in a giving place is not noted as required, or each
    // reward would demand a source. If several places require an item, the last one is kept, which
    // is enough for the message in checkWays().
    if (gives)
      given_[rows].insert(wanted);
    else if (rows == ITEMS)
      wanted_[wanted] = id + ".json " + place;
  }

  // Reports a file that is not packed, once for all places that use it. The place counts as
  // checked even if there is no list of packed files and the rest is skipped.
  void need(const std::string& file, const std::string& id, const std::string& place) {
    followed_.insert(id + ".json " + place);
    bool sound = file.starts_with("data/snd/");  // a voice has several sounds, but is reported only once
    auto whole = sound ? file.substr(0, file.rfind('_')) : file;
    // The order of these conditions matters: a file enters missing_ only if it is really absent.
    // For sounds, the entry ends before the last underscore, so after x_hello1.mp3 is reported, an
    // absent x_hello2.mp3 in the same folder stays silent.
    if (packed_.empty() || packed_.contains(file) || !missing_.insert(whole).second) return;
    bool story = file.starts_with("FenLore/");  // authors know the file as NAME.story
    auto name = story ? std::filesystem::path(file).stem().string() + ".story" : called_ ? called_(file) : file;
    add(id, place, "there is no " + name);
  }

  // Returns all places where quests and chats can be: screens that search for them when they open, and icons on the
  // maps. Also contains "", because a step needs no place.
  std::set<std::string> places() {
    std::set<std::string> all{"", "farm", "stackGround", "gameroom"};
    // The empty venue stands for the town itself: town 3 gives city3, city3_alchemy, city3_bar and
    // so on.
    for (auto& town : idsOf(CITIES))
      for (auto venue : {"", "_alchemy", "_bar", "_market", "_mine", "_pve", "_shop", "_wild", "_xiehui"})
        all.insert("city" + town + venue);
    for (auto& boss : idsOf(BOSSES)) all.insert("boss_" + boss);
    // An area's place begins with its town, so area 7 of town 3 is city3_wild_7.
    for (auto& area : idsOf("area_info areaInfo"))
      all.insert("city" + Table::area_info["areaInfo"][area]["city"].text() + "_wild_" + area);
    eachAt(Table::area_info, "areaMap.*.positions.*.posId",
           [&](Value& place, const std::string&) { all.insert(place.text()); });
    // A stage has a place of its own and one more for each level, because a quest can wait at
    // either.
    for (auto& [id, stage] : Table::stage_info) {
      all.insert(StageVo(id).place());
      for (auto& [level, row] : stage.level) all.insert(StageVo(id).place(Value(level).whole()));
    }
    return all;
  }

  // Reports steps that players couldn't complete.
  void checkQuests() {
    // Kinds of goals whose "type" is an id, with the place of the rows where it must exist. Since
    // refer() is called without `gives`, an item that a quest asks for counts as required and
    // needs a source elsewhere.
    const std::map<std::string, const char*> wanted{{TaskStatusType::GET_ITEM, ITEMS},
                                                    {TaskStatusType::GET_MONSTER, MONSTERS},
                                                    {TaskStatusType::KILL_MONSTER, MONSTERS},
                                                    {TaskStatusType::UNLOCK_MONSTER, MONSTERS}};
    auto known = places();
    for (auto& [id, quest] : Table::task_info)
      for (auto& [at, step] : quest.steps) {
        auto place = "datas." + id + ".steps." + at;
        auto& goal = step.statusValue;
        if (auto rows = wanted.find(step.statusType); rows != wanted.end())
          refer("task_info", place + ".statusValue.type", goal["type"].text(), rows->second);
        bool stage = step.statusType == TaskStatusType::PASS_STAGE;
        // A step that asks for stage 12 at level 2 must have a position that ends with
        // _wild_stage12_level2. Only known positions are compared here. An unknown one is reported
        // further below, and would otherwise get two messages for one mistake.
        auto end = "_wild_stage" + goal["stage"].text() + "_level" + goal["level"].text();
        if (stage && !goal["stage"].none() && !step.position.ends_with(end) && known.contains(step.position))
          add("task_info", place + ".position", "the stage's own is city…" + end);
        if (!stage && step.statusType != TaskStatusType::BATTLE && step.story.empty())
          add("task_info", place + ".story", "a step without a fight is handed in by talking");
        if (!stage && !step.auto_ && step.npc.empty()) add("task_info", place, "needs the npc who waits there");
      }
    // Reports values at a path that are not in the given set, with a similar name as a suggestion.
    // Also marks the places as checked, so checkNames() doesn't report the same word again.
    auto only = [&](const char* id, const std::string& path, const std::set<std::string>& known) {
      eachAt(tables_[id], path, [&](Value& value, const std::string& place) {
        followed_.insert(id + (".json " + place));
        if (auto name = value.text(); !known.contains(name))
          add(id, place, "there is no " + name + suggestion(name, known));
      });
    };
    for (auto step : {"datas.*.startStep.position", "datas.*.steps.*.position"}) only("task_info", step, known);
    only("npc_info", "positionNpc.*.position", known);
    // Added only now, after the positions of quests and people have been checked. These need one
    // certain town, and would pass with the bare "city" if it were added earlier.
    known.insert("city");  // any town
    only("event_info", "*.*.storyPosition", known);
    // A quest in unlockTasks waits until the player accepts it, so its first step must say where
    // and from whom. GQuest::FIRST_LOSS is exempt.
    eachAt(tables_["task_info"], "datas.*.unlockTasks.*", [&](Value& offered, const std::string&) {
      auto& start = Table::task_info.get(offered).startStep;
      if (offered.text() != GQuest::FIRST_LOSS && (start.position.empty() || start.npc.empty()))
        add("task_info", "datas." + offered.text() + ".startStep",
            "nobody offers it: it needs the position, npc and story where it is accepted");
    });
    // The species is worked out from the quest's id and compared with the row that lists it. For
    // species 12 the place must begin with "datas.12." and the last dot is needed: without it, a
    // quest of species 1 would pass in the row of species 12.
    eachAt(tables_["monster_info"], "datas.*.entangleTask.*", [&](Value& quest, const std::string& place) {
      auto type = std::to_string(TaskVo::entangleMonType(quest.text()));
      if (Table::task_info.has(quest) && !place.starts_with("datas." + type + "."))
        add("monster_info", place, quest.text() + " must begin with 5 and the species' type");
    });
  }

  // Tells authors where to name a quest so that it can start. The kinds listed here are started by
  // other tables, and the default covers quests that follow another quest.
  static std::string placeOf(int questType) {
    switch (questType) {
      case TaskType::EVENT_TASK:
        return "as the task of an event in house_rules";
      case TaskType::LOOP_TASK:
        return "under its town in looptask_info";
      case TaskType::ENTANGLE_TASK:
        return "in the entangleTask of its species";
      default:
        return "in the nextTasks or unlockTasks of a quest before it";
    }
  }

  // Reports items, stages, quests and achievements that players can't get or reach.
  void checkWays() {
    // One giving reference is enough, whichever table it is in. wanted_ already holds the file and
    // the place, so the message is added directly and not with add().
    for (auto& [item, place] : wanted_)
      if (!given_[ITEMS].contains(item)) faults_.push_back(place + ": players can't get the item " + item);
    // Works for stages, quests and achievements alike, because given_ is sorted by the place of
    // the rows. Rows that are closed, and achievements that are unlocked from the beginning, are
    // left out by the callers.
    auto open = [&](const char* rows, const std::string& id, const std::string& what) {
      if (!given_[rows].contains(id)) add(tableOf(rows), "datas." + id, what);
    };
    for (auto& [id, stage] : Table::stage_info)
      if (!stage.closed)
        open(STAGES, id,
             "nothing opens it: name it in the unlockStages of a quest, or in the nextStage of a place before it");
    for (auto& [id, quest] : Table::task_info)
      if (!quest.closed) open(TASKS, id, "nothing starts it: name it " + placeOf(quest.type));
    for (auto& [id, achievement] : Table::achi_info)
      if (!achievement.unlock)
        open(ACHIEVEMENTS, id, "nothing unlocks it: say \"unlock\": true, or name it in the next of one before it");
  }

  // Species that players can get need talks for five degrees of friendship, a place in the library, and a bond.
  void checkSpecies() {
    // Species that nobody can win are skipped, for example those that only appear as opponents.
    // For species 12, the talks are m12_1_1 to m12_5_1, one for each degree.
    for (auto& [type, row] : Table::monster_info) {
      if (!given_[MONSTERS].contains(type)) continue;
      for (auto warmth : {"_1", "_2", "_3", "_4", "_5"})
        need("FenLore/scripts/m" + type + warmth + "_1.json", "monster_info", "datas." + type);
      if (row.hideLib) add("monster_info", "datas." + type, "can be won, but the library hides it");
      if (row.entangleTask.none()) add("monster_info", "datas." + type, "can be won, but never bonded");
      // This number of quests hides the outer LEVELS, which is a place of rows. A species without
      // any quests is left to the message above, so the number is compared only if there are some.
      constexpr size_t LEVELS = 4;
      if (auto quests = row.entangleTask.list().size(); quests > 0 && quests != LEVELS)
        add("monster_info", "datas." + type + ".entangleTask", "a bond has 4 quests, not " + std::to_string(quests));
    }
  }

  void checkSkills() {
    // Compares the parameter names of a skill's levels, because a name that only some levels have
    // is often a misspelling. If levels 1 to 3 have parameters, `all` is " lv1 lv2 lv3". A name
    // found in the first two has " lv1 lv2" and is reported as "only lv1 lv2 has …". Levels
    // without parameters are not in `all`, so they don't make the others look incomplete.
    for (auto& [id, skill] : Table::monster_skill) {
      if (!Makers<BaseSkill, int>::has(Value(id).whole()))
        add("monster_skill", "datas." + id, "the game can't do it yet: docs/battles.md tells how to write a skill");
      std::string all;                            // all levels of the skill
      std::map<std::string, std::string> having;  // the levels that have a parameter, by its name
      for (size_t at = 0; at < skill.levels.size(); ++at)
        if (auto para = skill.levels[at].para.map()) {
          auto level = " lv" + std::to_string(at + 1);
          all += level;
          for (auto& [name, value] : para->rows()) having[name] += level;
        }
      for (auto& [name, levels] : having)
        if (levels != all)
          add("monster_skill", "datas." + id,
              "only" + levels + " has " + name + suggestion(name, each(having, [](auto& one) { return one.first; })));
    }
  }

  void checkHouseRules() {
    auto& rules = tables_[HOUSE_RULES];
    eachAt(rules, "giftCodes.*", [&](Value&, const std::string& place) {
      constexpr size_t SHORTEST = 6;  // the minimum in the panel for gift codes
      // The code is the key, so it is everything after the first dot of the place. A dot within
      // the code stays part of it.
      auto code = place.substr(place.find('.') + 1);
      // The bytes are taken as unsigned, because islower() and isspace() are undefined for
      // negative values, which the bytes of other scripts can have as char.
      if (std::ranges::any_of(code, [](uint8_t c) { return std::islower(c) || std::isspace(c); }))
        add(HOUSE_RULES, place, "players can only type capital letters");
      // Counts characters and not bytes. A code of two Chinese characters has six bytes in UTF-8,
      // but is still too short.
      if (fromUtf8(code).size() < SHORTEST) add(HOUSE_RULES, place, "players must type 6 characters or more");
    });
    // The shop repeats the name of the item, so both must be changed together. Items without a
    // name are skipped.
    eachAt(tables_["shop_info"], "*.*", [&](Value& good, const std::string& place) {
      if (auto name = Table::item_info.get(good["id"]).name; !name.empty() && good["name"].text() != name)
        add("shop_info", place + ".name", "should be " + name + " as in item_info");
    });
    eachAt(tables_["item_exchange_info"], "datas.*.need", [&](Value& need, const std::string& place) {
      if (need["items"].list().empty() && !need["money"].flag() && !need["ke"].flag() && !need["ti"].flag())
        add("item_exchange_info", place, "costs nothing");
    });
    // The walk starts at the shop and not at the whole table, so a place is "goods.12" and the
    // item's id follows its first dot. The messages therefore put "shop." in front again.
    auto& shop = rules["shop"];
    eachAt(shop, "goods.*", [&](Value& good, const std::string& place) {
      auto& item = Table::item_info.get(place.substr(place.find('.') + 1));
      // Compares the discounted price with what the player gets for selling the whole pack. If the
      // pack costs 100 and has 4 items that sell for 30 each, the proceeds are 120, and players
      // could earn money without end. With 3 items they are 90, which is fine. A good without a
      // price in money only needs one in "ke".
      int price = discounted(good["money"].whole(), shop["discount"].num()),
          proceeds = item.sellMoney * good["itemNum"].whole();
      if (price <= 0 && good["ke"].whole() <= 0) add(HOUSE_RULES, "shop." + place, "costs nothing");
      if (item.sellable && price > 0 && proceeds > price)
        add(HOUSE_RULES, "shop." + place,
            "costs " + std::to_string(price) + " on its cheapest day, and is sold for " + std::to_string(proceeds));
    });
  }

  void checkEquipment() {
    for (auto& [type, row] : Table::item_info) {
      constexpr int PARTS = 5;
      // Other kinds of items may leave the part out, so only equipment is held to the range from 1
      // to 5.
      if (row.itemType == ItemType::TYPE_EQUIP && (row.part < 1 || row.part > PARTS))
        add("item_info", "datas." + type, "equipment needs the part where it is worn, 1 to 5");
      // Such an item needs a second picture besides its icon: item_12_o.png for item 12.
      if (row.position["img"].flag()) need("data/img/item/item_" + type + "_o.png", "item_info", "datas." + type);
      for (auto& part : row.buildCore.list())
        if (Table::item_info.get(part["name"]).itemType != ItemType::TYPE_MATERIAL)
          add("item_info", "datas." + type + ".buildCore",
              "the forge takes only materials, not " + part["name"].text());
    }
  }

  // Reports stages that no map shows. Players can't enter them, unless an event leads there.
  void checkMaps() {
    // Without a list of packed files, drawings are not looked up, and stages whose flags are only
    // in drawings would all be reported.
    if (packed_.empty()) return;
    std::set<std::string> shown;
    // First source of shown stages: ids that the tables name. The last path belongs to events,
    // which can lead to stages without a flag.
    for (auto [id, path] : {std::pair{"area_info", "areaMap.*.stages.*.stageId"},
                            {"stage_sp", "datas.*.stages.*.stageId"},
                            {"mine_info", "mines.*.layers.*.objs.*.stageId"},
                            {HOUSE_RULES, "events.rewards.*.hideStages.*"}})
      eachAt(tables_[id], path, [&](Value& stage, const std::string&) { shown.insert(stage.text()); });
    // Second source: the flags in the drawing of each town's map. The name "stage_12" without its
    // first 6 characters gives stage 12. The cast gives null if the result is not a container, and
    // the town then adds no stages.
    for (auto& city : idsOf(CITIES))
      if (auto map = std::dynamic_pointer_cast<Container>(Art::create("ui.WildStage" + city)))
        for (auto& flag : map->children())
          if (flag->name.starts_with("stage_")) shown.insert(flag->name.substr(6));
    for (auto& id : idsOf(STAGES))
      if (!shown.contains(id))
        add("stage_info", "datas." + id,
            "no map shows it: it needs a flag in a drawing ui.WildStage… or a place in area_info");
  }

  // Checks that the experience rises with each level. Includes the level after the last one, which the game also reads.
  void checkLevels(const char* id, const Rows<int>& totals, int last) {
    // With a last level of 60, this checks 1 to 61. An absent level is an error, and so is a total
    // equal to the one before. Stops at the first error, because one wrong number would often make
    // its neighbours look wrong, too.
    for (int level = 1; level <= last + 1; ++level)
      if (!totals.has(level) || (level > 1 && totals.get(level) <= totals.get(level - 1)))
        return add(id, "datas." + std::to_string(level), "must be more than the level before");
  }

  void checkStages() {
    // Characters per line of the signboard. One or two characters alone on the next line look wrong.
    constexpr size_t IN_A_LINE = 16;
    for (auto& [id, stage] : Table::stage_info) {
      // Special stages may have any set of levels.
      if (!stage.special && !(stage.level.has(1) && stage.level.has(2) && stage.level.has(3)))
        add("stage_info", "datas." + id + ".level", "must have 1, 2 and 3, as they open by themselves");
      // Reports 17 and 18 characters, but not 16 or 19. fromUtf8() is needed, because the length
      // in bytes would be greater for Chinese text.
      if (auto length = fromUtf8(stage.des).size(); length == IN_A_LINE + 1 || length == IN_A_LINE + 2)
        add("stage_info", "datas." + id + ".des",
            "a line of the signboard holds 16 characters, this has " + std::to_string(length));
    }
  }

  // Reports misspelt names that no other check has found. They are listed first, because they may cause other errors.
  void checkNames() {
    MisspeltNames words(known_);
    // All tables are read before the search for odd names starts, so the words of each table are
    // known when find() runs.
    for (auto& [id, table] : tables_) words.readTable(id, table);
    // Searches only the message, from the first ": " on. A word that merely appears in the place
    // of another error doesn't count as reported.
    auto told = [&](const std::string& word) {
      return std::ranges::any_of(faults_,
                                 [&](auto& fault) { return fault.find(word, fault.find(": ")) != fault.npos; });
    };
    // Collected apart from faults_, because told() searches that list. If these errors were added
    // at once, the text of one could silence the next word.
    std::vector<std::string> lone;
    for (auto& [word, place] : words.find())
      if (!followed_.contains(place) && !told(word))
        lone.push_back(place + ": " + words.fault(word) +
                       "; if it is right, add it to FREE in tools/workshop/misspelt_names.cpp");
    faults_.insert(faults_.begin(), lone.begin(), lone.end());
  }

  // Line breaks are removed first, so a comma at the end of one line and another at the start of
  // the next also count as an empty word between them.
  void checkWords() {
    auto words = source_("words").text();
    std::erase_if(words, [](char c) { return c == '\r' || c == '\n'; });
    if (words.starts_with(',') || words.ends_with(',') || words.find(",,") != std::string::npos)
      faults_.push_back("words.txt: an empty word would refuse every name");
  }

  const TableSource& source_;
  const std::set<std::string>& packed_;
  const MisspeltNames::Words& known_;
  const Called& called_;
  // Files already reported as absent. For sounds, only the part before the last underscore, which
  // their variants share.
  std::set<std::string> missing_;
  std::set<std::string> followed_;  // places that checkReferences() and others have checked; checkNames() skips them
  std::map<std::string, Value> tables_;
  // The sets of idsOf(), by texts such as "item_info datas".
  std::map<std::string, std::unordered_set<std::string>> ids_;
  std::map<std::string, std::set<std::string>> given_;  // ids that players get or unlock, by the place of their rows
  std::map<std::string, std::string> wanted_;           // required items, and the place that requires each
  std::vector<std::string> faults_;
};
}  // namespace

// An empty `packed` switches off the checks of files, drawings and maps. `called` may be empty,
// too: messages then show the path of a file instead of a name for it. The result is empty if no
// check found an error.
std::vector<std::string> tableFaults(const TableSource& source, const std::set<std::string>& packed,
                                     const MisspeltNames::Words& known,
                                     const std::function<std::string(const std::string& file)>& called) {
  return Check(source, packed, known, called).run();
}
