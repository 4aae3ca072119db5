#pragma once
// Where the static tables come from: the game reads loaded resources; tools and tests read folders.
#include <functional>

#include "runtime/core/value.h"

// Returns a table by its id: decoded JSON or plain text. The value is null if the table is missing or can't be read.
using TableSource = std::function<Value(const std::string& id)>;

// Reads the files that are named after the ids, such as monster_info.json and words.txt.
TableSource tableFolder(const std::string& path);

// Adds missing members to the rows, with the values in the table's "defaults". Errors are logged under the table's
// name.
void applyDefaults(const Value& table, const std::string& name);
Value readTable(const TableSource& source, const std::string& id);
