/*
 * Follows dotted paths through nested Values. valueAt() takes plain names and returns one value,
 * while eachAt() expands wildcards through walk(), which handles one part of the path per call and
 * builds the place name as it descends.
 */
#include "game/tables/value_path.h"

namespace {
using Visit = std::function<void(Value&, const std::string&)>;

// Visits the entries of a list or map with their names. The name is the key in a map, and the "id" member or the
// position in a list.
void eachEntry(Value& at, const std::function<void(Value&, const std::string&)>& visit) {
  if (auto list = at.sharedList()) {
    // The third entry is called "2" unless it has an "id". So a path part "5" picks the entry
    // whose id is 5, not necessarily the one at position 5.
    for (size_t i = 0; i < list->size(); ++i) visit((*list)[i], (*list)[i]["id"].text(std::to_string(i)));
  } else if (auto map = at.sharedMap()) {
    for (size_t i = 0; i < map->size(); ++i) {
      auto& name = map->rows()[i].first;
      visit((*map)[name], name);
    }
  }
}

void walk(Value& at, std::string_view path, const std::string& place, const Visit& visit) {
  if (at.none()) return;
  if (path.empty()) return visit(at, place);
  auto end = std::min(path.find('.'), path.size());
  std::string key(path.substr(0, end));
  // For the last part, "name", `end` is 4 and the start is held at 4, which leaves an empty rest.
  // Without the limit, substr(5) would throw.
  auto rest = path.substr(std::min(end + 1, path.size()));
  auto below = [&](Value& value, const std::string& name, std::string_view from) {
    walk(value, from, place.empty() ? name : place + "." + name, visit);
  };
  if (auto map = at.sharedMap(); map && !key.starts_with('*')) {
    if (map->find(key)) below((*map)[key], key, rest);
    return;
  }
  // "**" first stands for no level at all, then each entry gets the whole path again. So
  // "letters.**.title" finds letters.title as well as letters.a.b.title.
  if (key == "**") walk(at, rest, place, visit);
  eachEntry(at, [&](Value& value, const std::string& name) {
    if (key.starts_with('*') || key == name) below(value, name, key == "**" ? path : rest);
  });
}
}  // namespace

const Value& valueAt(const Value& root, std::string_view path) {
  auto dot = path.find('.');
  auto& member = root[std::string(path.substr(0, dot))];
  return dot == path.npos ? member : valueAt(member, path.substr(dot + 1));
}

void eachAt(const Value& root, std::string_view path, const Visit& visit) {
  Value start = root;
  walk(start, path, "", visit);
}
