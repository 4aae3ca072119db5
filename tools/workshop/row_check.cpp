/*
 * Loads the game's tables from a given source and compares their rows with the columns of the
 * structs that read them. The listener for rows is installed first. Then Table::startUp() asks for
 * the tables through a callback that remembers the current one, and the listener collects the
 * errors in a list. The paths of a table's values are worked out only when it has an error.
 */
#include "workshop/row_check.h"

#include <cmath>
#include <map>

#include "game/tables/table.h"
#include "game/tables/value_path.h"
#include "runtime/core/lists.h"
#include "workshop/similar_names.h"

namespace {
bool lacksBrackets(std::string_view kind, const Value& value) {
  // With the kind "*", a plain 0 needs no brackets.
  bool one = !value.text().empty(), many = kind == "Array" || (kind == "*" && value != Value(0));
  return one && many;
}
}  // namespace

std::string wrongKind(const std::string& name, std::string_view kind, const Value& value) {
  if (lacksBrackets(kind, value)) return name + " should be in [ ] or { }: " + value.json();
  // A value that can be read as a number passes here, whatever the kind is.
  if (!std::isnan(value.num(NAN))) return "";
  if (kind == "int" || kind == "Number") return name + " should be a number: " + value.json();
  bool quoted = kind == "Boolean" && value.kind() == Value::TEXT;
  return quoted ? name + " should be true or false, without quotes: " + value.json() : "";
}

std::vector<std::string> rowFaults(const TableSource& source) {
  std::vector<std::string> faults;
  std::string file;
  Value table;
  std::map<const Value*, std::string> places;  // path of each value in `table`; filled at the first error
  recordListener = [&](const std::type_info&, const FieldMap& columns, const Value& row) {
    auto add = [&](const std::string& what) {
      // The keys are addresses of values in `table`, so the map has to be cleared when the next
      // table is loaded.
      if (places.empty()) eachAt(table, "**", [&](Value& value, auto& place) { places[&value] = " " + place; });
      faults.push_back(file + ".json" + places[&row] + ": " + what);
    };
    if (row.none()) return;
    if (!row.map()) return add("this should be a row: " + row.json());
    if (row.map() == table.map())  // the whole table is one row, which must have all columns
      for (auto& column : columns.all)
        if (std::string name(column.name); !column.rare && !row.map()->find(name)) add("lacks " + name);
    for (auto& [name, value] : row.map()->rows()) {
      auto column = columns.find(name);
      if (column && name == "team") continue;  // not checked: exchanges have one team or a list of teams
      auto what = column ? wrongKind(name, column->type->name, value)
                         : "there is no column " + name + suggestion(name, each(columns.all, &Field::name));
      if (what.empty()) continue;
      add(what);
      if (column && lacksBrackets(column->type->name, value))
        row.set(name, Value::List{value});  // corrected, because the wrong value would cause further errors
    }
  };
  Table::startUp([&](const std::string& id) {
    places.clear();
    return table = source(file = id);
  });
  // The listener refers to local variables, so it mustn't outlive this call.
  recordListener = nullptr;
  return faults;
}
