// The main function of every test program.
#include <gtest/gtest.h>

#include <cstdlib>

#include "runtime/core/object.h"
#include "runtime/core/random_source.h"
#include "runtime/system/crash_report.h"

int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  reportCrashes([] {
    auto test = testing::UnitTest::GetInstance()->current_test_info();
    return test ? test->test_suite_name() + std::string(".") + test->name() : "no test";
  });
  seedRandom(1);
  // Sets a proxy that doesn't exist. Some players have a proxy, and requests to the game's own server on their machine
  // must not go through it.
  for (auto name : {"http_proxy", "all_proxy"}) setenv(name, "http://127.0.0.1:9", true);
  for (auto name : {"no_proxy", "NO_PROXY"}) unsetenv(name);
  int status = RUN_ALL_TESTS();
  Singleton::clear();
  return status;
}
