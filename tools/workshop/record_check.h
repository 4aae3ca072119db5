#pragma once
// Whether the records inside the rows of a table fit whoever reads them: fights, rewards, prices, goals, house rules.
// What the game asks by name, it would miss without a word.
#include "workshop/lone_words.h"
#include "workshop/tell.h"

// Whether a path means this place: "**.rewards.*" may begin with two stars, and end with a "#" for a row's id.
bool leadsTo(std::string_view path, std::string_view place);

// What is wrong beside a table's rows, or nothing: they are gone, or one has slipped out of them.
std::string outlineFault(const std::string& table, const Value& data);

// Tells what nobody reads at its place, what is missing there, and numbers that can't be meant. `known` are the names
// in the project's code.
void checkRecords(const std::string& table, const Value& data, const LoneWords::Words& known, const Tell& tell);
