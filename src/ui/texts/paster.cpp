/*
 * Turns numbers into text for screens, and edits, splits, joins and packs text, in static
 * functions that share no state. The pattern formatters work on their own copy of the pattern and
 * let fill() overwrite its units with values. Several functions build on others: escape() on
 * replace(), the duration in words on join(), and base642s() on byteArray2String().
 */
#include "ui/texts/paster.h"

#include <algorithm>
#include <cmath>

#include "framework/data/base64.h"
#include "runtime/core/codec.h"
#include "runtime/core/log.h"
#include "runtime/core/utf8.h"
#include "ui/texts/calendar.h"
#include "ui/texts/lang.h"

namespace {
std::string twoDigits(int n, bool fixzero) { return (fixzero && n < 10 ? "0" : "") + std::to_string(n); }

// Replaces only the first occurrence of `unit`, which must be two characters long, because exactly
// two are overwritten.
void fill(std::string& pattern, const char* unit, const std::string& with) {
  if (size_t at = pattern.find(unit); at != std::string::npos) pattern.replace(at, 2, with);
}
}  // namespace

std::string Paster::secondFormat(double second, std::string formatString, bool fixzero, int dayhour) {
  int all = Value(second).whole(), hours = all / 3600;
  // Days are split off only if the pattern shows them; otherwise they would vanish from the
  // output. 90061 seconds are 25 hours: with "dd", that gives 1 day and 1 hour, without it 25
  // hours.
  if (formatString.find("dd") != std::string::npos && dayhour > 0) {
    fill(formatString, "dd", std::to_string(hours / dayhour));
    hours %= dayhour;
  }
  fill(formatString, "hh", twoDigits(hours, fixzero));
  fill(formatString, "mm", twoDigits(all % 3600 / 60, fixzero));
  fill(formatString, "ss", twoDigits(all % 60, fixzero));
  return formatString;
}

std::string Paster::secondFormatAutoString(double second, const std::string& spaceStr, bool showSecond, bool showDay,
                                           int dayhour) {
  int all = Value(second).whole(), hours = all / 3600, days = 0;
  if (showDay && dayhour > 0) {
    days = hours / dayhour;
    hours %= dayhour;
  }
  Value::List parts;
  auto add = [&](int n, const char* unit) {
    if (n > 0) parts.push_back(std::to_string(n) + lang(unit));
  };
  add(days, "天");
  add(hours, "小时");
  add(all % 3600 / 60, "分钟");
  if (showSecond) add(all % 60, "秒");
  // If all parts are 0, the smallest unit shown is printed with 0: 59 seconds without `showSecond`
  // give 0分钟, not an empty text.
  return !parts.empty() ? join(parts, spaceStr) : showSecond ? lang("0秒") : lang("0分钟");
}

std::string Paster::timestampFormat(double time, std::string formatString, bool fixZero, bool fixMonDayZero) {
  DateFields date = Calendar::getShowDate(int64_t(time * 1000));
  fill(formatString, "yy", std::to_string(date.year));
  fill(formatString, "MM", twoDigits(date.month, fixMonDayZero));
  fill(formatString, "dd", twoDigits(date.day, fixMonDayZero));
  fill(formatString, "hh", twoDigits(date.hour, fixZero));
  fill(formatString, "mm", twoDigits(date.minute, fixZero));
  fill(formatString, "ss", twoDigits(date.second, fixZero));
  return formatString;
}

std::string Paster::font(const std::string& text, const std::string& color, std::optional<double> size, bool bold) {
  std::string all = text;
  if (!color.empty() || size) {
    std::string tag = "<font";
    if (!color.empty()) tag += " color='" + color + "'";
    if (size) tag += " size='" + Value(*size).text() + "' ";
    all = tag + ">" + text + "</font>";
  }
  return bold ? "<b>" + all + "</b>" : all;
}

std::string Paster::escape(const std::string& text) {
  // The ampersand goes first: the other two replacements insert ampersands of their own, which
  // would otherwise be escaped a second time.
  return replace(replace(replace(text, "&", "&amp;"), "<", "&lt;"), ">", "&gt;");
}

