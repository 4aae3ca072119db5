#include "runtime/core/census.h"

#include <algorithm>
#include <vector>

#include "runtime/core/log.h"

namespace {
constexpr size_t LEAST = 1 << 14;
size_t tidyAt = 0;  // number of entries in `noted` at which those of dead objects are removed; 0: nothing is recorded
std::vector<Weak<Object>> noted;

void tidy() {
  std::erase_if(noted, [](auto& one) { return one.expired(); });
  // Reserves only a quarter more memory than needed, because tours that measure the game's memory also measure this
  // list.
  tidyAt = std::max(LEAST, noted.size() * 5 / 4);
  noted.reserve(tidyAt);
}
}  // namespace

void Census::begin() { tidy(); }

void Census::add(const Ref<Object>& born) {
  if (tidyAt == 0) return;
  if (noted.size() == tidyAt) tidy();
  noted.push_back(born);
}

std::string Census::living(const std::set<std::string>& expected, bool (*counts)(const Object&)) {
  std::set<std::string> classes;
  for (auto& one : noted)
    if (auto object = one.lock(); object && (!counts || counts(*object))) classes.insert(className(*object));
  std::string all;
  for (auto& name : classes)
    if (!expected.contains(name)) all += (all.empty() ? "" : " ") + name;
  return all;
}
