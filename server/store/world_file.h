#pragma once
// Where the world lies on the disk, and a copy of it.
#include <memory>

#include "runtime/system/file.h"

class Database;

class WorldFile {
 public:
  explicit WorldFile(const std::string& folder);  // makes it

  // What can't be read is set aside, and the copy takes its place. Throws when the disk or another server is to blame.
  std::unique_ptr<Database> open(bool durable) const;
  // In the place of the last one, which stays if this fails. A copy holds the second of its making in the table
  // `copies`, which is empty in any other world.
  void keepCopy(Database& world, int64_t now) const;

 private:
  File folder_, world_, copy_;
};
