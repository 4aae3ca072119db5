/*
 * Checks the tables against each other and against the packed files, and returns one text for each
 * fault. A list of references says which places must name a row or a file; Check follows it
 * through the loaded tables and then tests rules that such a list can't express. On the way it
 * notes which ids players receive and which items are asked for. The checks of species and items
 * read these notes, so the references have to be followed first. Tables and sets of ids are loaded
 * when they are first asked for and kept for the rest of the run.
 */
#include "game/tables/table_check.h"

#include <cstring>
#include <map>
#include <set>
#include <unordered_set>

#include "game/tables/row_check.h"
#include "game/tables/skill_row.h"
#include "game/tables/value_path.h"
#include "runtime/core/mapper.h"
#include "runtime/core/utf8.h"
#include "runtime/system/file.h"

namespace {
// Where rows lie that others name: "table path".
constexpr auto MONSTERS = "monster_info datas", ITEMS = "item_info datas", SKILLS = "monster_skill datas",
               STAGES = "stage_info datas", TASKS = "task_info datas", CITIES = "game_setting cityInfo",
               PEOPLE = "npc_info datas", ATTACKS = "monster_setting attack", MOVES = "monster_setting move",
               ELEMENTS = "monster_setting element", ROOMS = "room_info datas", ACHIEVEMENTS = "achi_info datas",
               BONDS = "entangle_info entangleSkill", MINES = "mine_info mines", GACHAS = "gacha_machine datas",
               LEVELS = "monster_level datas", GAMES = "mini_game miniGameCfg", BOSSES = "boss_info boss",
               EXCHANGES = "item_exchange_info datas", SKINS = "skin_info skins", PAYS = "pay_info datas";

// The star stands for the story's name as the tables write it, without folder or ending: a step
// whose `story` is "abc" needs FenLore/scripts/abc.json.
constexpr auto STORIES = "FenLore/scripts/*.json";

// The values at `path` must name something that exists. A star in `wanted` is what tells a file
// from a place of rows, so a place of rows must not contain one. Its first word is the table, and
// the rest after the space is the member that holds the rows.
struct Reference {
  const char *table, *path;  // an empty table: in all of them; "#" at the end: the row's id
  const char* wanted;        // where its row lies, or a file with a star for the value
  bool gives = false;        // players get it here; all other references to items want to have it
};
// An entry also makes all() load its table and the table of its wanted rows, and run() stops early
// if one of them can't be read. The same path may stand here several times, once for each thing
// that it must lead to: an item's id needs a row in no other table, but two pictures.
constexpr Reference REFERENCES[] = {
    {"", "**.mons.*.type", MONSTERS},
    {"", "**.mons.*.level", LEVELS},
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
    {"monster_info", "datas.*.entangleTask.*", TASKS},
    {"monster_info", "datas.*.entangleSkills.*.*", BONDS},
    {"monster_setting", "AvoidAutoSellMons.*", MONSTERS},
    {"stack_price", "starFeedInfo.*.costItem", ITEMS},
    {"team_info", "teamMonTypes.*.*", MONSTERS},
    {"stage_info", "datas.*.city", CITIES},
    {"stage_info", "datas.*.linkNext", STAGES},
    {"stage_info", "datas.*.nextStage.*", STAGES},
    {"stage_sp", "datas.*.stages.*.stageId", STAGES},
    {"item_info", "datas.*.buildCore.*.name", ITEMS},
    {"item_info", "datas.*.material.*.name", "setting materialDic"},
    {"item_info", "datas.*.buildMaterial.*.name", "setting materialDic"},
    {"room_info", "datas.*.pres.*", ROOMS},
    {"room_info", "datas.*.need.*.type", ITEMS},
    {"room_info", "datas.*.voucherNeed.*.type", ITEMS},
    {"task_info", "datas.*.startStep.npc", PEOPLE},
    {"task_info", "datas.*.steps.*.npc", PEOPLE},
    {"task_info", "datas.*.steps.*.statusValue.stage", STAGES},
    {"task_info", "datas.*.steps.*.unlockStages.*", STAGES},
    {"task_info", "datas.*.nextTasks.*", TASKS},
    {"task_info", "datas.*.unlockTasks.*", TASKS},
    {"task_info", "datas.*.unlockStages.*", STAGES},
    {"achi_info", "datas.*.next.*", ACHIEVEMENTS},
    {"avatar_info", "datas.*.task", TASKS},
    {"avatar_info", "datas.*.achi", ACHIEVEMENTS},
    {"diary_info", "storyBindTask.*.task", TASKS},
    {"looptask_info", "citys.*.*", TASKS},
    {"activity_info", "monColAchi.*.achi", ACHIEVEMENTS},
    {"activity_info", "events.*.data.gachaId", GACHAS},
    {"gacha_machine", "datas.*.eggs.*.type", MONSTERS, true},
    {"gacha_machine", "datas.*.item", ITEMS},
    {"npc_info", "positionNpc.*.npc", PEOPLE},
    {"event_info", "*.*.storyNpc", PEOPLE},
    {"entangle_info", "entangleItem", ITEMS},
    {"entangle_info", "resetEntangleSkillItem", ITEMS},
    {"explore_info", "areas.*.passStage", STAGES},
    {"explore_info", "areas.*.mine", MINES},
    {"potential_info", "potentialElementItem.*", ITEMS},
    {"potential_info", "elementItem.*.*", ITEMS},
    {"mine_info", "cityMine.*", MINES},
    {"mine_info", "mines.*.layers.*.stage", STAGES},
    {"mine_info", "mines.*.layers.*.objs.*.stageId", STAGES},
    {"mine_info", "mines.*.layers.*.objs.*.monType", MONSTERS},
    {"mine_info", "mines.*.layers.*.objs.*.needItem", ITEMS},
    {"item_exchange_info", "dazao.*.exchangeId", EXCHANGES},
    {"shop_info", "*.*.id", ITEMS, true},
    {"boss_info", "boss.*.linkBoss.*", BOSSES},
    {"skin_info", "skins.*.typeId", MONSTERS},
    {"skin_info", "skins.*.monType", MONSTERS},
    {"skin_info", "skins.*.unlockTask", TASKS},
    {"area_info", "areaMap.*.stages.*.stageId", STAGES},
    {"mini_game", "miniGameCfg.*.coinType", ITEMS},
    {"mini_game", "miniGameCfg.*.ticketType", ITEMS},
    {"loopStage_info", "rewards.*.stage", STAGES},
    {"brickMon", "monster.*.ui", "brickMon monsterUI"},
    {"brickMon", "stages.*.*.type", "brickMon monster"},
    {"monster_info", "datas.#", "data/img/monster/q/*_q_2.png"},  // one drawing gives all pictures of a species
    {"item_info", "datas.#", "data/img/item/item_*.png"},
    {"item_info", "datas.#", "data/img/item/s/item_*_s.png"},
    {"monster_skill", "datas.#", "data/img/skill/skill_*.png"},
    {"entangle_info", "entangleSkill.#", "data/img/eskill/e_*.png"},
    {"room_info", "datas.#", "data/img/room/room_bg_*.png"},
    {"room_info", "datas.#", "data/img/room/room_font_*.png"},
    {"game_setting", "cityInfo.#", "data/img/bg/bg_city_*.jpg"},
    {"game_setting", "cityInfo.#", "data/img/city/title_city*.png"},
    {"setting", "groundType.*.battleImg", "data/img/bg/*"},
    {"stage_info", "datas.*.cgimg", "data/img/bg/*"},
    {"npc_info", "datas.*.avatar", "data/img/avatar/*"},
    {"task_info", "datas.*.startStep.npc", "data/img/avatar/tx_*.png"},
    {"gacha_machine", "datas.*.img", "data/img/gacha/*.png"},
    {"gacha_machine", "datas.*.img_bg", "data/img/gacha/*.png"},
    {"skin_info", "skins.*.typeId", "data/img/monster/skincard/skincard_*.png"},
    {"explore_info", "areas.*.loopBg", "data/img/bg/loopbg_*a.jpg"},
    {"explore_info", "areas.*.loopBg", "data/img/bg/loopbg_*b.jpg"},
    {"explore_info", "areas.*.titleBg", "data/img/common/explor_map*.png"},
    {"event_info", "*.*.img", "data/img/farmevent/farmevent_*.png"},
    {"task_info", "datas.*.startStep.story", STORIES},
    {"task_info", "datas.*.steps.*.story", STORIES},
    {"task_info", "datas.*.steps.*.afterStory", STORIES},
    {"task_info", "**.effects.*.para.script", STORIES},
    {"stage_info", "**.effects.*.para.script", STORIES},
    {"diary_info", "cgs.*.cg.*.story", STORIES},
    {"diary_info", "storys.*.story.*", STORIES},
    {"diary_info", "storyBindTask.*.story", STORIES},
    {"npc_info", "positionNpc.*.storys.*", STORIES},
    {"boss_info", "boss.*.helpScript", STORIES},
    {"event_info", "*.*.story", STORIES},
    {"game_setting", "cityInfo.*.marketBuyStory", STORIES},
    {"activity_info", "specialBtn.*.unpassStory", STORIES},
    {"skin_info", "**.motouScripts.*", STORIES},
};

// Tables that only have what can stand in any of them: rewards, costs, teams, conditions.
constexpr const char* OTHERS[] = {"build_info", "chargeReward_info", "payGift_info", "pve_bot", "pve_info"};

// The code counts on these.
const std::pair<const char*, std::vector<const char*>> NAMED_IN_CODE[] = {
    {MONSTERS, {"1001010"}},
    {ITEMS, {"20015"}},
    {ROOMS, {"1001"}},
    {PAYS, {"301"}},
    {GACHAS, {"task1"}},
    {STAGES, {"0101", "0103", "0108", "0109", "0115", "01d1", "02h1", "02m1", "02o1", "m103", "m109"}},
    {TASKS,
     {"1001001", "1001002", "1001004", "1001005", "1001006", "10010061", "1001007", "10010075", "10010076", "1001008",
      "1001011", "1001012", "1001013", "1003008", "2001000", "2001001", "2002009"}},
};

class Check {
 public:
  // Keeps references to both arguments, so they must outlive the object. An empty `packed` turns
  // off the search for files, see need().
  Check(const TableSource& source, const std::string& packed) : source_(source), packed_(packed) {}

