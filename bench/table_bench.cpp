// The static tables: read anew from the packed files as at the start of the game, and 100,000 rows looked up.
#include "bench/bench.h"
#include "game/centers/table.h"
#include "runtime/loop.h"
#include "ui/loader_center.h"
#include "ui/start_resources.h"

namespace {
void loadResources() {
  startResources();
  auto loading = LoaderCenter::getIns()->loadTeam("secondload");
  while (loading->filesLoaded() < loading->filesTotal()) Loop::step();
}
}  // namespace

BENCH(load_tables) {
  loadResources();
  return [] { Table::startUp(); };
}

BENCH(find_100000_rows) {
  loadResources();
  Table::startUp();
  return [] {
    for (int i = 0; i < 100'000; ++i)
      if (!Table::monster_info.find(1001010 + i % 4 * 10)) std::abort();
  };
}
