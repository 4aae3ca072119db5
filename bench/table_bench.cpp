// Reads the packed tables as at the start of the game, and looks up 100,000 rows.
#include "bench/bench.h"
#include "game/tables/monster_row.h"
#include "game/tables/table.h"
#include "runtime/system/file.h"
#include "ui/resources/qel_cryptor.h"

namespace {
void loadTables() {
  Table::startUp([](const std::string& id) -> Value {
    if (id == "words") return "";
    auto file = File::resolve("app:/" + QELCryptor::getHashSrc("data/table/" + id + ".json"));
    return file.exists() ? QELCryptor::jsonDecodeHandler(file.read()) : Value();
  });
}
}  // namespace

BENCH(load_tables) { return loadTables; }

BENCH(find_100000_rows) {
  loadTables();
  return [] {
    for (int i = 0; i < 100'000; ++i)
      if (!Table::monster_info.find(1001010 + i % 4 * 10)) std::abort();
  };
}
