#pragma once
// Runs jobs on all cores. The game only supports one thread, so each core gets a process with its own headless game.
#include <functional>
#include <string>
#include <vector>

struct Finding {
  std::string text = {};  // complete lines
  bool sound = true;

  void print(const char* format, ...) __attribute__((format(printf, 2, 3)));
  void fault(const std::string& what);
};
using Jobs = std::vector<std::function<Finding()>>;

// Each process loads the tables, calls `list` for the same list of jobs, and takes jobs from it until none is left.
// Prints the findings in the order of the list. Returns false if a finding isn't `sound` or a process has crashed.
bool runJobs(int processes, const std::function<Jobs()>& list);
