/*
 * Checks how paths are resolved inside named roots, how files and folders are written, copied and
 * removed, and how a key-value store lives on top of them. The fixture puts both roots into one
 * temporary folder and deletes it after each test. Failures arrive as exceptions, which a helper
 * turns into a comparable kind. The later tests kill a writing process and damage a stored file,
 * to show what is still readable afterwards.
 */
#include "runtime/system/file.h"

#include <gtest/gtest.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include "runtime/system/local_store.h"

namespace {
class Files : public testing::Test {
 protected:
  void SetUp() override {
    File::root("storage", folder_ + "/storage");
    File::root("app", folder_ + "/app");
    File::at(folder_).createFolder();
  }
  void TearDown() override { File::at(folder_).remove(); }
  // Returns the kind of the thrown FileError. If nothing is thrown the result is -1, which equals
  // none of the kinds the tests expect, so a missing failure is noticed.
  FileError::Kind failure(auto&& action) {
    try {
      action();
    } catch (const FileError& error) {
      return error.kind;
    }
    return FileError::Kind(-1);
  }
  // The process number in the name keeps test programs that run at the same time out of each
  // other's files.
  std::string folder_ = testing::TempDir() + "keeper-files-" + std::to_string(getpid());
};
}  // namespace

TEST_F(Files, RejectsPathsOutsideTheirRoot) {
  // Cuts off the temporary folder by its length, so the expected paths begin at the roots' own
  // folders.
  auto at = [&](const std::string& path) { return File::resolve(path).systemPath().substr(folder_.size()); };
  EXPECT_EQ(at("storage:/saves/x.dat"), "/storage/saves/x.dat");
  // Without a root's name the path belongs to "app". Empty and "." parts vanish, and "b/.."
  // cancels itself.
  EXPECT_EQ(at("/ui//a/./b/../c.png"), "/app/ui/a/c.png");
  EXPECT_EQ(at("app:/"), "/app");
  // "storage:/../app/x" would end in another valid root and is still refused. Backslashes separate
  // parts just as slashes do.
  for (std::string path : {"..", "storage:/../app/x", "a/../../b", "a\\..\\..\\b", "nowhere:/x", "storage:/..\\x"})
    EXPECT_EQ(failure([&] { File::resolve(path); }), FileError::REFUSED) << path;
  EXPECT_EQ(failure([&] { File::resolve("storage:/update").child("x/../../../etc/passwd"); }), FileError::REFUSED);
  // The length of 3 keeps the zero byte in the string, which would otherwise end after "a".
  EXPECT_EQ(failure([&] { File::resolve(std::string("a\0b", 3)); }), FileError::REFUSED);
}

TEST_F(Files, WritesReadsListsCopiesAndRemoves) {
  auto saves = File::resolve("storage:/saves"), a = saves.child("deep/a.txt");
  EXPECT_FALSE(a.exists());
  EXPECT_EQ(failure([&] { a.read(); }), FileError::MISSING);
  a.write("onetwo");
  EXPECT_EQ(a.read(), "onetwo");
  EXPECT_EQ(a.name() + " " + a.parent().name() + " " + a.relativeTo(saves), "a.txt deep deep/a.txt");
  // A path that isn't inside the given folder yields an empty string.
  EXPECT_EQ(saves.relativeTo(a), "");
  saves.copyTo(File::resolve("storage:/copy"));
  EXPECT_EQ(File::resolve("storage:/copy/deep/a.txt").read(), "onetwo");
  EXPECT_EQ(failure([&] { saves.copyTo(saves.child("deep/er")); }), FileError::REFUSED);
  EXPECT_EQ(failure([&] { saves.write("x"); }), FileError::IO);  // `saves` is a folder
  // The two entries are "saves" and "copy".
  EXPECT_EQ(saves.parent().list().size(), 2u);
  saves.remove();
  EXPECT_FALSE(saves.exists());
  EXPECT_EQ(failure([&] { saves.remove(); }), FileError::MISSING);
}

// A child process overwrites the file without pause until it is killed. The wait grows from 500 to
// 7549 microseconds over the 20 rounds, so the kill falls on different moments of a write. A
// reader must then find one of the two texts whole, never a mixture or a part.
TEST_F(Files, KeepsACompleteFileIfKilledWhileWriting) {
  auto file = File::resolve("storage:/save");
  std::string first(300000, 'a'), second(300000, 'b');
  file.write(first);
  for (int round = 0; round < 20; ++round) {
    auto child = fork();
    if (!child)
      for (;;) {
        file.write(second);
        file.write(first);
      }
    usleep(useconds_t(500 + round * 371));
    kill(child, SIGKILL);
    waitpid(child, nullptr, 0);
    auto now = file.read();
    ASSERT_TRUE(now == first || now == second) << now.size();
  }
  EXPECT_EQ(file.parent().list().size(), 1u);  // unfinished files aren't listed
}

TEST_F(Files, LocalStoreKeepsValuesAndRenamesDamagedFiles) {
  {
    auto store = LocalStore::open("site", "/game");
    auto team = Value::object({});
    team.set("ids", Value::List{1, "2"});
    store->set("team", team);
    team.set("ids", 0);  // must not change the store, which has its own copy
    store->set("gone", 1);
    store->remove("gone");
    EXPECT_EQ(LocalStore::open("site", "/game"), store);
    EXPECT_TRUE(store->flush());
  }
  // The test's own reference ended with the block above, so the next open() has to read what
  // flush() wrote.
  Singleton::clear();  // simulates a restart of the program
  EXPECT_EQ(LocalStore::open("site", "/game")->get("team").json(), R"({"ids":[1,"2"]})");
  // The same name without "/game" is a separate store.
  EXPECT_TRUE(LocalStore::open("site")->get("team").none());
  EXPECT_FALSE(LocalStore::open(""));
  EXPECT_FALSE(LocalStore::open("../../site"));

  auto file = File::resolve("storage:/store/game/site.store");
  auto bytes = file.read();
  // One flipped bit in the middle is enough for the file to count as damaged.
  bytes[bytes.size() / 2] ^= 1;
  file.write(bytes);
  Singleton::clear();
  auto store = LocalStore::open("site", "/game");
  EXPECT_TRUE(store->names().empty());
  store->set("a", 1);
  EXPECT_TRUE(store->flush());
  // The damaged bytes are kept unchanged under a new name, although a new store was saved under
  // the old one.
  EXPECT_EQ(File::resolve("storage:/store/game/site.store.damaged1").read(), bytes);
}
