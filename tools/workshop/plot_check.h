#pragma once
// Whether quests and places of this game's own plot hold what the lessons of its first evening count on. The other
// checks hold for any content.
#include <functional>
#include <string>

// Once `Table` holds the tables. Tells the table, the place in it and the fault.
void checkPlot(const std::function<void(const std::string& table, const std::string& place, const std::string& what)>&);
