#pragma once
// The edition of the game that is running. It is set once when the program starts, and only read afterwards.
#include <string>

class QelCenter {
 public:
  static constexpr const char *PLATFORM_PC = "PC", *PLATFORM_IOS = "IOS", *PLATFORM_ANDROID = "ANDROID";
  static constexpr const char *CHANNEL_VOK = "VOK", *CHANNEL_PEXO = "PEXO", *CHANNEL_DRAVIK = "DRAVIK",
                              *CHANNEL_HALVERN = "HALVERN", *CHANNEL_TELMARK = "TELMARK", *CHANNEL_TEST = "TEST",
                              *CHANNEL_JAPAN = "OSKEL", *CHANNEL_SANDBOX = "SANDBOX";
  static constexpr const char *LANG_CN = "CN", *LANG_JP = "JP";

  static inline std::string platform, channel, lang;  // empty until the program has set them
  static inline std::string serverChannel;  // replaces the channel when the address of the server is looked up
  static inline bool payOpen = true;
  static inline std::string payMode = "halvern";
  static inline std::string env = "production";
  static inline bool smallPackage = false;  // the content is a separate expansion file
  static inline std::string installSource;
};
