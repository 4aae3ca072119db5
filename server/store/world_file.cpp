#include "server/store/world_file.h"

#include "runtime/core/log.h"
#include "server/store/database.h"

WorldFile::WorldFile(const std::string& folder)
    : folder_(File::at(folder)), world_(folder_.child("world.sqlite")), copy_(folder_.child("copy.sqlite")) {
  folder_.createFolder();
}

// With its log, which would be written into whatever takes its place.
void WorldFile::setAside() const {
  for (auto& file : {world_, folder_.child(world_.name() + "-wal")})
    if (file.exists()) file.setAside();
}

std::unique_ptr<Database> WorldFile::open(bool durable) const {
  for (int attempts = 3;; --attempts) {  // the world, its copy, an empty one
    if (world_.size() == 0 && copy_.exists()) {
      logLine("【server】 the world goes on from its copy");
      setAside();
      copy_.copyTo(world_);
      copy_.remove();  // it may be damaged, too
    }
    try {
      auto world = std::make_unique<Database>(world_.systemPath(), durable);
      world->examine();
      return world;
    } catch (const Database::Damaged& fault) {
      if (attempts == 1) throw;
      logLine("【server】", fault.what());
    }
    setAside();
  }
}

void WorldFile::keepCopy(Database& world) const {
  if (world.one("SELECT id FROM keepers").none()) return;
  world.examine();
  world.run("PRAGMA wal_checkpoint(TRUNCATE)");  // so that little is lost with a damaged log
  auto draft = folder_.child("draft.sqlite");
  if (draft.exists()) draft.remove();
  world.run("VACUUM INTO ?", {draft.systemPath()});
  draft.copyTo(copy_);
  draft.remove();
}
