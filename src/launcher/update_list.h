#pragma once
// The update server's list of all changed files, and what it means for this edition. Others write it, too: files may be
// listed for several versions, editions and names, in any order, and rows without a place in the storage are skipped.
#include <optional>

#include "runtime/core/value.h"

struct UpdateEntry {
  std::string src, key, type;
  double ver = 0, size = 0;
  bool crypto = false;
  double lastVer = 0, lastSize = 0;  // by the newest row for the same file
  std::string path() const;          // on the server and in the storage
};

class UpdateList {
 public:
  static constexpr const char* NAME = "gpversionList2.json";
  static std::optional<UpdateList> read(const std::string& json);

  std::vector<UpdateEntry> versionList;  // for this edition
  double lastVersion = 0, minVer = 0;
  std::string minVerDes;
  std::string minVerUrl;  // the one that fits this edition best

  // In the order of the list: what is newer than the version in use, and what of that version has been damaged since.
  std::vector<UpdateEntry> missing() const;
};
