#pragma once
// The files behind the static tables. The game reads its loaded resources; tools and tests read folders.
#include <functional>
#include <optional>

#include "runtime/value.h"

using TableSource = std::function<std::optional<std::string>(const std::string& id)>;  // a table's text, or none

TableSource tableFolder(const std::string& path);  // ids name its files: monster_info.json, words.txt

// One table; none when it is missing or can't be read. What its rows leave out comes from its "defaults".
Value readTable(const TableSource& source, const std::string& id);
