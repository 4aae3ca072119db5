#pragma once
// Callbacks with which the checks of the tables report errors and their places.
#include <functional>
#include <string>

using Tell = std::function<void(const std::string& place, const std::string& what)>;
using TellInTable = std::function<void(const std::string& table, const std::string& place, const std::string& what)>;
