/*
 * Checks the scan timers and the trace lines of CT by reading the captured log.
 */
#include "framework/ct.h"

#include <gtest/gtest.h>

#include <thread>

#include "support/log_lines.h"

namespace {
struct Ledger {
  static void load(int) { CT::trace("rows", 12); }
};
}  // namespace

TEST(Tracer, MeasuresTimeAndLogsTheCaller) {
  LogLines log(LogLines::ALL);
  auto& lines = log.lines;
  // Scans nest: the inner one ends below its 10 ms limit and logs nothing, while the outer one
  // includes the sleep and is logged.
  CT::scan();
  std::this_thread::sleep_for(std::chrono::milliseconds(15));
  CT::scan();
  EXPECT_FALSE(CT::scan("inner", 10));
  EXPECT_TRUE(CT::scan("outer", 10));
  EXPECT_TRUE(CT::scan("nothing began"));
  EXPECT_EQ(lines.back(), "[scan] nothing began : 0 ms");
  EXPECT_EQ(lines.size(), 2u);

  Ledger::load(1);
  EXPECT_TRUE(lines.back().ends_with("Ledger/load()] rows 12")) << lines.back();
  CT::scanFunc<&Ledger::load>("t");
  EXPECT_TRUE(lines.back().ends_with("Ledger/load()")) << lines.back();
  ZorbSetting::traceMode = false;
  Ledger::load(1);
  EXPECT_EQ(lines.size(), 4u);
  ZorbSetting::traceMode = true;
}