  // Call it once per object: it moves the faults out, while the loaded tables and the notes stay
  // behind.
  std::vector<std::string> run() {
    for (auto& [id, table] : all())
      if (table.none()) faults_.push_back(id + ".json can't be read");
    if (!faults_.empty()) return std::move(faults_);  // all that names its rows would follow
    auto ofRows = rowFaults(source_);
    // Replaces the whole list, which loses nothing, because the run only gets here while the list
    // is empty.
    faults_.assign(ofRows.begin(), ofRows.end());
    for (auto& [id, table] : all()) {
      checkReserves(id, table);
      // An entry without a table is followed through each loaded table, so that rewards, teams and
      // conditions are checked wherever they lie.
      for (auto& reference : REFERENCES)
        if (!*reference.table || id == reference.table) follow(id, table, reference);
    }
    for (auto& [rows, ids] : NAMED_IN_CODE)
      for (auto id : ids)
        if (!idsOf(rows).contains(id)) faults_.push_back(tableOf(rows) + ".json: the game needs a row " + id);
    // No reference names farm_level, so it is first loaded here and not by all(). From then on it
    // is among the tables that the loop over "data/" texts below visits.
    checkLevels("farm_level", table("game_setting")["masterMaxLevel"].whole());
    auto& potential = table("potential_info");
    // The last level is the product of the two settings: with 5 and 20 it is 100, and the table
    // must rise up to level 101.
    checkLevels("monster_level", potential["maxPotentialLevel"].whole() * potential["potentialLevelMaxAdd"].whole());
    checkSkills();
    checkQuests();
    checkSpecies();
    checkSignboards();
    checkCommissions();
    checkLessons();
    checkWords();
    // A text that begins with "data/" counts as the path of a file wherever it stands, without an
    // entry in REFERENCES.
    for (auto& [id, table] : all())
      eachAt(table, "**", [&, &id = id](Value& value, const std::string& place) {
        if (value.kind() == Value::TEXT && value.text().starts_with("data/")) need(value.text(), id, place);
      });
    // Has to wait until all references are followed, since an item may be wanted in one table and
    // given in a later one. The place is the last one that wanted the item, because later notes
    // overwrite earlier ones.
    for (auto& [item, place] : wanted_)
      if (!given_.contains(item)) faults_.push_back(place + ": nobody gives players the item " + item);
    return std::move(faults_);
  }

