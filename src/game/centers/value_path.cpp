/*
 * Calls a visitor for each value that a dotted path reaches, together with its actual place.
 * walk() takes one key off the path per level and calls itself for the values below; "*" stands
 * for all entries of a list or map. With {"a":[{"b":1},{"b":2}]}, the path "a.*.b" visits a.0.b
 * and a.1.b. Branches that don't exist are skipped.
 */
#include "game/centers/value_path.h"

namespace {
using Visit = std::function<void(Value&, const std::string&)>;

void walk(Value& at, std::string_view path, const std::string& place, const Visit& visit) {
  if (at.none()) return;
  if (path.empty()) return visit(at, place);
  auto end = std::min(path.find('.'), path.size());
  std::string key(path.substr(0, end));
  // The last key has no dot after it; the limit keeps the removal within the path.
  path.remove_prefix(std::min(end + 1, path.size()));
  auto below = [&](Value& value, const std::string& name) {
    walk(value, path, place.empty() ? name : place + "." + name, visit);
  };
  if (auto list = at.sharedList()) {
    for (size_t i = 0; i < list->size(); ++i)
      if (key == "*" || key == std::to_string(i)) below((*list)[i], std::to_string(i));
  } else if (auto map = at.sharedMap()) {
    if (key != "*") {
      if (map->find(key)) below((*map)[key], key);
    } else {
      for (size_t i = 0; i < map->size(); ++i) {
        auto& name = map->rows()[i].first;
        below((*map)[name], name);
      }
    }
  }
}
}  // namespace

void eachAt(const Value& root, std::string_view path, const Visit& visit) {
  // walk() needs a value that it may change. With an empty path, the visitor gets this copy.
  Value start = root;
  walk(start, path, "", visit);
}
