#pragma once
// The update server. Serves the files of one folder: the list of updates, and the files that the list names.
#include <optional>

#include "runtime/system/file.h"

class UpdateFolder {
 public:
  static constexpr const char* PATH = "/updateserver1/ver/";
  static constexpr const char* LIST = "gpversionList2.json";

  explicit UpdateFolder(File folder) : folder_(std::move(folder)) {}
  // Returns nothing if the file doesn't exist or is outside the folder. Before the first update is published, LIST is
  // an empty list.
  std::optional<std::string> get(const std::string& path) const;

 private:
  File folder_;
};
