#include "server/store/database_file.h"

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

DatabaseFile::DatabaseFile(const std::string& folder)
    : folder_(File::at(folder)), file_(folder_.child("world.sqlite")), copy_(folder_.child("copy.sqlite")) {
  folder_.createFolder();
}

std::unique_ptr<Database> DatabaseFile::open(bool durable) const {
  for (int attempts = 3;; --attempts) {  // tries the database, then its copy, then an empty database
    if (file_.size() == 0 && copy_.exists()) {
      logLine("【server】 the database is restored from its copy");
      eachFileOf(file_, &File::setAside);
      // Renamed instead of copied, because the disk may be full.
      std::filesystem::rename(copy_.systemPath(), file_.systemPath());
    }
    try {
      auto database = std::make_unique<Database>(file_.systemPath(), durable);
      database->checkIntegrity();
      return database;
    } catch (const Database::Damaged& fault) {
      if (attempts == 1) throw;
      logLine("【server】", fault.what());
    }
    eachFileOf(file_, &File::setAside);
  }
}

void DatabaseFile::replaceCopy(Database& database, int64_t now) const {
  database.checkIntegrity();
  // Moves all changes from the write-ahead log into the database file. Changes in a damaged log would be lost.
  database.run("PRAGMA wal_checkpoint(TRUNCATE)");
  auto draft = folder_.child("draft.sqlite");
  eachFileOf(draft, &File::remove);  // an interrupted copy may have left a draft
  try {
    database.run("VACUUM INTO ?", {draft.systemPath()});
    Database(draft.systemPath(), false).run("INSERT INTO copies VALUES(?)", {now});
    draft.copyTo(copy_);
  } catch (...) {
    eachFileOf(draft, &File::remove);  // frees the space if the disk is full
    throw;
  }
  draft.remove();
}
