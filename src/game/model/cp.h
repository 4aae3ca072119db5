#pragma once
// The one colour of each kind of value, as markup for texts and as numbers for formats and tints.
#include <cstdint>
#include <string>

class CP {
 public:
  static std::string mon(const std::string& text);
  static std::string darkBlue(const std::string& text);
  static std::string lightYellow(const std::string& text);
  static std::string money(const std::string& text);
  static std::string gold(const std::string& text);
  static std::string item(const std::string& text);
  static std::string red(const std::string& text);
  static std::string itemNeedRed(const std::string& text);  // plain, as taskTitle
  static std::string ke(const std::string& text);
  static std::string ti(const std::string& text);
  static std::string task(const std::string& text);
  static std::string taskTitle(const std::string& text);
  static std::string exp(const std::string& text);
  static std::string GREEN(const std::string& text);
  static std::string room(const std::string& text);

  static constexpr uint32_t ZI = 0xFF00BA, RED = 0xBC3131, ZONG = 0x835133, GOLD = 0xFFFF33, KE = 0xFF66FF,
                            MONEY = 0xFF9900;
  static uint32_t qualityUint(int quality);  // 1 to 5
};