 private:
  // The first call loads the tables; later calls find them in the map and may return more of them,
  // if a check has asked for another one since. A `wanted` with a star is a file and has no table
  // to load.
  const std::map<std::string, Value>& all() {
    for (auto id : OTHERS) table(id);
    for (auto& reference : REFERENCES) {
      if (*reference.table) table(reference.table);
      if (!std::strchr(reference.wanted, '*')) table(tableOf(reference.wanted));
    }
    return tables_;
  }
  // Fills in the table's defaults before it is kept, so the checks also see what rows take from
  // there. A table that can't be read is kept too, as an empty value, so the source is asked only
  // once for each.
  const Value& table(const std::string& id) {
    auto [at, fresh] = tables_.try_emplace(id);
    if (fresh) at->second = readTable(source_, id);
    return at->second;
  }
  static std::string tableOf(const std::string& rows) { return rows.substr(0, rows.find(' ')); }

  // Rows come in two shapes: a map, whose keys are the ids, or a list, whose rows carry their
  // `id`. For "stage_info datas" it looks up the member `datas` of stage_info. The set is built
  // once and not renewed.
  const std::unordered_set<std::string>& idsOf(const std::string& rows) {
    auto [at, fresh] = ids_.try_emplace(rows);
    if (fresh) {
      auto& found = table(tableOf(rows))[rows.substr(rows.find(' ') + 1)];
      if (auto map = found.map())
        for (auto& row : map->rows()) at->second.insert(row.first);
      for (auto& row : found.list()) at->second.insert(row["id"].text());
    }
    return at->second;
  }

