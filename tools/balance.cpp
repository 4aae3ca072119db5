// Checks the balance of the tables by playing them without a window, on all cores. docs/balance.md explains the output.
#include <iostream>
#include <map>
#include <thread>

#include "weighing/weighings.h"

namespace {
const std::map<std::string, Jobs (*)(const Wishes&)> WEIGHINGS{{"battles", weighBattles},
                                                               {"matches", weighMatches},
                                                               {"skills", weighSkills},
                                                               {"weeks", weighWeeks},
                                                               {"prices", weighPrices}};
}  // namespace

int main(int argc, char** argv) {
  Wishes wishes;
  int cores = int(std::max(std::thread::hardware_concurrency(), 1u));
  const std::map<std::string, int*> numbers{{"--fights", &wishes.fights},
                                            {"--wins", &wishes.wins},
                                            {"--keepers", &wishes.keepers},
                                            {"--days", &wishes.days},
                                            {"--cores", &cores}};
  bool understood = argc > 1 && WEIGHINGS.contains(argv[1]);
  for (int i = 2; i < argc; ++i) {
    std::string word = argv[i];
    if (numbers.contains(word))
      understood &= ++i < argc && (*numbers.at(word) = std::atoi(argv[i])) > 0;
    else if (word == "--fair")
      wishes.fair = true;
    else if (word.starts_with('-'))
      understood = false;
    else
      wishes.ids.push_back(word);
  }
  if (!understood) {
    std::cerr << "Wrong arguments. See tools/balance --help\n";
    return 2;
  }
  return runJobs(cores, [&] { return WEIGHINGS.at(argv[1])(wishes); }) ? 0 : 1;
}
