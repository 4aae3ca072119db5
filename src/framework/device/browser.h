#pragma once
// Opens addresses and folders outside the game.
#include <string>

struct Browser {
  // http and https only: addresses come from the server. There is but one kind of window to open them in.
  static void gotoPage(const std::string& url, const std::string& target = "_blank");
  static void gotoNativePath(const std::string& path);
};
