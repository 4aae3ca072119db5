#include "runtime/system/storage_lock.h"

#include <fcntl.h>
#include <sys/file.h>

#include "runtime/system/file.h"
#include "support/headless.h"

using Storage = Headless;

TEST_F(Storage, BelongsToOneProgramWhichClearsAwayWhatKillsLeft) {
  auto folder = File::resolve("storage:/other");
  auto left = folder.child("store/save.123.~new"), save = folder.child("store/save");
  left.write("half");
  save.write("whole");
  int first = open(folder.systemPath().c_str(), O_RDONLY);
  ASSERT_EQ(flock(first, LOCK_EX), 0);
  EXPECT_THROW(StorageLock::take(folder.systemPath()), std::runtime_error);
  EXPECT_TRUE(left.exists()) << "the first program may be writing it";
  close(first);
  StorageLock::take(folder.systemPath());
  EXPECT_FALSE(left.exists());
  EXPECT_TRUE(save.exists());
}
