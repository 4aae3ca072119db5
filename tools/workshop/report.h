#pragma once
// Callbacks with which the checks of the tables report errors and their places.
#include <functional>
#include <string>

using Report = std::function<void(const std::string& place, const std::string& what)>;
using ReportInTable = std::function<void(const std::string& table, const std::string& place, const std::string& what)>;
