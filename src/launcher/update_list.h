#pragma once
// The update server's list of all changed files, reduced to the rows for this edition. Publishers also write such
// lists, so their form varies: a file may be listed several times, for different versions and editions, and in any
// order. Rows whose path isn't allowed in the storage are skipped.
#include <optional>

#include "runtime/core/value.h"

struct UpdateEntry {
  std::string src, key, type;
  double ver = 0, size = 0;
  bool crypto = false;
  double lastVer = 0, lastSize = 0;  // version and size in the newest row for the same file
  std::string path() const;          // the path on the server and in the storage
};

class UpdateList {
 public:
  static constexpr const char* NAME = "gpversionList2.json";
  static std::optional<UpdateList> read(const std::string& json);

  std::vector<UpdateEntry> versionList;  // the rows for this edition
  double lastVersion = 0, minVer = 0;
  std::string minVerDes;
  std::string minVerUrl;  // the address that fits this edition best

  // Returns the files to download, in the order of the list: those newer than the version in use, and damaged ones.
  std::vector<UpdateEntry> missing() const;
};
