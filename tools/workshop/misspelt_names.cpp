#include "workshop/misspelt_names.h"

#include <algorithm>
#include <filesystem>

#include "game/tables/table_texts.h"
#include "runtime/system/file.h"
#include "workshop/similar_names.h"

namespace fs = std::filesystem;

namespace {
// Names that may appear only once, because nothing needs to refer to them. Each entry is the end of a word, or the end
// of a member's path. In the second case, all words in that member and below it may appear only once.
constexpr const char* FREE[] = {
    // names within a battle, also those of clips on a unit
    ".triggers.id", ".controller.id", ".mapAreas.id", ".mapObjects.id", ".controller.para.mov", ".para.type",
    ".mov.type",
    // texts of the server
    "house_rules.letters", "house_rules.notice", "house_rules.world", "rivals.names",
    // names of publishers and servers, and codes that players type
    ".iid", "tjchannel.tjchannel", "server_info", "house_rules.giftCodes",
    // rows and places that only their own table uses
    ".posId", "activity_info.events.type", "stage_sp.datas.tag", "build_info",
    // a name that means no area, an ending of abilities' names, and members that only other programs read
    "nowhere", "TpAdd", "levelMax", "percent"};

bool letter(char c) { return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z'); }
bool digit(char c) { return c >= '0' && c <= '9'; }
bool ascii(char c) { return (c & 0x80) == 0; }

// Returns the words of a name. Words of one or two letters are left out unless they are the whole name, because they
// are part of many names.
MisspeltNames::Words wordsOfName(const std::string& name) {
  auto words = MisspeltNames::wordsIn(name);
  if (words.size() > 1) std::erase_if(words, [](auto& word) { return word.size() < 3; });
  return words;
}

// Returns the words in string literals, and the member names in calls of the macros FIELDS and FIELDS_OF. Comments and
// other code are skipped, because they can contain any word. Also returns the complete paths of files.
MisspeltNames::Words namesIn(const std::string& code) {
  MisspeltNames::Words names;
  std::string name;  // the name that is being read
  bool quoted = false;
  int listed = 0;  // number of open brackets in a call of FIELDS or FIELDS_OF
  for (size_t at = 0; at < code.size(); ++at) {
    std::string_view rest(code.data() + at, code.size() - at);
    quoted &= rest[0] != '\n';  // a string ends with its line: raw strings may contain an odd number of quotes
    if (quoted && rest[0] == '\\') {
      ++at;
      name += ' ';
    } else if (!quoted && rest.starts_with("'\"'")) {
      at += 2;
    } else if (rest[0] == '"') {
      quoted = !quoted;
      if (name.starts_with("data/") && name.find('.') != name.npos) names.insert(name);
      names.merge(wordsOfName(std::exchange(name, {})));
    } else if (quoted) {
      name += rest[0];
    } else if (rest.starts_with("//") || rest.starts_with("#include")) {
      at += std::min(rest.find('\n'), rest.size());
    } else if (listed) {
      listed += (rest[0] == '(') - (rest[0] == ')');
      if (letter(rest[0]))
        name += rest[0];
      else
        names.merge(wordsOfName(std::exchange(name, {})));
    } else if (rest.starts_with("FIELDS")) {
      at += std::min(rest.find('('), rest.size());
      listed = 1;
    }
  }
  return names;
}
}  // namespace

MisspeltNames::Words MisspeltNames::wordsIn(const std::string& text) {
  Words words;
  for (auto at = text.begin(); (at = std::find_if(at, text.end(), letter)) != text.end();) {
    auto end = std::find_if_not(at, text.end(), letter);
    words.emplace(at, end);
    at = end;
  }
  return words;
}

MisspeltNames::Words MisspeltNames::knownWords(const std::string& project) {
  Words known;
  for (auto folder : {"/src", "/server", "/content"}) {
    if (!fs::exists(project + "/src") || !fs::exists(project + folder)) continue;
    for (auto& file : fs::recursive_directory_iterator(project + folder)) {
      auto ending = file.path().extension();
      known.merge(ending == ".h" || ending == ".cpp" ? namesIn(File::at(file.path().string()).read())
                                                     : wordsOfName(file.path().stem().string()));
    }
  }
  return known;
}

void MisspeltNames::read(const std::string& name, const std::string& place, const std::string& member, bool free) {
  if (known_.empty()) return;
  for (auto& word : wordsIn(name)) {
    if (known_.contains(word)) continue;
    auto& use = uses_.try_emplace(word, Use{place, {}, false}).first->second;
    use.members.insert(member);
    use.free |= free || std::ranges::any_of(FREE, [&](auto free) { return word.ends_with(free); });
  }
}

void MisspeltNames::readTable(const std::string& id, const Value& table) {
  shown_.clear();
  eachTableText(id, table, [&](Value& text) { shown_.insert(text.text()); });
  walk(table, id + ".json", id, false);
}

// `member` is the path without the keys of rows and without positions in lists.
void MisspeltNames::walk(const Value& value, const std::string& place, const std::string& member, bool free) {
  free |= std::ranges::any_of(FREE, [&](auto end) { return member.ends_with(end); });
  auto below = [&](const std::string& name) { return place + (place.ends_with(".json") ? " " : ".") + name; };
  if (auto map = value.map())
    for (auto& [name, entry] : map->rows()) {
      read(name, place, member.substr(0, member.find('.')), free);
      walk(entry, below(name), std::ranges::any_of(name, digit) ? member : member + "." + name, free);
    }
  auto& list = value.list();
  for (size_t at = 0; at < list.size(); ++at)
    walk(list[at], below(list[at]["id"].text(std::to_string(at))), member, free);
  auto text = value.kind() == Value::TEXT ? value.text() : "";
  if (text.starts_with('#')) return;  // colours aren't names
  if (!shown_.contains(text) && std::ranges::all_of(text, ascii)) return read(text, place, member, free);
  // In texts for players, only the names in braces count.
  for (size_t end, at = 0; (at = text.find('{', at)) != text.npos; at = end) {
    end = std::min(text.find('}', at), text.size());
    read(text.substr(at, end - at), place, member, free);
  }
}

std::map<std::string, std::string> MisspeltNames::find() const {
  std::map<std::string, std::string> places;
  for (auto& [word, use] : uses_)
    if (use.members.size() == 1 && !use.free) places[word] = use.place;
  return places;
}

std::string MisspeltNames::fault(const std::string& word) const {
  return "unknown name " + word + suggestion(word, known_);
}
