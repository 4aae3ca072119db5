#pragma once
// The update server's list of all changed files, and what it means for this edition. Others write it, too: files may be
// listed for several versions, editions and names, in any order, and rows without a place in the storage are skipped.
#include <optional>

#include "runtime/core/value.h"

struct UpdateEntry {
  std::string src, key, type, platform, channel;
  double ver = 0, size = 0;
  bool crypto = false;
  // Of all rows with this `src`, for whatever edition: there is one file behind them.
  std::vector<double> sizes = {};
  std::string state = {};    // changes with the file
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

  // Of this edition, in the order of the list: what is newer than the version in use, and what of that version isn't
  // there, or has been damaged since it came.
  std::vector<UpdateEntry> missing() const;
};
