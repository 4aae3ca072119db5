#pragma once
// Where the static tables come from: the game reads its loaded resources, tools and tests read folders.
#include <functional>

#include "runtime/core/value.h"

// A table by its id, decoded, or a text; none when it is missing or can't be read.
using TableSource = std::function<Value(const std::string& id)>;

// Ids name its files: monster_info.json, words.txt. What isn't there is looked for in the second folder.
TableSource tableFolder(const std::string& path, const std::string& second = {});

// What its rows leave out comes from its "defaults". The log tells of faults under the table's name.
void applyDefaults(const Value& table, const std::string& name);
Value readTable(const TableSource& source, const std::string& id);
