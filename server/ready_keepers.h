#pragma once
// Ready-made keepers for development, so that a developer needn't play to reach a screen. docs/server.md lists them.
// Their accounts accept any password. A keeper is created at the first login, by the same rules as a player's progress.
#include <string>

class Database;

bool isReadyKeeper(const std::string& account);
void makeReadyKeeper(Database& database, int account, const std::string& accountName);
