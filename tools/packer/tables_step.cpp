// Packs the tables in content/tables. Ordinary tables are encrypted, and their path is a digest of data/table/NAME. The
// tables of the brick game are stored as plain JSON in data/minigame6/NAME.
#include <regex>

#include "game/tables/named_rows.h"
#include "game/tables/table_dates.h"
#include "packer/sources.h"
#include "packer/steps.h"
#include "runtime/core/geometry.h"
#include "runtime/core/log.h"
#include "runtime/system/file.h"
#include "ui/resources/qel_cryptor.h"
#include "workshop/story_text.h"
#include "workshop/table_check.h"

namespace fs = std::filesystem;

namespace {
constexpr auto BRICK_FOLDER = "data/minigame6/";

// Adds the values that come from a monster's drawing: the positions of its pictures and of worn equipment.
void completeMonster(const std::string& type, Value& row, const fs::path& out) {
  auto places = File::at((out / MONSTER_PLACES / (type + ".json")).string());
  if (!places.exists()) return;
  auto known = Value::parse(places.read());
  for (auto field : {"imgFix", "ornamentFix"})
    if (row[field].none()) row.set(field, known[field]);
}

// Centres worn equipment on its place, unless the table defines another position.
void completeItem(const std::string&, Value& row, const fs::path&) {
  auto& place = row["position"];
  if (!place.map() || place["floatX"].num() != 0 || place["floatY"].num() != 0) return;
  constexpr double HALF = 48;  // half the width of the picture
  double scale = place["scale"].num(1) * HALF, turn = place["rotation"].num() * DEGREE;
  place.set("floatX", std::round(scale * (std::sin(turn) - std::cos(turn))));
  place.set("floatY", std::round(-scale * (std::sin(turn) + std::cos(turn))));
}

// Returns the year that is used for dates without a year, or "" if the table has no such dates.
std::string yearIn(const fs::path& table) {
  static const std::regex yearless("\"\\d\\d?/\\d\\d?\"");
  return std::regex_search(Packer::read(table), yearless) ? yearOfDates() : "";
}
}  // namespace

std::vector<Packer::Path> tableSources(const Packer& packer, const std::string& remedy) {
  return sources(packer.content / "tables", {".json", ".txt"}, remedy, FLAT);
}

void packTables(Packer& packer) {
  auto settings = packer.content / "settings.json";
  auto key = Value::parse(Packer::read(settings), settings.string())["textKey"].text();
  for (auto& source : tableSources(packer, "tables are .json, see docs/tables.md")) {
    auto name = source.filename().string(), digest = Packer::digest(source);
    auto complete = name == "monster_info.json" ? completeMonster : name == "item_info.json" ? completeItem : nullptr;
    auto places = complete == completeMonster ? Packer::digest(packer.out / MONSTER_PLACES) : "";
    packer.add(name, {digest, key, places, yearIn(source)}, [=, &packer](Packer::Files& files) {
      auto text = readText(source);
      if (!text) return;
      auto& file = files[ofBrickGame(name) ? BRICK_FOLDER + name : QELCryptor::getHashSrc(TABLE_FOLDER + name)];
      if (!name.ends_with(".json")) {
        file = QELCryptor::hideText(*text, key);
        return;
      }
      auto table = Value::parse(*text, source.string());
      if (table.none()) return;  // already reported
      checkDuplicateKeys(source, *text);
      checkMissingGlyphs(source, *text);
      if (ofBrickGame(name)) {
        file = table.json();
        return;
      }
      readDates(table, source.string());
      auto rows = table["datas"].map() ? table["datas"].sharedMap() : table.sharedMap();
      if (complete && rows)
        for (auto& [type, row] : rows->rows())
          // `copy` shares its members with the row, so this also completes the row.
          if (auto copy = row; copy.map()) complete(type, copy, packer.out);
      // The game can apply defaults, too, but earlier builds can't do this for places within rows.
      applyDefaults(table, source.string());
      file = QELCryptor::packTable(table);
    });
  }
}

// Checks the tables, for example for references to missing rows. Skipped if another step had errors, because they would
// cause many errors here. Errors in stories don't matter, because such stories are packed nevertheless.
void checkTables(Packer& packer) {
  if (packer.otherStepsFailed("stories")) return;
  auto from = packer.content / "tables";
  auto files = packer.files();
  std::vector<std::string> ingredients(files.begin(), files.end());
  ingredients.push_back(Packer::digest(from));
  ingredients.push_back(Packer::digest(packer.content / "art/stages"));  // the check reads which stages the maps show
  for (auto& [id, row] : NamedRows::all()) ingredients.push_back(id + row);
  auto known = MisspeltNames::knownWords(fs::absolute(packer.content).parent_path().string());
  ingredients.insert(ingredients.end(), known.begin(), known.end());
  packer.add("all", ingredients, [=](Packer::Files&) {
    auto made = [&](const std::string& file) { return sourceOf(from.parent_path(), file); };
    for (auto& name : known)
      if (name.starts_with("data/") && !files.contains(name))
        logLine("there is no", made(name) + ", which the game needs");
    for (auto& fault : tableFaults(tableFolder(from.string()), files, known, made))
      logLine(from.string() + "/" + fault);
  });
  auto stories = packer.content / "stories";
  ingredients.push_back(Packer::digest(stories));
  packer.add("stories", ingredients, [=, &packer](Packer::Files&) {
    auto named = known;  // stories may also use names from the tables
    if (!known.empty())
      for (auto& table : tableSources(packer)) named.merge(MisspeltNames::wordsIn(Packer::read(table)));
    MisspeltNames words(named);
    auto quests = readTable(tableFolder(from.string()), "task_info")["datas"];
    for (auto& story : sources(stories, {".story"}, {}, FLAT))
      for (auto& [line, name] : StoryText(Packer::read(story)).names) {
        auto place = story.string() + ":" + std::to_string(line);
        words.read(name, place, name.substr(0, name.find(' ')));
        if (!name.starts_with("event receiveTask")) continue;
        auto quest = Value::parse(name.substr(std::min(name.find('{'), name.size())), place)["taskId"].text();
        if (quests[quest].none()) logLine(place + ": task_info has no quest " + quest);
      }
    for (auto& [word, place] : words.find())
      logLine(place + ":", words.fault(word) + "; see docs/stories.md for the names that a story may use");
  });
}
