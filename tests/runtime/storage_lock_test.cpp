/*
 * Checks that a storage folder is used by one program at a time, and that files and folders with
 * wrong permissions are repaired or reported by name. Most tests call StorageLock::take() directly
 * on a folder of their own; one goes through Application::start(). The test of permissions must
 * run as an ordinary user, since root could open the files regardless of their mode.
 */
#include "runtime/system/storage_lock.h"

#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include "runtime/system/file.h"
#include "support/headless.h"

namespace {
struct Storage : Headless {
  File folder = File::resolve("storage:/other");
};

// Root may write everywhere. If the test runs as root, it becomes an ordinary user and the owner of `folder` while this
// object exists.
class UnprivilegedUser {
 public:
  // The folder changes its owner first, because only root may do that. The saved user ID stays 0,
  // which is what allows the destructor to become root again.
  explicit UnprivilegedUser(const File& folder) {
    constexpr uid_t NOBODY = 65534;
    if (!wasRoot_) return;
    EXPECT_EQ(chown(folder.systemPath().c_str(), NOBODY, gid_t(-1)), 0);
    EXPECT_EQ(setresuid(NOBODY, NOBODY, 0), 0);
  }
  ~UnprivilegedUser() { EXPECT_EQ(wasRoot_ ? setresuid(0, 0, 0) : 0, 0); }

 private:
  // Remembered from before the change, as getuid() returns the new user afterwards.
  const bool wasRoot_ = getuid() == 0;
};
}  // namespace

TEST_F(Storage, IsLockedByOneProgramThatDeletesUnfinishedFiles) {
  auto left = folder.child("store/save.123.~new"), save = folder.child("store/save");
  left.write("half");
  save.write("whole");
  // A lock taken with flock() belongs to the opened file, so a second open() of the folder
  // conflicts with it even within one process. This lets the test play both programs. Closing the
  // descriptor releases the lock.
  int first = open(folder.systemPath().c_str(), O_RDONLY);
  ASSERT_EQ(flock(first, LOCK_EX), 0);
  EXPECT_THROW(StorageLock::take(folder.systemPath()), StorageError);
  EXPECT_TRUE(left.exists()) << "the first program may still be writing this file";
  close(first);
  StorageLock::take(folder.systemPath());
  EXPECT_FALSE(left.exists());
  EXPECT_TRUE(save.exists());
}

TEST_F(Storage, TheErrorNamesTheFolderThatCantBeCreated) {
  // No folder can be created within /proc, not even by root.
  setenv("XDG_DATA_HOME", "/proc/none", 1);
  try {
    Application::start({.window = false});
    ADD_FAILURE() << "started without a storage folder";
  } catch (const StorageError& error) {
    EXPECT_EQ(error.path, "/proc/none/keeper/");
  }
  unsetenv("XDG_DATA_HOME");
}

TEST_F(Storage, RepairsReadOnlyDatabasesAndReportsUnreadableFiles) {
  // The user must own the parent, too, to be able to create the folder in it.
  UnprivilegedUser player(folder.parent());
  if (access(folder.parent().systemPath().c_str(), X_OK) != 0)
    GTEST_SKIP() << "root's TMPDIR isn't accessible to other users";
  auto allow = [](const File& file, mode_t mode) { EXPECT_EQ(chmod(file.systemPath().c_str(), mode), 0); };
  // Returns the message of the failure, or an empty text if the folder could be locked.
  auto start = [&]() -> std::string {
    try {
      StorageLock::take(folder.systemPath());
      return "";
    } catch (const std::runtime_error& failure) {
      return failure.what();
    }
  };
  auto world = folder.child("server/world.sqlite"), backup = folder.child("server/backup.sqlite");
  // Each file is usable again before the next one is tried, so the error can only name the current
  // one. Mode 0 must stop the start, while 0444 must not, and the content has to survive.
  for (auto& file : {folder.child("server/account"), folder.child("store/site.store"), world}) {
    file.write("keeper");
    allow(file, 0);
    EXPECT_TRUE(start().starts_with("The game may not use " + file.systemPath() + ". ")) << start();
    allow(file, 0444);
    EXPECT_EQ(start(), "");
    EXPECT_EQ(file.read(), "keeper");
  }
  EXPECT_EQ(access(world.systemPath().c_str(), W_OK), 0) << "the game writes to this file, so it needs the permission";
  auto copy = folder.child("server/copy.sqlite");
  // Unlike the files above, these copies don't prevent the start when they are unreadable.
  for (auto& spare : {backup, copy}) {
    spare.write("spare");
    allow(spare, 0);
    EXPECT_EQ(start(), "") << spare.name();
  }
  allow(copy, 0444);
  EXPECT_EQ(start(), "");
  EXPECT_EQ(access(copy.systemPath().c_str(), W_OK), 0) << "the player can write to the copy, too";
  // With 0500 the folder can be read and entered, but no file can be created in it.
  allow(world.parent(), 0500);
  EXPECT_TRUE(start().starts_with("The game may not use " + world.parent().systemPath() + ". ")) << start();
  // Files can be deleted only from a folder that is writable.
  allow(world.parent(), 0700);
}