  // Follows one reference through one table. With "#" the id is the last part of the place:
  // "datas.#" is walked as "datas.*", and the place "datas.20015" gives "20015".
  void follow(const std::string& id, const Value& table, const Reference& reference) {
    std::string path = reference.path;
    bool byId = path.ends_with('#');
    if (byId) path.back() = '*';
    eachAt(table, path, [&](Value& value, const std::string& place) {
      auto text = byId ? place.substr(place.rfind('.') + 1) : value.text();
      // "20015,1,3" becomes "20015". A text without a comma stays whole.
      auto wanted = text.substr(0, text.find(','));  // "type,least,most"
      // An empty text and "0" stand for no reference, so they are neither looked up nor noted.
      if (wanted.empty() || wanted == "0") return;
      std::string rows = reference.wanted;
      bool talks = wanted.starts_with("jb_");  // a monster, with pictures of its own
      // The value takes the place of the star: 20015 turns "data/img/item/item_*.png" into
      // "data/img/item/item_20015.png".
      if (auto star = rows.find('*'); star != rows.npos)
        return talks ? void() : need(rows.replace(star, 1, wanted), id, place);
      // "jb_1001010" is looked up as 1001010 among the monsters, even where the reference wants an
      // item. This must come before the next line, which otherwise would note it as a wanted item.
      if (talks) rows = MONSTERS, wanted.erase(0, 3);
      // Where players get something, its id is noted whether it is an item or a monster; elsewhere
      // only items are. The note must come before the lookup, because the lookup returns as soon
      // as the row is found.
      if (rows == ITEMS || reference.gives) (reference.gives ? given_ : wanted_)[wanted] = id + ".json " + place;
      if (idsOf(rows).contains(wanted)) return;
      faults_.push_back(id + ".json " + place + ": " + tableOf(rows) + " has no " + wanted);
    });
  }

  // Reports a missing file once, with the place that asked for it first, however many rows need
  // it. The insertion stands last in the condition, so that only files that are really missing
  // enter the set.
  void need(const std::string& file, const std::string& id, const std::string& place) {
    if (!packed_.empty() && !File::at(packed_ + "/" + file).exists() && missing_.insert(file).second)
      faults_.push_back(id + ".json " + place + ": there is no " + file);
  }

