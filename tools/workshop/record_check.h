#pragma once
// Whether the records inside the rows of a table fit whoever reads them: fights, rewards, prices, goals, house rules.
// What the game asks by name, it would miss without a word.
#include "runtime/core/value.h"

// What is wrong beside a table's rows, or nothing: they are gone, or one has slipped out of them.
std::string outlineFault(const std::string& table, const Value& data);

// Tells what nobody reads at its place, what is missing there, and numbers that can't be meant.
void checkRecords(const std::string& table, const Value& data,
                  const std::function<void(const std::string& place, const std::string& what)>& tell);
