#pragma once
// Work for all cores. The game has one thread, so each core gets a process with a headless game of its own.
#include <functional>
#include <string>
#include <vector>

struct Finding {
  std::string text = {};  // whole lines
  bool sound = true;

  void tell(const char* format, ...) __attribute__((format(printf, 2, 3)));
  void fault(const std::string& what);
};
using Jobs = std::vector<std::function<Finding()>>;

// Each process makes the same list, once its tables are there, and takes jobs from it until none is left. Prints the
// findings in the list's order. False: one isn't sound, or a process has died.
bool runJobs(int processes, const std::function<Jobs()>& list);
