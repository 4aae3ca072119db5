#pragma once
// Whether the rows of the tables fit the structs that read them. A misspelt column would read as empty without a word.
#include <vector>

#include "game/tables/table_source.h"

std::vector<std::string> rowFaults(const TableSource& source);  // unknown and missing columns, and wrong kinds
