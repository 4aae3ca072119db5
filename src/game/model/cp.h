/*
 * Fixes the colours in one place. The text functions pass through coloured() and return markup, so
 * their result belongs in a text that interprets markup; the constants and qualityUint are plain
 * red-green-blue numbers. The two forms of a kind needn't agree: ke() uses #be3cd5, while KE is
 * 0xFF66FF.
 */
#pragma once
// One colour for each kind of value, as markup for texts, and as numbers for text formats and tints.
#include <cstdint>
#include <string>

class CP {
 public:
  static std::string mon(const std::string& text) { return coloured(text, "#ff6600"); }
  static std::string darkBlue(const std::string& text) { return coloured(text, "#005672"); }
  static std::string lightYellow(const std::string& text) { return coloured(text, "#f6ffb7"); }
  static std::string money(const std::string& text) { return coloured(text, "#ce8800"); }
  static std::string gold(const std::string& text) { return coloured(text, "#ffde00"); }
  static std::string item(const std::string& text) { return coloured(text, "#ca5000"); }
  static std::string red(const std::string& text) { return coloured(text, "#884444"); }
  // Not bold, like taskTitle; the other text functions use the default, which is bold.
  static std::string itemNeedRed(const std::string& text) { return coloured(text, "#FF3E3E", false); }
  static std::string ke(const std::string& text) { return coloured(text, "#be3cd5"); }
  static std::string ti(const std::string& text) { return coloured(text, "#006600"); }
  static std::string task(const std::string& text) { return coloured(text, "#0066CC"); }
  static std::string taskTitle(const std::string& text) { return coloured(text, "#fdff78", false); }
  static std::string exp(const std::string& text) { return coloured(text, "#33CC00"); }
  static std::string GREEN(const std::string& text) { return coloured(text, "#aeff00"); }
  static std::string room(const std::string& text) { return coloured(text, "#FF66FF"); }

  // These are separate from the markup colours above, so changing money() leaves MONEY as it is.
  static constexpr uint32_t ZI = 0xFF00BA, RED = 0xBC3131, ZONG = 0x835133, GOLD = 0xFFFF33, KE = 0xFF66FF,
                            MONEY = 0xFF9900;
  // Other qualities are accepted and give white, the same colour as quality 1.
  static uint32_t qualityUint(int quality);  // 1 to 5

 private:
  static std::string coloured(const std::string& text, const char* colour, bool bold = true);
};
