#pragma once
// The update server: hands out what lies in one folder, the list of updates and the files that it names.
#include <algorithm>
#include <optional>

#include "runtime/core/value.h"
#include "runtime/system/file.h"

class UpdateShelf {
 public:
  static constexpr const char* PATH = "/updateserver1/ver/";
  static constexpr const char* LIST = "gpversionList2.json";
  // The first build that can read files as they are packed today; it rises with their form (docs/launcher.md). Older
  // ones get a new build instead of an update, even if the list forgets to say so.
  static constexpr double OLDEST_READER = 1.02;

  // Raises what a list asks of builds to that, and tells the players of older ones why.
  static void askForReader(Value& list) {
    auto& members = *list.map();
    members["minVer"] = std::max(list["minVer"].num(), OLDEST_READER);
    if (list["minVerDes"].text().empty()) members["minVerDes"] = "这个版本太旧了，请下载新版本。";
  }

  explicit UpdateShelf(File folder) : folder_(std::move(folder)) {}
  // None for what isn't there, or lies outside. Until something is published, the list is an empty one.
  std::optional<std::string> get(const std::string& path) const;

 private:
  File folder_;
};
