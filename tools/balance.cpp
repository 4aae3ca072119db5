// Checks the balance of the tables by playing them without a window, on all cores. docs/balance.md explains the output.
#include <iostream>
#include <map>
#include <thread>

#include "balancing/checks.h"

namespace {
const std::map<std::string, Jobs (*)(const Options&)> CHECKS{{"battles", checkBattles},
                                                             {"matches", checkMatches},
                                                             {"skills", checkSkills},
                                                             {"weeks", checkWeeks},
                                                             {"prices", checkPrices}};
}  // namespace

int main(int argc, char** argv) {
  Options options;
  // hardware_concurrency may return 0 if the number is unknown, and then one process does all the
  // work.
  int cores = int(std::max(std::thread::hardware_concurrency(), 1u));
  // The pointers let the loop below write numbers straight into `options` and `cores`.
  const std::map<std::string, int*> numbers{{"--fights", &options.fights},
                                            {"--wins", &options.wins},
                                            {"--keepers", &options.keepers},
                                            {"--days", &options.days},
                                            {"--cores", &cores}};
  // This also protects the last line, where CHECKS.at would throw for an unknown name.
  bool understood = argc > 1 && CHECKS.contains(argv[1]);
  for (int i = 2; i < argc; ++i) {
    std::string word = argv[i];
    // A number is the next word, which `++i` consumes. atoi gives 0 for text, so `--fights abc` is
    // rejected just like `--fights 0`, a negative number or a missing value.
    if (numbers.contains(word))
      understood &= ++i < argc && (*numbers.at(word) = std::atoi(argv[i])) > 0;
    else if (word == "--fair")
      options.fair = true;
    else if (word.starts_with('-'))
      understood = false;
    else
      options.ids.push_back(word);
  }
  if (!understood) {
    std::cerr << "Wrong arguments. See tools/balance --help\n";
    return 2;
  }
  // Exit code 1 means a fault was found, 2 above means wrong arguments.
  return runJobs(cores, [&] { return CHECKS.at(argv[1])(options); }) ? 0 : 1;
}
