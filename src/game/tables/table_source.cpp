#include "game/tables/table_source.h"

#include "game/tables/value_path.h"
#include "runtime/system/file.h"

namespace {
// What a row takes from the table's defaults. Their texts may name a member of the row: "{voice}_joy.mp3".
Value fitted(const Value& pattern, const Value& row) {
  if (pattern.kind() == Value::LIST) {
    Value::List all;
    for (auto& one : pattern.list()) all.push_back(fitted(one, row));
    return all;
  }
  if (auto map = pattern.map()) {
    auto all = std::make_shared<Value::Map>();
    for (auto& [key, one] : map->rows()) (*all)[key] = fitted(one, row);
    return all;
  }
  auto text = pattern.text();
  auto begin = text.find('{'), end = text.find('}', begin);
  if (pattern.kind() != Value::TEXT || end == std::string::npos) return pattern;
  return text.replace(begin, end - begin + 1, row[text.substr(begin + 1, end - begin - 1)].text());
}

// A name with stars is a place within the row, and what stands under it is for there.
void fillIn(Value& row, const Value& defaults) {
  auto map = row.sharedMap();
  auto patterns = defaults.map();
  if (!map || !patterns) return;
  for (auto& [name, pattern] : patterns->rows())
    if (name.find('*') != name.npos)
      eachAt(row, name, [&](Value& place, const std::string&) { fillIn(place, pattern); });
    else if (!map->find(name))
      (*map)[name] = fitted(pattern, row);
}
}  // namespace

void applyDefaults(const Value& table) {
  auto defaults = table["defaults"];
  if (defaults.none()) return;
  eachAt(table, "datas.*", [&](Value& row, const std::string&) { fillIn(row, defaults); });
  table.sharedMap()->erase("defaults");
}

TableSource tableFolder(const std::string& path, const std::string& second) {
  return [path, second](const std::string& id) -> Value {
    auto folder = File::at(path);
    if (auto file = folder.child(id + ".json"); file.exists()) return Value::parse(file.read(), id);
    if (auto file = folder.child(id + ".txt"); file.exists()) return file.read();
    return second.empty() ? Value() : tableFolder(second)(id);
  };
}

Value readTable(const TableSource& source, const std::string& id) {
  auto table = source(id);
  applyDefaults(table);
  return table;
}
