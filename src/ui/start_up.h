#pragma once
// Brings up what every screen stands on: stage and layers, the popup stack, tips, the back key, and the art packages
// named. Programs, tours and tests call it once after Application::start().
#include <string>
#include <vector>

void startUserInterface(const std::vector<std::string>& artPackages = {"baseui"});
