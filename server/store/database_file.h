#pragma once
// The file of the server's database, and its backup copy.
#include <memory>

#include "runtime/system/file.h"

class Database;

class DatabaseFile {
 public:
  explicit DatabaseFile(const std::string& folder);  // creates the folder

  // If the database is damaged, renames it and opens the copy instead, or else an empty database. Throws on other
  // errors, for example if the disk is full or another server uses the folder.
  std::unique_ptr<Database> open(bool durable) const;
  // Replaces the previous copy, which is kept if this fails. The table `copies` of a copy contains the time at which it
  // was made, in seconds. In every other database that table is empty.
  void replaceCopy(Database& database, int64_t now) const;

 private:
  File folder_, file_, copy_;
};
