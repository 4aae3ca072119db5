/*
 * Checks that the game clock advances with the loop and that dates convert correctly in a fixed
 * time zone.
 */
#include "runtime/time/date.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <ctime>

#include "runtime/time/loop.h"

TEST(Date, FollowsTheGameLoopAndTheLocalTimeZone) {
  setNowMs(1'700'000'000'123);
  Loop::step(1000);
  EXPECT_EQ(nowMs(), 1'700'000'001'123);

  const char* before = std::getenv("TZ");
  // Copied, because setenv() may invalidate the pointer from getenv().
  std::string zone = before ? before : "";
  setenv("TZ", "CST-8", 1);
  tzset();
  auto local = localDate(1'700'000'000'999), utc = utcDate(1'700'000'000'999);
  // POSIX reverses the sign: "CST-8" is eight hours ahead of UTC.
  EXPECT_EQ(zoneOffsetMinutes(1'700'000'000'000), -480);
  EXPECT_EQ(utc.day * 100 + utc.hour, 1422);
  EXPECT_EQ(local.day * 100 + local.hour, 1506);
  EXPECT_EQ(local.weekday, 3);
  // Milliseconds are dropped: 999 becomes 000.
  EXPECT_EQ(fromLocalDate(local), 1'700'000'000'000);
  EXPECT_EQ(localDate(fromLocalDate({2024, 2, 30, 0, 0, 0, 0})).month, 3);
  EXPECT_EQ(utcDate(-1).year, 1969);
  before ? setenv("TZ", zone.c_str(), 1) : unsetenv("TZ");
  tzset();
}
