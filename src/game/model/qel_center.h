#pragma once
// Which edition of the game this is. The start of the program sets it once; everything else only reads it.
#include <string>

class QelCenter {
 public:
  static constexpr const char *PLATFORM_PC = "PC", *PLATFORM_IOS = "IOS", *PLATFORM_ANDROID = "ANDROID";
  static constexpr const char *CHANNEL_VOK = "VOK", *CHANNEL_PEXO = "PEXO", *CHANNEL_DRAVIK = "DRAVIK",
                              *CHANNEL_HALVERN = "HALVERN", *CHANNEL_TELMARK = "TELMARK", *CHANNEL_TEST = "TEST",
                              *CHANNEL_JAPAN = "OSKEL", *CHANNEL_SANDBOX = "SANDBOX";
  static constexpr const char *LANG_CN = "CN", *LANG_JP = "JP";

  static inline std::string platform, channel, lang;  // empty until the start has set them
  static inline std::string serverChannel;            // takes the channel's place in the table of servers
  static inline bool payOpen = true;
  static inline std::string payMode = "halvern";
  static inline std::string env = "production";
  static inline bool smallPackage = false;  // the content comes as an expansion file
  static inline std::string installSource;
};
