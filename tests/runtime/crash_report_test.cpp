/*
 * Crashes child processes on purpose and checks the report, first on stderr and then in a saved
 * file.
 */
#include "runtime/system/crash_report.h"

#include <gtest/gtest.h>

#include <fstream>
#include <sstream>

// support/main.cpp switches crash reports on; sanitizers print their own. The test expects the next line to be line 9.
[[gnu::noinline]] static void writeTo(volatile int* place) { *place = 1; }

TEST(CrashReport, NamesTheCrashedLineAndTheCallStack) {
  // volatile hides the address from the optimiser, so the write really happens at run time.
  static volatile uintptr_t nowhere = 8;
  EXPECT_DEATH(writeTo(reinterpret_cast<int*>(nowhere)), "writeTo.*crash_report_test.cpp:9(.|\n)*TestBody");
}

TEST(CrashReport, IsAlsoSavedForPlayersWithoutATerminal) {
  auto file = testing::TempDir() + "crash_report_test.txt";
  // EXPECT_DEATH runs this in a child process, so only the file outlives it. The second death must
  // replace the first report.
  auto die = [&] {
    saveCrashReports(file);
    abort();
  };
  for (int times = 0; times < 2; ++times) EXPECT_DEATH(die(), "Aborted");
  std::stringstream saved;
  saved << std::ifstream(file).rdbuf();
  EXPECT_TRUE(saved.str().starts_with("Aborted in CrashReport.IsAlsoSaved")) << saved.str();
  EXPECT_NE(saved.str().find("TestBody"), std::string::npos);
  EXPECT_EQ(saved.str().find("Aborted", 1), std::string::npos) << "only the latest report is kept";
  remove(file.c_str());
}
