#pragma once
// Whether the rows of the tables fit the structs that read them. A misspelt column would read as empty without a word.
#include <vector>

#include "game/tables/table_source.h"

std::vector<std::string> rowFaults(const TableSource& source);  // unknown and missing columns, and wrong kinds

// What is wrong with a member's value, or nothing. The kind is that of its field, as in FieldType.
std::string wrongKind(const std::string& name, std::string_view kind, const Value& value);
