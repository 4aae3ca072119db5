#include "game/tables/table_source.h"

#include <set>

#include "game/tables/table_dates.h"
#include "game/tables/value_path.h"
#include "runtime/core/log.h"
#include "runtime/system/file.h"

namespace {
// Returns the value that a row gets from the table's defaults. Texts may refer to a member of the row:
// "{voice}_joy.mp3".
Value fitted(const Value& pattern, const Value& row) {
  if (pattern.kind() == Value::LIST) {
    Value::List all;
    for (auto& one : pattern.list()) all.push_back(fitted(one, row));
    return all;
  }
  if (auto map = pattern.map()) {
    auto all = Value::object({});
    for (auto& [key, one] : map->rows()) all.set(key, fitted(one, row));
    return all;
  }
  auto text = pattern.text();
  auto begin = text.find('{'), end = text.find('}', begin);
  if (pattern.kind() != Value::TEXT || end == std::string::npos) return pattern;
  return text.replace(begin, end - begin + 1, row[text.substr(begin + 1, end - begin - 1)].text());
}

// Adds the members of `defaults` to all rows at `path` that don't have them. If a member's name contains stars, it is
// the path of further rows inside these rows, and its value contains their defaults.
void fillIn(const Value& table, const std::string& name, const std::string& path, const Value& defaults) {
  // Collects all rows before it changes any: with "**", rows that were just filled in would be visited again,
  // endlessly.
  std::vector<Value> rows;
  bool many = path.ends_with('*');
  // Places in the table that should contain rows, but contain something else. If `many` is true, the place of the whole
  // list is stored: if there is a single row instead of a list, the error is then reported only once, not once for each
  // member of the row.
  std::set<std::string> misplaced;
  eachAt(table, path, [&](Value& row, const std::string& place) {
    if (row.map())
      rows.push_back(row);
    else
      misplaced.insert(many ? place.substr(0, place.rfind('.')) : place);
  });
  for (auto& place : misplaced) logLine(name, place + ": should be like", many ? "[{…}]" : "{…}");
  if (rows.empty() || !defaults.map()) return logLine(name, "defaults: they fill nothing at", path);
  for (auto& [member, pattern] : defaults.map()->rows())
    if (member.find('*') != member.npos)
      fillIn(table, name, path + "." + member, pattern);
    else
      for (auto& row : rows)
        if (!row.map()->find(member)) row.set(member, fitted(pattern, row));
}
}  // namespace

void applyDefaults(const Value& table, const std::string& name) {
  auto defaults = table["defaults"];
  if (defaults.none()) return;
  fillIn(table, name, "datas.*", defaults);
  table.sharedMap()->erase("defaults");
}

TableSource tableFolder(const std::string& path) {
  return [path](const std::string& id) -> Value {
    auto folder = File::at(path);
    if (auto file = folder.child(id + ".json"); file.exists()) {
      auto table = Value::parse(file.read(), id);
      readDates(table, file.name());
      return table;
    }
    if (auto file = folder.child(id + ".txt"); file.exists()) return file.read();
    return {};
  };
}

Value readTable(const TableSource& source, const std::string& id) {
  auto table = source(id);
  applyDefaults(table, id + ".json");
  return table;
}
