#pragma once
// Formats numbers and texts for screens (durations, dates, sizes, markup), and splits and joins texts. Positions count
// characters, not bytes.
#include <optional>

#include "runtime/core/value.h"

class Paster {
 public:
  // Fills "hh:mm:ss" with a duration. Without "dd", hours may exceed 23. Units that the pattern lacks are left out.
  static std::string secondFormat(double second, std::string formatString = "hh:mm:ss", bool fixzero = true,
                                  int dayhour = 24);
  // Returns a duration in words, without units that are 0: 1小时1分钟
  static std::string secondFormatAutoString(double second, const std::string& spaceStr = "", bool showSecond = false,
                                            bool showDay = true, int dayhour = 24);
  // Formats a moment, in seconds since 1970, in the display time zone. "yy" gives all four digits.
  static std::string timestampFormat(double time, std::string formatString = "yy-MM-dd hh:mm:ss", bool fixZero = true,
                                     bool fixMonDayZero = false);

  // Adds markup for TextField::htmlText. The text isn't escaped, so that markup can be nested: escape() what players
  // typed.
  static std::string font(const std::string& text, const std::string& color = "", std::optional<double> size = {},
                          bool bold = false);
  static std::string escape(const std::string& text);

  static int sizeFormat(std::string size);      // "1.5mb" → 1572864
  static std::string byteTrans(double n);       // 1536 → "1.5KB"
  static int parseColor(const std::string& s);  // "#ff8800" → 0xFF8800; 0 if it isn't a colour

  static std::string replace(const std::string& str, const std::string& obj, const std::string& rpl);
  static std::string replaceFirst(std::string text, const std::string& mark, const std::string& value);
  static std::string stringCutReplace(const std::string& str, const std::string& rstr, int start, int end);
  // A `numType` of 1 gives integers, 2 floating-point numbers. An empty text has no pieces.
  static Value::List split(const std::string& str, const std::string& splitstr = ",", int numType = 0);
  static std::string join(const Value::List& pieces, const std::string& between = ",");

  static std::string s2base64(const std::string& value);  // compresses the text before it is encoded
  static std::string base642s(const std::string& value);  // also accepts text that isn't compressed
  // Convert between a text and its bytes in UTF-8. Null stays null, and string2ByteArray() returns null for an empty
  // text.
  static std::optional<std::string> string2ByteArray(const std::string& str);
  static std::optional<std::string> byteArray2String(const std::optional<std::string>& bytes);
};
