#pragma once
// A small pool of threads for work on pixels. Game code never runs on them.
#include <functional>

// Calls work(0) … work(count - 1) in parallel, and returns when all are done. `work` must not call this function.
void runParallel(int count, const std::function<void(int)>& work);

// Runs a job in the background. Its results must not be read before finishBackgroundJobs() has returned.
void runInBackground(std::function<void()> job);
void finishBackgroundJobs();
