#pragma once
// Which columns the rows of each table have. A misspelt one would be read as empty without a word.
#include "game/tables/table_source.h"

std::vector<std::string> columnFaults(const TableSource& source);  // unknown and missing ones, with their place
