#pragma once
// Checks that the rows of the tables match the structs that read them. The game would read a misspelt column as empty.
#include <vector>

#include "game/tables/table_source.h"

// Returns an error for each unknown or missing column, and for each value of the wrong kind.
std::vector<std::string> rowFaults(const TableSource& source);

// Returns what is wrong with a member's value, or "". `kind` is the type of its field, as in FieldType.
std::string wrongKind(const std::string& name, std::string_view kind, const Value& value);
