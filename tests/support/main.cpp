// The main function of every test program.
#include <gtest/gtest.h>

#include "runtime/object.h"
#include "runtime/random.h"

int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  seedRandom(1);
  int status = RUN_ALL_TESTS();
  Singleton::clear();
  return status;
}
