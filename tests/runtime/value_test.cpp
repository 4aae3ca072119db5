#include "runtime/value.h"

#include <gtest/gtest.h>

TEST(Value, FindsByPositionAndByNumber) {
  auto v = Value::parse(R"({"2":["a","b"]})");
  EXPECT_EQ(v[2][1].text(), "b");
  EXPECT_TRUE(v[2][2].none());
  EXPECT_TRUE(v[2][-1].none());
  EXPECT_TRUE(v[1][0].none());
}