  // Tests the levels from 1 to TOP_LEVEL one by one. A brace that is still in the text of a level
  // shows that the level has no value for that name.
  void checkSkills() {
    eachAt(table("monster_skill"), "datas.*", [&](Value& data, const std::string& place) {
      SkillRow skill;
      Mapper::fillVariables(skill, data);
      for (int lv = 1; lv <= SkillRow::TOP_LEVEL; ++lv) {
        auto fault = [&](const std::string& what) {
          faults_.push_back("monster_skill.json " + place + ".lv" + std::to_string(lv) + ": " + what);
        };
        if (skill.level(lv).cd <= 0 || skill.level(lv).cost <= 0) fault("needs a cd and a cost");
        auto des = skill.desOf(lv);
        // Quotes the name with its braces: in "deals {x}" they are at 6 and 8, so 8 - 6 + 1 = 3
        // characters are cut out.
        if (auto left = des.find('{'); left != des.npos)
          fault("has nothing for the text's " + des.substr(left, des.find('}', left) - left + 1));
      }
    });
  }

  // Steps that nobody could hand in.
  void checkQuests() {
    auto& quests = table("task_info")["datas"];
    eachAt(quests, "*.steps.*", [&](Value& step, const std::string& place) {
      auto& goal = step["statusValue"];
      // The walk starts inside `datas`, so its places begin with the task's id, and the message
      // has to put "datas." in front.
      auto fault = [&](const std::string& what) { faults_.push_back("task_info.json datas." + place + what); };
      if (step["statusType"].text() == "passStage") {
        // For level 1 of stage 0103 the position must end with "_wild_stage0103_level1". The city
        // before it isn't checked.
        auto end = "_wild_stage" + goal["stage"].text() + "_level" + goal["level"].text();
        if (!step["position"].text().ends_with(end)) fault(".position: the stage's own is city…" + end);
      } else if (step["statusType"].text() != "battle" && step["story"].text().empty()) {
        fault(".story: a step without a fight is handed in by talking");
      }
    });
    // the machine opens after this step, and only a draw closes it
    std::string ticket;
    eachAt(table("gacha_machine"), "datas.task1.item", [&](Value& item, const std::string&) { ticket = item.text(); });
    bool given = false;
    // The comma keeps longer ids out: a ticket "200" is found in "200,1,1" but not in "2001,1,1".
    // One matching item among the rewards is enough.
    eachAt(quests, "1001006.steps.3.reward.rewards.*.items.*.name",
           [&](Value& item, const std::string&) { given |= item.text().starts_with(ticket + ","); });
    if (!given) faults_.push_back("task_info.json datas.1001006.steps.3.reward: must hold the ticket " + ticket);
  }

  // Who joins later comes in from the edge: with one of the first six places it would be there from one frame to the
  // next.
  void checkReserves(const std::string& id, const Value& table) {
    eachAt(table, "**.battle.teams.*", [&](Value& team, const std::string& place) {
      // Counts the free places while the units are taken in the order of the list. With a numMax
      // of 2 and three units that count and join at once, the first two bring it to 0, and the
      // third is a reserve that needs a joinPoint or a teamPos of 6 or more.
      int free = team["numMax"].whole();
      for (auto& unit : team["mons"].list()) {
        bool counts = unit["countUnit"].flag(true);
        // A unit that doesn't count takes no place, so it can begin even when the team is full. A
        // later wave or a joinTime above 0 makes a reserve of a unit even if places are free.
        bool begins = unit["joinTime"].num() <= 0 && unit["wave"].whole(1) <= 1 && (free > 0 || !counts);
        if (begins)
          free -= counts;
        else if (unit["joinPoint"].text().empty() && unit["teamPos"].whole() < 6)
          faults_.push_back(id + ".json " + place + ": who joins later needs a teamPos of 6 or a joinPoint");
      }
    });
  }

