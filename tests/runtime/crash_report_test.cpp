#include <gtest/gtest.h>

// support/main.cpp switches crash reports on; sanitizers print their own. The test expects the next line to be line 4.
[[gnu::noinline]] static void writeTo(volatile int* place) { *place = 1; }

TEST(CrashReport, NamesTheBrokenLineAndTheWayThere) {
  static volatile uintptr_t nowhere = 8;
  EXPECT_DEATH(writeTo(reinterpret_cast<int*>(nowhere)), "writeTo.*crash_report_test.cpp:4(.|\n)*TestBody");
}
