#pragma once
// Names of the platforms.

struct Platform {
  static constexpr const char *WEB = "web", *PC = "pc", *MOBI = "mobi", *ANDORID = "android", *IOS = "ios";
};
