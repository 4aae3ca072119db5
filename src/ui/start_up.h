#pragma once
// How programs begin.
#include <functional>
#include <string>
#include <vector>

// A whole program: its window, its files, what `open` shows, and frames until it exits. Gives the program's status; the
// player reads what kept it from starting.
int runInWindow(const std::function<void()>& open);

// Brings up what every screen stands on: stage and layers, the popup stack, tips, the back key, and the art packages
// named. Programs, tours and tests call it once after Application::start().
void startUserInterface(const std::vector<std::string>& artPackages = {"baseui"});
