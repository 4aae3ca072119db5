/*
 * Checks how times, sizes, colours and texts are written and read, and how days are counted.
 * Paster's dates and Calendar's days both depend on the shared Calendar::GLOBAL_TIMEOFFSET, which
 * a Zone object sets for the length of a test. Without a Zone, the last test controls the result
 * through the TZ variable of the process.
 */
#include "ui/texts/paster.h"

#include <gtest/gtest.h>

#include "ui/texts/calendar.h"

namespace {
struct Zone {  // sets the time zone of the display while a Zone exists
  explicit Zone(int offset) { Calendar::GLOBAL_TIMEOFFSET = offset; }
  // Sets -1 and not the earlier value, so one Zone must not be created inside the life of another.
  ~Zone() { Calendar::GLOBAL_TIMEOFFSET = -1; }
};
constexpr double MORNING = 1709600823;  // 5 March 2024, 09:07:03 in UTC+8
}  // namespace

TEST(Paster, WritesDurations) {
  EXPECT_EQ(Paster::secondFormat(5), "00:00:05");
  EXPECT_EQ(Paster::secondFormat(5, "hh:mm:ss", false), "0:0:5");
  // Units that the format doesn't name are dropped: 3725.9 seconds are 1 hour, 2 minutes and 5.9
  // seconds, and the hour and the fraction disappear.
  EXPECT_EQ(Paster::secondFormat(3725.9, "mm:ss"), "02:05");
  EXPECT_EQ(Paster::secondFormat(360000), "100:00:00");
  // Hours run past 24 unless the format has days: 360000 seconds are 100 hours, or 4 days and 4
  // hours.
  EXPECT_EQ(Paster::secondFormat(360000, "dd天hh"), "4天04");
  EXPECT_EQ(Paster::secondFormatAutoString(90000), "1天1小时");
  EXPECT_EQ(Paster::secondFormatAutoString(90000, " ", true, false), "25小时");
  EXPECT_EQ(Paster::secondFormatAutoString(3661, " ", true), "1小时 1分钟 1秒");
  // Seconds are left out unless the third argument is true.
  EXPECT_EQ(Paster::secondFormatAutoString(59), "0分钟");
  EXPECT_EQ(Paster::secondFormatAutoString(0, "", true), "0秒");
}

TEST(Paster, WritesDatesInTheDisplayTimeZone) {
  Zone china(Calendar::TIMEOFFSET_CN);
  EXPECT_EQ(Paster::timestampFormat(MORNING), "2024-3-5 09:07:03");
  EXPECT_EQ(Paster::timestampFormat(MORNING, "yyMMdd", true, true), "20240305");
  EXPECT_EQ(Paster::timestampFormat(MORNING, "hh:mm", false), "9:7");
  Calendar::GLOBAL_TIMEOFFSET = Calendar::TIMEOFFSET_USA;
  // MORNING is 01:07 in UTC, so a zone four hours behind it still shows 21 o'clock on the day
  // before.
  EXPECT_EQ(Paster::timestampFormat(MORNING, "MM-dd hh"), "3-4 21");
}

TEST(Paster, WritesMarkupAndSizes) {
  EXPECT_EQ(Paster::font("火", "#ff0000", 28), "<font color='#ff0000' size='28' >火</font>");
  EXPECT_EQ(Paster::font("火", "", {}, true), "<b>火</b>");
  EXPECT_EQ(Paster::escape("<b>&"), "&lt;b&gt;&amp;");
  // Units work in either case and with a space before them; a number alone means bytes, and
  // unreadable text gives 0. 1.5mb is 1.5 * 1024 * 1024.
  for (auto [text, size] : {std::pair("1.5mb", 1572864), {"10 KB", 10240}, {"300b", 300}, {"300", 300}, {"x", 0}})
    EXPECT_EQ(Paster::sizeFormat(text), size);
  for (auto [size, text] :
       {std::pair(1536.0, "1.5KB"), {2048, "2KB"}, {1024, "1024B"}, {1048576, "1024KB"}, {1048577, "1MB"}})
    EXPECT_EQ(Paster::byteTrans(size), text);
  EXPECT_EQ(Paster::parseColor("#ff8800"), 0xff8800);
  EXPECT_EQ(Paster::parseColor("red"), 0);
}

TEST(Paster, ReplacesSplitsAndCompressesTexts) {
  EXPECT_EQ(Paster::stringCutReplace("小火苗儿", "水", 1, 2), "小水苗儿");
  // Found places don't overlap, and the rest is not searched again together with the new text.
  EXPECT_EQ(Paster::replace("aaa", "aa", "b"), "ba");
  EXPECT_TRUE(Paster::split("").empty());
  // The third argument turns the parts into whole numbers: the empty part becomes 0, and 3.7
  // becomes 3.
  EXPECT_EQ(Paster::split("1,,3.7", ",", 1), (Value::List{1, 0, 3}));
  EXPECT_EQ(Paster::base642s(Paster::s2base64("小火苗")), "小火苗");
  EXPECT_EQ(Paster::base642s("5bCP-54Gr6IuX"), "小火苗");  // not compressed, and with an invalid character
}

TEST(Calendar, CountsDaysInTheDisplayTimeZone) {
  Zone china(Calendar::TIMEOFFSET_CN);
  int64_t midnight = 1709568000'000 + 86400'000;  // 6 March, 00:00
  EXPECT_EQ(Calendar::getDayNumber(midnight), Calendar::getDayNumber(midnight - 1) + 1);
  EXPECT_EQ(Calendar::getDayNumber(midnight), Calendar::getDayNumber(midnight + 86399'000));
  // The argument and the result are both in milliseconds.
  EXPECT_EQ(Calendar::leftTomorrowSecond(midnight - 1000), 1000u);
  EXPECT_TRUE(Calendar::checkInDay(MORNING, 2024, 3, 5));
  EXPECT_FALSE(Calendar::checkInDay(MORNING, 2024, 3, 4));
  double second = 9 * 3600 + 7 * 60 + 3;
  EXPECT_TRUE(Calendar::checkInTime(second - 1, second + 1, MORNING));
  // Times are seconds since midnight, and the start itself is outside the range.
  EXPECT_FALSE(Calendar::checkInTime(second, second + 1, MORNING));
  EXPECT_EQ(Calendar::getDayArrayByMonth(2100, 2).size(), 29u);
  EXPECT_TRUE(Calendar::getDayArrayByMonth(2023, 13).empty());
  EXPECT_EQ(Calendar::getMonthInt("十一月"), 11);
}

TEST(Calendar, DaysLast23Or25HoursWhenTheClocksChange) {
  const char* before = std::getenv("TZ");
  // Copied because setenv() may make the pointer from getenv() invalid.
  std::string zone = before ? before : "";
  setenv("TZ", "EST5EDT,M3.2.0,M11.1.0", 1);
  tzset();
  // Local midnights on 10 March, 11 March and 3 November 2024. The clocks go forward on the first
  // day and back on the last, so adding a fixed 24 hours would be wrong on both.
  for (auto [midnight, hours] : {std::pair(1710046800, 23u), {1710129600, 24u}, {1730606400, 25u}})
    EXPECT_EQ(Calendar::leftTomorrowSecond(int64_t(midnight) * 1000), hours * 3600'000) << midnight;
  // A variable that wasn't set before must be removed, not set to an empty text. tzset() then
  // makes the C library read it again.
  before ? setenv("TZ", zone.c_str(), 1) : unsetenv("TZ");
  tzset();
}
