/*
 * Checks the minimum version that an update shelf hands out with its list, by writing different
 * lists to storage and reading each back through the shelf.
 */
#include "server/update_shelf.h"

#include "runtime/core/value.h"
#include "support/headless.h"

using Shelf = Headless;

TEST_F(Shelf, NoListSendsFilesToBuildsThatCantReadThem) {
  UpdateShelf shelf(File::resolve("storage:/updates"));
  auto oldest = [&](const std::string& list) {
    File::resolve("storage:/updates").child(UpdateShelf::LIST).write(list);
    return Value::parse(shelf.get(UpdateShelf::LIST).value(), "the list")["minVer"].num();
  };
  // A minimum of 1 is raised to OLDEST_READER, as is a missing one, while 2.5 passes unchanged.
  EXPECT_EQ(oldest(R"({"files": [], "ver": 3, "minVer": 1})"), UpdateShelf::OLDEST_READER);
  EXPECT_EQ(oldest(R"({"files": [], "ver": 3})"), UpdateShelf::OLDEST_READER);
  EXPECT_EQ(oldest(R"({"files": [], "ver": 3, "minVer": 2.5})"), 2.5);
  auto installed = Value::parse(File::resolve("app:/version.json").read(), "the build")["version"].num();
  EXPECT_LE(UpdateShelf::OLDEST_READER, installed);  // or the newest build would be turned away, too
}
