#pragma once
// The update server: hands out what lies in one folder, the list of updates and the files that it names.
#include <optional>

#include "runtime/system/file.h"

class UpdateShelf {
 public:
  static constexpr const char* PATH = "/updateserver1/ver/";
  static constexpr const char* LIST = "gpversionList2.json";

  explicit UpdateShelf(File folder) : folder_(std::move(folder)) {}
  // None for what isn't there, or lies outside. Until something is published, the list is an empty one.
  std::optional<std::string> get(const std::string& path) const;

 private:
  File folder_;
};
