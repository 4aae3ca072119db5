#pragma once
// Checks that the rows of the tables match the structs that read them. The game would read a misspelt column as empty.
#include <vector>

#include "game/tables/table_source.h"

std::vector<std::string> rowFaults(const TableSource& source);  // unknown and missing columns, and wrong kinds

// Returns what is wrong with a member's value, or "". `kind` is the type of its field, as in FieldType.
std::string wrongKind(const std::string& name, std::string_view kind, const Value& value);
