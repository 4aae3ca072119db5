#pragma once
// Finds what is wrong in the tables before a player does, and in the server's house rules, which name their rows. The
// packer and the tests call it.
#include <set>

#include "game/tables/table_source.h"
#include "workshop/lone_words.h"

// Each fault with its place: "task_info.json datas.1001003.nextTasks.0: task_info has no 1001009".
// The source gives the rules as the table "house_rules". With the paths of all packed files, pictures and sounds
// count too; `called` gives the name by which authors know one that is missing.
std::vector<std::string> tableFaults(const TableSource& source, const std::set<std::string>& packed = {},
                                     const LoneWords::Words& known = LoneWords::known(),
                                     const std::function<std::string(const std::string& file)>& called = {});
