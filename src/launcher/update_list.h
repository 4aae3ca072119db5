#pragma once
// The update server's list of all changed files, and what it means for this edition. It comes from outside: a list that
// isn't whole, or names a path that it has no business with, is no list.
#include <optional>

#include "runtime/core/value.h"

struct UpdateEntry {
  std::string src, key, type, platform, channel;
  double ver = 0, size = 0;
  bool crypto = false;
  std::string path() const;  // on the server and in the storage
};

class UpdateList {
 public:
  static constexpr const char* NAME = "gpversionList2.json";
  static std::optional<UpdateList> read(const std::string& json);

  std::vector<UpdateEntry> versionList;
  double lastVersion = 0, minVer = 0;
  std::string minVerDes;
  std::string minVerUrl;  // the one that fits this edition best

  // Of this edition, in the order of the list: what is newer than the version in use, or has been damaged since it
  // came.
  std::vector<UpdateEntry> missing() const;
};

bool isPlainPath(const std::string& path);  // relative, in one spelling, and never upward
