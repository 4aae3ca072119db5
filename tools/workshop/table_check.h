#pragma once
// Finds errors in the tables. Called by the packer and by tests.
#include <set>

#include "game/tables/table_source.h"
#include "workshop/misspelt_names.h"

// Returns all errors with their places: "task_info.json datas.1001003.nextTasks.0: task_info has no 1001009".
// If `packed` contains the paths of all packed files, missing pictures and sounds are reported, too. `called` returns
// the name that errors use for a missing file, such as that of the drawing from which it is made.
std::vector<std::string> tableFaults(const TableSource& source, const std::set<std::string>& packed = {},
                                     const MisspeltNames::Words& known = MisspeltNames::knownWords(),
                                     const std::function<std::string(const std::string& file)>& called = {});
