#pragma once
// Starts what every screen needs: stage and layers, the popup stack, tips, the back key, and the given art packages.
// Programs, tours and tests call it once, after Application::start().
#include <string>
#include <vector>

void startUserInterface(const std::vector<std::string>& artPackages = {"baseui"});
