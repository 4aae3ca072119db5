#pragma once
// Checks the records inside the rows of tables: battles, rewards, prices, goals and house rules. The game reads their
// members by name, and would ignore a misspelt one without an error.
#include "workshop/misspelt_names.h"
#include "workshop/report.h"

// True if a path such as "**.rewards.*" matches the place. "**" at the beginning matches any number of members, and "*"
// one member. "#" at the end also matches one member, but tells the caller to check the member's name, which is the id
// of a row, instead of its value.
bool leadsTo(std::string_view path, std::string_view place);

// Returns what is wrong at the top level of a table, or "". For example, a row may be outside of the list of rows.
std::string outlineFault(const std::string& table, const Value& data);

// Reports unknown members, missing ones, and numbers out of range. `known` contains the names in the project's code.
void checkRecords(const std::string& table, const Value& data, const MisspeltNames::Words& known, const Report& report);
