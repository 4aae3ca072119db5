#pragma once
// Opens addresses and folders outside the game.
#include <string>

struct Browser {
  // Opens only http and https addresses, because they come from the server. There is only one kind of window, so
  // `target` has no effect.
  static void gotoPage(const std::string& url, const std::string& target = "_blank");
  static void gotoNativePath(const std::string& path);
};
