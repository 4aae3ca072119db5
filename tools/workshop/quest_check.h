#pragma once
// Whether players can follow the quests: each tale before its fight, each commission where its town's board sends them,
// and nobody twice at a place.
#include <functional>
#include <string>

// Once `Table` holds the tables. Tells the table, the place in it and the fault.
void checkQuestLines(
    const std::function<void(const std::string& table, const std::string& place, const std::string& what)>& tell);
