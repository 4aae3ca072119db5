#include "packer/sources.h"

#include <algorithm>
#include <set>
#include <sstream>

#include "runtime/core/log.h"
#include "runtime/core/utf8.h"
#include "runtime/pixels/font.h"

namespace fs = std::filesystem;

std::vector<Packer::Path> sources(const Packer::Path& folder, const std::vector<std::string>& endings,
                                  const std::string& remedy, Depth depth) {
  std::vector<Packer::Path> found;
  for (fs::recursive_directory_iterator at(folder), end; at != end; ++at) {
    auto& entry = *at;
    if (depth == FLAT) at.disable_recursion_pending();
    auto name = entry.path().filename().string();
    if (entry.is_directory() || name[0] == '.' || name[0] == '#' || name.ends_with('~')) continue;
    if (std::ranges::any_of(endings, [&](auto& ending) { return name.ends_with(ending); }))
      found.push_back(entry.path());
    else if (!remedy.empty() && !name.ends_with(".md"))
      logLine(entry.path().string() + ": unknown type of file;", remedy);
  }
  std::ranges::sort(found);
  return found;
}

std::optional<std::string> readText(const Packer::Path& file) {
  auto text = Packer::read(file);
  if (text.starts_with("\xEF\xBB\xBF")) text.erase(0, 3);
  if (toUtf8(fromUtf8(text)) == text && text.find('\0') == text.npos) return text;
  logLine(file.string() + ": not UTF-8: save it as UTF-8");
  return {};
}

void checkDuplicateKeys(const Packer::Path& file, const std::string& json) {
  struct Open {
    bool object;
    std::string key;             // of the value that is being read
    std::set<std::string> keys;  // of an object
    std::set<std::string> ids;   // of a list's rows
  };
  std::vector<Open> open;
  int line = 1;
  bool value = false;  // true after a colon
  auto add = [&](std::set<std::string>& to, const std::string& name) {
    if (!to.insert(name).second)
      logLine(file.string() + ":" + std::to_string(line) + ": \"" + name + "\" appears twice");
  };
  for (size_t at = 0; at < json.size(); ++at) {
    char c = json[at];
    if (c == '\n') ++line;
    if (c == '{' || c == '[') open.push_back({c == '{', {}, {}, {}});
    if ((c == '}' || c == ']') && !open.empty()) open.pop_back();
    if (c == ':') value = true;
    if (c == ',' || c == '{' || c == '[') value = false;
    if (c != '"' || open.empty()) continue;
    size_t from = ++at;
    for (; at < json.size() && json[at] != '"'; ++at) at += json[at] == '\\';
    auto text = json.substr(from, at - from);
    auto& in = open.back();
    if (in.object && !value) {
      add(in.keys, in.key = text);
    } else if (in.object && in.key == "id" && open.size() == 3 && !open[1].object && open[0].key == "datas") {
      add(open[1].ids, text);
    }
  }
}

void checkMissingGlyphs(const Packer::Path& file, const std::string& text) {
  constexpr char32_t COLOURED = 0xFE0F;  // turns the character before it into an emoji, and is invisible itself
  std::istringstream lines(text);
  int number = 1;
  for (std::string line; std::getline(lines, line); ++number) {
    auto begin = line.find_first_not_of(" \t");
    if (begin == line.npos || line[begin] == ';') continue;
    auto all = fromUtf8(line);
    for (size_t at = 0; at < all.size(); ++at) {
      if (all[at] < ' ' || Font::has(all[at])) continue;
      size_t from = at > 0 && all[at] == COLOURED ? at - 1 : at;
      logLine(file.string() + ":" + std::to_string(number) + ": the game's font has no",
              toUtf8(all.substr(from, at + 1 - from)));
    }
  }
}
