#include <gtest/gtest.h>

// The main function of the tests has asked for the reports; under a sanitizer it brings its own.
[[gnu::noinline]] static void writeTo(volatile int* place) { *place = 1; }

TEST(CrashReport, NamesTheBrokenLineAndTheWayThere) {
  static volatile uintptr_t nowhere = 8;
  EXPECT_DEATH(writeTo(reinterpret_cast<int*>(nowhere)), "writeTo.*crash_report_test.cpp:4(.|\n)*TestBody");
}
