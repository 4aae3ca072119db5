#pragma once
// A small pool of threads for work on pixels. Game code never runs on them.
#include <functional>

// Calls work(0) … work(count - 1), side by side, and returns when all are done. Must not be called from within itself.
void sideBySide(int count, const std::function<void(int)>& work);

// Has a job done while the caller goes on. Nobody may look at what it writes before finishMeanwhile() has returned.
void meanwhile(std::function<void()> job);
void finishMeanwhile();
