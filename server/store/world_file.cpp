#include "server/store/world_file.h"

#include <filesystem>

#include "runtime/core/log.h"
#include "server/store/database.h"

namespace {
// Applies `act` to the database file and its write-ahead log. A log that stayed behind would be written into the next
// database of this name.
void eachFileOf(const File& database, void (File::*act)() const) {
  for (auto& file : {database, File::at(database.systemPath() + "-wal")})
    if (file.exists()) (file.*act)();
}
}  // namespace

WorldFile::WorldFile(const std::string& folder)
    : folder_(File::at(folder)), world_(folder_.child("world.sqlite")), copy_(folder_.child("copy.sqlite")) {
  folder_.createFolder();
}

std::unique_ptr<Database> WorldFile::open(bool durable) const {
  for (int attempts = 3;; --attempts) {  // the database, its copy, an empty database
    if (world_.size() == 0 && copy_.exists()) {
      logLine("【server】 the database is restored from its copy");
      eachFileOf(world_, &File::setAside);
      std::filesystem::rename(copy_.systemPath(), world_.systemPath());  // not copied, because the disk may be full
    }
    try {
      auto world = std::make_unique<Database>(world_.systemPath(), durable);
      world->examine();
      return world;
    } catch (const Database::Damaged& fault) {
      if (attempts == 1) throw;
      logLine("【server】", fault.what());
    }
    eachFileOf(world_, &File::setAside);
  }
}

void WorldFile::keepCopy(Database& world, int64_t now) const {
  world.examine();
  world.run("PRAGMA wal_checkpoint(TRUNCATE)");  // a short log loses little if it is damaged
  auto draft = folder_.child("draft.sqlite");
  eachFileOf(draft, &File::remove);  // left by an interrupted copy
  try {
    world.run("VACUUM INTO ?", {draft.systemPath()});
    Database(draft.systemPath(), false).run("INSERT INTO copies VALUES(?)", {now});
    draft.copyTo(copy_);
  } catch (...) {
    eachFileOf(draft, &File::remove);  // frees the space if the disk is full
    throw;
  }
  draft.remove();
}
