// The main function of every test program.
#include <gtest/gtest.h>

#include <string>

#include "runtime/object.h"
#include "runtime/random.h"

// All of the class stands here. For a member that no test has compiled, the linker would take the first object of the
// library that has it, and with it half the game.
template class std::basic_string<char>;

int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  seedRandom(1);
  int status = RUN_ALL_TESTS();
  Singleton::clear();
  return status;
}
