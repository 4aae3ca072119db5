/*
 * Checks that saved values and files survive on disk. Saver keeps named values under a site, and
 * the calls ending in Auto use the site set by the fixture; FileTools writes, finds and backs up
 * files below the application's storage directory. restart() clears the singletons between saving
 * and reading, so a value that is read afterwards must come from the disk.
 */
#include "ui/io/saver.h"

#include <sys/stat.h>

#include "framework/data/serializer.h"
#include "framework/data/vu_object.h"
#include "runtime/pixels/bitmap.h"
#include "runtime/time/date.h"
#include "support/headless.h"
#include "support/loopback_server.h"
#include "ui/io/file_tools.h"

// FIELDS names what toObject() writes and what is read back. The type is registered with
// Serializer before a stored value is turned into a SavedSetting again.
struct SavedSetting : VuObject {
  int quality = 3;
  bool openBgm = true;
  FIELDS(VuObject, quality, openBgm)
};

namespace {
class Saves : public Headless {
 protected:
  Saves() { Saver::setGlobalSite("game"); }
  ~Saves() override {
    // Mode and path are static, so they are put back for the next test.
    Saver::autoMode(1);
    Saver::GLOBAL_PATH = "/";
  }
  void restart() { Singleton::clear(); }  // loses everything that isn't on disk
};
}  // namespace

TEST_F(Saves, ValuesAndRecordsSurviveARestart) {
  Serializer::regist<SavedSetting>();
  auto setting = make<SavedSetting>();
  // Differs from the default of 3, so reading 1 proves that the value was stored.
  setting->quality = 1;
  EXPECT_TRUE(Saver::saveAuto("setting", setting->toObject()));
  Saver::saveAuto("gone", 5);
  Saver::removeAuto("gone");
  Saver::save("other", "a", 1);
  Saver::save("other", "b", 2);
  restart();
  auto back = VuObject::readVuObj(Saver::getAuto("setting")).as<SavedSetting>();
  ASSERT_TRUE(back);
  EXPECT_EQ(back->quality, 1);
  EXPECT_TRUE(Saver::getAuto("gone").none());
  // The site is exported, removed and imported again; equal JSON shows that nothing was lost or
  // added.
  auto all = Saver::exportDataAuto();
  Saver::remove("game");
  EXPECT_TRUE(Saver::getAuto("setting").none());
  Saver::importDataAuto(all);
  EXPECT_EQ(Saver::exportDataAuto().json(), all.json());
  // Removes one name of the site; the other name keeps its value.
  Saver::remove("other", "/", "a");
  EXPECT_TRUE(Saver::get("other", "a").none());
  EXPECT_EQ(Saver::get("other", "b"), 2);
  // With an empty site nothing can be saved, and saveAuto() says so by returning false.
  Saver::setGlobalSite("");
  EXPECT_FALSE(Saver::saveAuto("setting", 1));
}

TEST_F(Saves, FileModeKeepsAFileForEachName) {
  Saver::autoMode(2);
  Saver::saveAuto("a", Value::List{1});
  auto file = FileTools::applicationStorageDirectory().child("a");
  EXPECT_TRUE(file.exists());
  EXPECT_EQ(Saver::getAuto("a").json(), "[1]");
  // An unreadable file counts as no value. The next save moves it aside as "a.damaged1" before it
  // writes, so the old bytes aren't lost.
  file.write("damaged");
  EXPECT_TRUE(Saver::getAuto("a").none());
  Saver::saveAuto("a", 2);
  EXPECT_EQ(file.parent().child("a.damaged1").read(), "damaged");
  Saver::removeAuto("a");
  // Removing a name that is already gone must do no harm.
  Saver::removeAuto("a");
  EXPECT_FALSE(file.exists());
  // A name that leads out of the storage directory is refused.
  EXPECT_FALSE(Saver::saveAuto("../a", 2));
}

TEST_F(Saves, FileToolsWriteFindAndBackUpFiles) {
  auto root = FileTools::applicationStorageDirectory();
  // The folders a and a/hidden don't exist yet and are made on the way.
  FileTools::silentSaveTextFile(root, "text", "a/hidden/b.txt");
  FileTools::silentSaveObject(root, Value::object({{"v", 1}}), "a/c.json");
  FileTools::silentSavePNGFile(root.child("a/d.png"), Bitmap(2, 2));
  EXPECT_EQ(FileTools::readFileObject(root.child("a/c.json"))["v"], 1);
  EXPECT_EQ(FileTools::findAllFile(root).size(), 3u);
  // The texts are exclusions: "hidden" drops b.txt by its folder and "d." drops d.png, so c.json
  // remains.
  EXPECT_EQ(FileTools::findAllFile(root.child("a"), {"hidden", "d."}).size(), 1u);
  EXPECT_TRUE(FileTools::containsFile(root, root.child("a/c.json")));

  // With the clock set, both backups fall into the same minute, yet the second must not overwrite
  // the first. In the name, hour and minute are padded to two digits, month and day aren't.
  setNowMs(fromLocalDate({2024, 3, 5, 9, 7, 0, 0}));
  for (int i = 0; i < 2; ++i) FileTools::bakFile(root.child("a/c.json"), root, "x");
  auto backups = root.child("autoBackupFiles").list();
  ASSERT_EQ(backups.size(), 2u);
  EXPECT_EQ(backups[0].name().substr(0, 31), "c.json.x.bak_2024_3_5_09_07_0");
}

// The desktop's file dialog is a separate program. The test replaces that program with a script.
TEST_F(Saves, FileDialogsRememberTheLastFolder) {
  auto root = FileTools::applicationStorageDirectory();
  auto program = root.child("bin/zenity");
  // The script writes its arguments to `asked`, then prints a path as the user's choice.
  program.write("#!/bin/sh\necho \"$@\" > " + root.systemPath() + "/asked\necho " + root.systemPath() +
                "/chosen/a.txt\n");
  chmod(program.systemPath().c_str(), 0755);
  std::string path = getenv("PATH");
  // The script's folder comes first, so it is found before an installed program of that name.
  setenv("PATH", (program.parent().systemPath() + ":" + path).c_str(), 1);

  struct Chooser : Object {
    std::string chosen;
    // Reads the file during the callback, so the text must have been written by then.
    void take(const File& file) { chosen = file.read(); }
  };
  auto chooser = make<Chooser>();
  FileTools::viewSaveStringFile(nullptr, on<&Chooser::take>(chooser.get()), "saved", "new.txt", "flag");
  // The dialog runs on its own, so the answer comes after the call has returned.
  EXPECT_EQ(chooser->chosen, "");
  EXPECT_TRUE(waitUntil([&] { return !chooser->chosen.empty(); }));
  EXPECT_EQ(chooser->chosen, "saved");
  EXPECT_EQ(Saver::getAuto("flag_WIXSave"), root.systemPath() + "/chosen");

  chooser->chosen = "";
  // The same flag makes this open dialog start in the folder that the save dialog stored.
  FileTools::viewFile(nullptr, on<&Chooser::take>(chooser.get()), "flag", "title", {FileTools::filterImg});
  EXPECT_TRUE(waitUntil([&] { return !chooser->chosen.empty(); }));
  auto asked = root.child("asked").read();
  EXPECT_NE(asked.find("--filename=" + root.systemPath() + "/chosen/"), asked.npos) << asked;
  EXPECT_NE(asked.find("*.jpg *.gif *.png"), asked.npos) << asked;
  setenv("PATH", path.c_str(), 1);
}
