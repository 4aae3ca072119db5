#pragma once
// Keepers for development, who spare the way to a screen. Their account's name logs in with any password; they are
// made at their first login, by the same rules as a player's progress. docs/server.md tells what each one has.
#include <string>

class Database;

bool isReadyKeeper(const std::string& account);
void makeReadyKeeper(Database& database, int account, const std::string& accountName);
