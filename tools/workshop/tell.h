#pragma once
// Whom the checks of the tables tell what is wrong, and where.
#include <functional>
#include <string>

using Tell = std::function<void(const std::string& place, const std::string& what)>;
using TellInTable = std::function<void(const std::string& table, const std::string& place, const std::string& what)>;
