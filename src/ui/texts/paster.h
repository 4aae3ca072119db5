#pragma once
// Numbers and texts in the form that screens show: durations, dates, sizes, markup; and small cuts and joins of texts.
// Positions count characters, not bytes.
#include <optional>

#include "runtime/core/value.h"

class Paster {
 public:
  // "hh:mm:ss" filled with a duration. Without "dd" hours may pass 23; units that the pattern lacks are dropped.
  static std::string secondFormat(double second, std::string formatString = "hh:mm:ss", bool fixzero = true,
                                  int dayhour = 24);
  // In words, units of 0 left out: 1小时1分钟
  static std::string secondFormatAutoString(double second, const std::string& spaceStr = "", bool showSecond = false,
                                            bool showDay = true, int dayhour = 24);
  // A moment, in seconds since 1970, in display time. "yy" gives all four digits.
  static std::string timestampFormat(double time, std::string formatString = "yy-MM-dd hh:mm:ss", bool fixZero = true,
                                     bool fixMonDayZero = false);

  // Markup for TextField::htmlText. The text goes in as it is, so that markup can nest: escape() what players typed.
  static std::string font(const std::string& text, const std::string& color = "", std::optional<double> size = {},
                          bool bold = false);
  static std::string escape(const std::string& text);

  static int sizeFormat(std::string size);      // "1.5mb" → 1572864
  static std::string byteTrans(double n);       // 1536 → "1.5KB"
  static int parseColor(const std::string& s);  // "#ff8800" → 0xFF8800; no colour: 0

  static std::string replace(const std::string& str, const std::string& obj, const std::string& rpl);
  static std::string replaceFirst(std::string text, const std::string& mark, const std::string& value);
  static std::string stringCutReplace(const std::string& str, const std::string& rstr, int start, int end);
  // numType 1 gives whole numbers, 2 real ones. An empty text has no pieces.
  static Value::List split(const std::string& str, const std::string& splitstr = ",", int numType = 0);
  static std::string join(const Value::List& pieces, const std::string& between = ",");

  static std::string s2base64(const std::string& value);  // compressed
  static std::string base642s(const std::string& value);  // also of what was never compressed
  // Texts are UTF-8: its bytes, and those of a buffer. None for none, and for an empty text.
  static std::optional<std::string> string2ByteArray(const std::string& str);
  static std::optional<std::string> byteArray2String(const std::optional<std::string>& bytes);
};