int Paster::sizeFormat(std::string size) {
  std::erase(size, ' ');
  for (char& c : size) c = char(tolower(uint8_t(c)));
  // The order matters, because "b" is also found in "mb" and "kb". "2 KB" is "2kb" by now, so "kb"
  // matches and 2 * 1024 gives 2048. A number without a unit counts as bytes.
  for (auto [unit, factor] : {std::pair<std::string_view, double>("mb", 1048576), {"kb", 1024}, {"b", 1}})
    if (size_t at = size.find(unit); at != std::string::npos)
      return Value(Value(size.erase(at, unit.size())).num() * factor).whole();
  return Value(size).whole();
}

std::string Paster::byteTrans(double n) {
  // Rounds to one decimal: 1600 / 1024 = 1.5625 becomes floor(16.125) / 10 = 1.6.
  auto with = [](double number, const char* unit) { return Value(std::floor(number * 10 + 0.5) / 10).text() + unit; };
  return n > 1048576 ? with(n / 1048576, "MB") : n > 1024 ? with(n / 1024, "KB") : Value(n).text() + "B";
}

int Paster::parseColor(const std::string& s) {
  size_t hash = s.find('#');
  std::string digits = hash == std::string::npos ? s : s.substr(0, hash) + s.substr(hash + 1);
  // strtoull() stops at the first character that isn't a hexadecimal digit. Values from 80000000
  // upwards come out as a negative int with the same bits.
  return int(uint32_t(strtoull(digits.c_str(), nullptr, 16)));
}

std::string Paster::replace(const std::string& str, const std::string& obj, const std::string& rpl) {
  // An empty `obj` would be found at every position without moving `from`, and the loop wouldn't
  // end.
  if (obj.empty()) return str;
  std::string all;
  size_t from = 0;
  for (size_t at; (at = str.find(obj, from)) != std::string::npos; from = at + obj.size())
    all.append(str, from, at - from).append(rpl);
  return all.append(str, from, std::string::npos);
}

std::string Paster::replaceFirst(std::string text, const std::string& mark, const std::string& value) {
  if (auto at = text.find(mark); at != text.npos) text.replace(at, mark.size(), value);
  return text;
}

std::string Paster::stringCutReplace(const std::string& str, const std::string& rstr, int start, int end) {
  std::u32string all = fromUtf8(str);
  // Positions outside the text are clamped to it. `end` is the first character kept: "abcdef" with
  // 1 and 4 loses "bcd".
  auto at = [&](int index) { return size_t(std::clamp(index, 0, int(all.size()))); };
  return toUtf8(all.substr(0, at(start))) + rstr + toUtf8(all.substr(at(end)));
}

Value::List Paster::split(const std::string& str, const std::string& splitstr, int numType) {
  Value::List all;
  if (str.empty()) return all;
  auto add = [&](const std::string& piece) {
    Value v(piece);
    all.push_back(numType == 1 ? Value(v.whole()) : numType == 2 ? Value(v.num(NAN)) : v);
  };
  // There is one piece more than separators found, so "a,,b" has an empty piece in the middle.
  size_t from = 0;
  if (!splitstr.empty())
    for (size_t at; (at = str.find(splitstr, from)) != std::string::npos; from = at + splitstr.size())
      add(str.substr(from, at - from));
  add(str.substr(from));
  return all;
}

std::string Paster::join(const Value::List& pieces, const std::string& between) {
  std::string all;
  // Compares addresses, not values, so that a later piece equal to the first still gets its
  // separator.
  for (auto& piece : pieces) all += (&piece == &pieces.front() ? "" : between) + piece.text();
  return all;
}

std::string Paster::s2base64(const std::string& value) { return base64(deflate(value)); }

std::string Paster::base642s(const std::string& value) {
  std::string bytes = Base64::Decode(value);
  auto text = inflate(bytes);
  if (!text) {
    logLine("[Paster][Base64]The code to uncompress is not valid.");
    text = std::move(bytes);
  }
  // `text` is set on both paths, and byteArray2String() returns null only for null, so the result
  // can be dereferenced.
  return *byteArray2String(text);
}

std::optional<std::string> Paster::string2ByteArray(const std::string& str) {
  return str.empty() ? std::nullopt : std::optional(str);
}

std::optional<std::string> Paster::byteArray2String(const std::optional<std::string>& bytes) {
  constexpr std::string_view byteOrderMark = "\xEF\xBB\xBF";
  return bytes && bytes->starts_with(byteOrderMark) ? bytes->substr(byteOrderMark.size()) : bytes;
}