  // Whoever can be won talks, more and more warmly, and has its place in the library.
  void checkSpecies() {
    eachAt(table("monster_info"), "datas.*", [&](Value& row, const std::string& place) {
      auto type = place.substr(place.rfind('.') + 1);
      // Relies on the notes of follow(). Before the references are followed, no species would
      // count as given, and the check would pass without looking at one.
      if (!given_.contains(type)) return;
      // Species 1001010 needs five stories, from m1001010_1_1.json to m1001010_5_1.json.
      for (int warmth = 1; warmth <= 5; ++warmth)
        need("FenLore/scripts/m" + type + "_" + std::to_string(warmth) + "_1.json", "monster_info", place);
      if (row["hideLib"].flag())
        faults_.push_back("monster_info.json " + place + ": " + "can be won, but the library hides it");
    });
  }

  // The mine teaches its expeditions after this stage.
  void checkLessons() {
    bool open = false;
    eachAt(table("explore_info"), "areas.*", [&](Value& area, const std::string&) {
      // The mine and the stage must belong to the same area; one such area is enough.
      open |= !area["mine"].none() && area["passStage"].text() == "m103";
    });
    if (!open) faults_.push_back("explore_info.json areas: one of the mine must open with m103");
  }

  // Whoever takes one looks for its taker right there.
  void checkCommissions() {
    eachAt(table("looptask_info"), "citys.*.*", [&](Value& quest, const std::string& place) {
      // Cuts the town out of the place: "citys.12.0" without the 6 characters of "citys." and
      // without the last dot and what follows is "12".
      auto town = place.substr(6, place.rfind('.') - 6);
      auto position = table("task_info")["datas"][quest.text()]["steps"][0]["position"].text();
      // The underscore keeps town 1 from accepting a position that begins with "city12_".
      if (!position.starts_with("city" + town + "_"))
        faults_.push_back("looptask_info.json " + place + ": " + quest.text() + " is handed in elsewhere");
    });
  }

  // The experience of the level after the last is read too.
  void checkLevels(const std::string& id, int last) {
    // Starts below zero, so that the first level may need 0 experience. After that each total must
    // be higher than the last; an equal one is a fault too.
    double before = -1;
    for (int level = 1; level <= last + 1; ++level) {
      double total = table(id)["datas"][level].num(-1);
      if (total <= before) {
        faults_.push_back(id + ".json datas." + std::to_string(level) + ": must be more than the level before");
        // Only the first fault of a table is reported. If the table ends too early, the levels
        // after its end would otherwise fail one by one.
        return;
      }
      before = total;
    }
  }

  // A line of one or two characters at the end looks like a mistake.
  void checkSignboards() {
    constexpr size_t IN_A_LINE = 16;
    eachAt(table("stage_info"), "datas.*.des", [&](Value& text, const std::string& place) {
      // Counts decoded characters, since one character can take several bytes in UTF-8. Texts of
      // 17 and 18 characters are reported, while 16 and 19 pass.
      if (auto length = fromUtf8(text.text()).size(); length == IN_A_LINE + 1 || length == IN_A_LINE + 2)
        faults_.push_back("stage_info.json " + place + ": a line of the signboard holds 16 characters, this has " +
                          std::to_string(length));
    });
  }

  void checkWords() {
    // Asks the source directly, because the list is plain text: it has no defaults to fill in and
    // doesn't belong among the tables that run() walks through.
    auto words = source_("words").text();
    // Line breaks must go first, or they would hide an empty word between two lines: "a,\n,b"
    // becomes "a,,b".
    std::erase_if(words, [](char c) { return c == '\r' || c == '\n'; });
    if (words.starts_with(',') || words.ends_with(',') || words.find(",,") != std::string::npos)
      faults_.push_back("words.txt: an empty word would refuse every name");
  }

  const TableSource& source_;
  const std::string& packed_;
  std::set<std::string> missing_;
  // A std::map leaves its entries where they are when others are added, so a reference from
  // table() stays valid while more tables are loaded.
  std::map<std::string, Value> tables_;
  std::map<std::string, std::unordered_set<std::string>> ids_;
  // given_ holds species of monsters as well; checkSpecies() looks them up there.
  std::map<std::string, std::string> given_, wanted_;  // items, and a place where
  std::vector<std::string> faults_;
};
}  // namespace

std::vector<std::string> tableFaults(const TableSource& source, const std::string& packed) {
  return Check(source, packed).run();
}
