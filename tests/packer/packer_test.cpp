// The packer with a small content folder of its own: what it packs again after a change, and what must not get lost.
#include "launcher/main_program.h"
#include "packer/steps.h"
#include "runtime/core/codec.h"
#include "runtime/display/art.h"
#include "runtime/display/clip.h"
#include "runtime/system/file.h"
#include "runtime/time/date.h"
#include "support/headless.h"
#include "ui/resources/qel_cryptor.h"
#include "workshop/svg/svg_reader.h"

namespace fs = std::filesystem;

// Every run uses a new Packer on the same three folders below the root: content, out and store.
// Whatever one run knows of an earlier one therefore comes from the disk.
class Packing : public Headless {
 protected:
  using Names = std::vector<std::string>;

  // The drawings depend on each other in a chain: the bag uses the badge, the badge the star, and
  // the star the ray. The mail uses only the dot.
  Packing() {
    parts("red");
    draw("bag/ui.Bag", "<use href='kit.Badge'/>");
    draw("kit/kit.Badge", "<use href='#star'/>");
    draw("mail/ui.Mail", "<use href='#dot'/>");
  }
  void draw(const std::string& name, const std::string& inside) {
    File::at(root / "content/art" / (name + ".svg")).write("<svg>" + inside + "</svg>");
  }
  // Only the colour of the ray varies, so a change here concerns the bag and the badge, but not
  // the mail.
  void parts(const std::string& starColour) {
    draw("parts/all",
         "<defs><circle id='dot' r='2'/><g id='star'><use href='#ray'/></g><rect id='ray' width='9' "
         "height='9' fill='" +
             starColour + "'/></defs>");
  }
  // Sets the time of all packed files back by an hour, packs, and lists those with another time. A
  // deleted package doesn't appear in the list. The number of faults is kept for the caller.
  Names pack() {  // returns the packages that were written
    auto old = fs::file_time_type::clock::now() - std::chrono::hours(1);
    for (auto& file : File::at(root / "out/ui").list()) fs::last_write_time(file.systemPath(), old);
    Packer packer(root / "content", root / "out", root / "store");
    SvgReader reader(root / "content/art");
    packer.run("art", {}, [&](Packer& p) { packArtFolders(p, reader); });
    faults = packer.finish();
    Names written;
    for (auto& file : File::at(root / "out/ui").list())
      if (fs::last_write_time(file.systemPath()) != old) written.push_back(file.name());
    return written;
  }

  fs::path root = File::resolve("storage:/project").systemPath();
  int faults = 0;
};

TEST_F(Packing, RepacksOnlyWhatAChangeAffects) {
  EXPECT_EQ(pack(), (Names{"bag", "catalogue.txt", "kit", "mail"}));
  EXPECT_EQ(pack(), Names{});
  parts("blue");
  // The mail isn't packed again, since it doesn't use the ray, and the catalogue stays because the
  // classes are the same.
  EXPECT_EQ(pack(), (Names{"bag", "kit"})) << "both classes use the part indirectly";
  fs::remove(root / "out/ui/kit");
  EXPECT_EQ(pack(), Names{"kit"});
  // The file exists but its content is wrong, so looking only for missing files wouldn't be
  // enough.
  File::at(root / "out/ui/mail").write("damaged");
  EXPECT_EQ(pack(), Names{"mail"});
  fs::remove_all(root / "content/art/mail");
  // No step made this file, so the next run has to remove it, along with the package whose drawing
  // is gone.
  File::at(root / "out/data/left").write("by an interrupted run");
  EXPECT_EQ(pack(), Names{"catalogue.txt"});
  EXPECT_FALSE(fs::exists(root / "out/ui/mail"));
  EXPECT_FALSE(fs::exists(root / "out/data/left"));
  EXPECT_EQ(faults, 0);
}

TEST_F(Packing, ReportsErrorsOncePerRunUntilTheyAreFixed) {
  // The second run finds nothing changed and must still report the fault. A faulty result may not
  // be taken for a finished one.
  auto twice = [&](int expected) {
    for (int run = 0; run < 2; ++run) {
      pack();
      EXPECT_EQ(faults, expected);
    }
  };
  // Both the bag and the badge use the ray with the invalid colour, yet it counts as one fault.
  parts("no colour");
  twice(1);
  draw("parts/all", "<defs><oops<circle id='dot' r='2'/><g id='star'/></defs>");
  twice(1);
  parts("red");
  twice(0);
}

TEST_F(Packing, ReportsMissingResourcesAndInvalidVersions) {
  for (auto name : {"settings.json", MainProgram::PLAIN}) File::at(root / "content" / name).write("{}");
  File::at(root / "content/version.json").write(R"({"version": 1.06})");
  fs::create_directories(root / "content/tables");
  File::at(root / "content/config.xml").write("<config><resource src='ui/mail'/></config>");
  // The art is packed first, because the configuration names a package and the check needs to know
  // which ones exist.
  auto faultsOfConfig = [&] {
    Packer packer(root / "content", root / "out", root / "store");
    SvgReader reader(root / "content/art");
    packer.run("art", {}, [&](Packer& p) { packArtFolders(p, reader); });
    packer.run("config", {}, packConfig);
    return packer.finish();
  };
  EXPECT_EQ(faultsOfConfig(), 0);
  fs::rename(root / "content/art/mail", root / "mail");
  // config.xml itself is unchanged. The fault comes from the missing package, so a stored result
  // of the configuration may not hide it.
  EXPECT_EQ(faultsOfConfig(), 1);
  EXPECT_EQ(faultsOfConfig(), 1);
  fs::rename(root / "mail", root / "content/art/mail");
  EXPECT_EQ(faultsOfConfig(), 0);
  // The first text lacks its closing brace, the second gives the version as a string instead of a
  // number.
  for (auto version : {"{\"version\": 1.07", R"({"version": "1.07"})"}) {
    File::at(root / "content/version.json").write(version);
    EXPECT_EQ(faultsOfConfig(), 1) << version;
  }
}

TEST_F(Packing, ReportsInvalidTranslationsAndPlaceholders) {
  auto faultsOf = [&](const std::string& row) {
    File::at(root / "content/texts/lang.xml").write("<langs>" + row + "</langs>");
    Packer packer(root / "content", root / "out", root / "store");
    packer.run("texts", {}, packTexts);
    return packer.finish();
  };
  // A translation may change the order of the placeholders, but must have the same ones.
  EXPECT_EQ(faultsOf("<lang chs='{0}天{num}次' cht='{num}次{0}天'/>"), 0);
  // In order: a misspelt placeholder, a missing one, an empty translation, a misspelt attribute, a
  // missing original, a text listed twice, a misspelt element, and bytes that aren't valid UTF-8.
  // Each must give exactly one fault.
  for (auto row :
       {"<lang chs='{0}天{num}次' cht='{0}天{nun}次'/>", "<lang chs='{0}天' cht='天'/>", "<lang chs='孵化' cht=''/>",
        "<lang chs='孵化' chT='孵化'/>", "<lang cht='孵化'/>", "<lang chs='天' cht='天'/><lang chs='天' cht='天'/>",
        "<land chs='孵化' cht='孵化'/>", "<lang chs='\xb7\xf5\xbb\xaf' cht='\xb7\xf5\xbb\xaf'/>"})
    EXPECT_EQ(faultsOf(row), 1) << row;
}

TEST_F(Packing, IgnoresBackupFilesAndReportsUnusableTables) {
  // The files are written one after another and stay, so the expected faults add up. The backups
  // and the file in the subfolder change nothing; item.csv is the first fault, because it names
  // the same table as item.json.
  struct {
    const char *name, *text;
    int faults, tables;
  } files[] = {{"item.json", R"({"datas": {"1": {"num": 1}, "2": {"num": 1}}})", 0, 1},
               {".item.json.swp", "b0VIM", 0, 1},
               {"item.json~", "{}", 0, 1},
               {"#item.json#", "{}", 0, 1},
               {".~lock.item.csv#", "", 0, 1},
               {"old/item.json", "{}", 0, 1},
               {"item.csv", "1,2", 1, 1},
               {"stage.json", R"({"datas": [{"id": "1"}, {"id": "2", "more": [{"id": "1"}, {"id": "1"}]}]})", 1, 2},
               {"stage.json", R"({"datas": [{"id": "1"}, {"id": "1"}]})", 2, 2},
               {"item.json", "{\"datas\": {\"1\": {},\n\"1\": {}}}", 3, 2},
               {"words.txt", "\xb7\xf5,", 4, 2}};
  File::at(root / "content/settings.json").write(R"({"textKey": "key"})");
  for (auto& [name, text, expected, tables] : files) {
    // A name that appears again replaces the earlier file. The first stage.json repeats an id only
    // in a nested list, which is allowed, while the second does so at the top.
    File::at(root / "content/tables" / name).write(text);
    Packer packer(root / "content", root / "out", root / "store");
    packer.run("tables", {}, packTables);
    EXPECT_EQ(int(packer.files().size()), tables) << name;
    EXPECT_EQ(packer.finish(), expected) << name;
  }
}

TEST_F(Packing, ReportsQuestsThatCantBeAcceptedAndMissingGlyphs) {
  // Writes a story and a quest of the given type that starts with it. The second quest has no
  // story and must not be reported.
  auto faultsOf = [&](const std::string& story, const char* type = "2") {
    File::at(root / "content/stories/project.json").write("{}");
    File::at(root / "content/stories/a.story").write(story);
    File::at(root / "content/tables/task_info.json")
        .write(R"({"datas": {"1": {"type": )" + std::string(type) +
               R"(, "startStep": {"position": "city1", "story": "a"}}, "2": {"startStep": {"name": "b"}}}})");
    Packer packer(root / "content", root / "out", root / "store");
    packer.run("stories", {}, packStories);
    return packer.finish();
  };
  // The story can only end in a refusal, so a player could never accept this quest.
  EXPECT_EQ(faultsOf("; Yes?\n: …\nevent false"), 1);
  EXPECT_EQ(faultsOf("; Yes?\n: …\nevent false", "5"), 0) << "bonds are accepted unless declined";
  // One answer leads to the end without acceptance and the other to "event true", which is enough.
  EXPECT_EQ(faultsOf("? No -> end\n? Yes -> yes\nend\n[yes]\nevent true"), 0);
  EXPECT_EQ(faultsOf("event true\n? No -> no\n? Yes -> yes\n[yes]\n: …\n[no]\nevent false"), 1)
      << "the answer \"Yes\" continues into the other branch, because its \"end\" is missing";
  // The cake stands in a line that begins with a semicolon, which isn't checked for glyphs.
  EXPECT_EQ(faultsOf("event true\n; \U0001F382\n: ♪"), 0);
  // Here it is in a spoken line and counts, as does the heart followed by a variation selector.
  EXPECT_EQ(faultsOf("event true\n: \U0001F382\n: ♥\uFE0F"), 2);
}

TEST_F(Packing, UpdatesDatesWithoutAYearEveryYear) {
  File::at(root / "content/settings.json").write(R"({"textKey": "key"})");
  File::at(root / "content/tables/activity_info.json").write(R"({"timeeggEndTime": "12/31"})");
  // The table stays the same and only the clock moves on. The result stored in 2027 must not be
  // used again in 2028.
  auto packedIn = [&](int year) {
    setNowMs(fromLocalDate({year, 3, 1, 12, 0, 0, 0}));
    Packer packer(root / "content", root / "out", root / "store");
    packer.run("tables", {}, packTables);
    packer.finish();
    return QELCryptor::jsonDecodeHandler(Packer::read(root / "out" / *packer.files().begin()))["timeeggEndTime"].big();
  };
  // The last second of 31 December 2027 in the time zone UTC+8. The next value is 31622400 seconds
  // later, which is 366 days, since 2028 is a leap year.
  EXPECT_EQ(packedIn(2027), 1830268799);
  EXPECT_EQ(packedIn(2028), 1861891199);
}

TEST_F(Packing, ReportsPicturesOfTheWrongSize) {
  File::at(root / "content/texts/lang.xml").write("<langs/>");
  // The required size depends on the name: 640 by 1136 is right for a stage but wrong for a
  // battle.
  struct {
    const char *name, *size;
    int faults;
  } pictures[] = {{"bg/bg_stage_1.jpg", "640 1136", 0},   {"bg/bg_stage_1.jpg", "640 960", 1},
                  {"bg/bg_stage_1.jpg", "1080 1136", 1},  {"bg/bg_lake.jpg", "720 1136", 0},
                  {"bg/bg_battle_1.jpg", "1080 1656", 0}, {"bg/bg_battle_1.jpg", "640 1136", 1}};
  for (auto& [name, size, expected] : pictures) {
    // Leaves only one picture per round, so that each fault belongs to the picture named in the
    // message.
    fs::remove_all(root / "content/pictures");
    File::at(root / "content/pictures" / (std::string(name) + ".svg"))
        .write("<svg viewBox='0 0 " + std::string(size) + "'/>");
    Packer packer(root / "content", root / "out", root / "store");
    SvgReader reader(root / "content/art");
    packer.run("pictures", {}, [&](Packer& p) { packPictures(p, reader); });
    EXPECT_EQ(packer.finish(), expected) << name << " " << size;
  }
}

TEST_F(Packing, StopsWithAnErrorIfTheStoreIsntWritable) {
  // A file stands where the folder should be, so nothing can be stored. The message must name this
  // path, so that the user knows what is in the way.
  File::at(root / "store").write("a file in its place");
  Packer packer(root / "content", root / "out", root / "store");
  SvgReader reader(root / "content/art");
  try {
    packer.run("art", {}, [&](Packer& p) { packArtFolders(p, reader); });
    ADD_FAILURE() << "packing continued without a store";
  } catch (const Packer::FatalError& error) {
    EXPECT_NE(std::string(error.what()).find((root / "store").string()), std::string::npos) << error.what();
  }
}

TEST_F(Packing, DeletesOnlyItsOwnFiles) {
  auto letter = File::at(root / "home/letter.txt");
  letter.write("written for weeks");
  // A folder that holds files of others is refused as the output already by the constructor,
  // before anything can be deleted.
  EXPECT_THROW(Packer(root / "content", root / "home", root / "store"), Packer::FatalError);

  auto yearsAgo = fs::file_time_type::clock::now() - std::chrono::days(999);
  // The name is a hash like those of stored results. Both files are equally old, so the name alone
  // decides that this one is deleted and the letter is kept.
  auto result = File::at(root / "home" / md5("a job"));
  result.write("");
  for (auto& file : {letter, result}) fs::last_write_time(file.systemPath(), yearsAgo);
  Packer(root / "content", root / "out", root / "home").finish();
  EXPECT_TRUE(letter.exists());
  EXPECT_FALSE(result.exists());

  { Packer interrupted(root / "content", root / "new", root / "store"); }
  // The run before ended without finish(), but has already marked the folder as its own. Otherwise
  // this file would make the next constructor throw, as for the home folder above.
  File::at(root / "new/ui/bag").write("packed before the interruption");
  EXPECT_EQ(Packer(root / "content", root / "new", root / "store").finish(), 0);
}

TEST_F(Packing, ReportsGiftPicturesThatDifferFromTheRewards) {
  auto write = [&](const char* name, const char* text) { File::at(root / name).write(text); };
  write("content/tables/boss_info.json", R"({"boss":{"1":{"rewardImg":"data/img/boss/reward_1.png"}}})");
  write("content/tables/activity_info.json",
        R"({"dailyCheck":{"0":{"money":500},"1":{"rewards":[{"items":[{"name":"20001,3,3"}]}]}}})");
  // The first day belongs to entry "0" of the table and shows its 500 coins; the second belongs to
  // entry "1" and shows the number 3 of its item.
  write("content/pictures/days.svg", "<svg><g id='day1'><text>×500</text></g><g id='day2'><text>×3</text></g></svg>");
  auto faultsWith = [&](const char* reward, const char* row) {
    write("content/tables/house_rules.json",
          (R"({"boss":{"byDamage":[{"damage":15000,"reward":)" + std::string(reward) + "}]}}").c_str());
    write("content/pictures/boss/reward_1.png.svg", (std::string("<svg><g>") + row + "</g></svg>").c_str());
    Packer packer(root / "content", root / "out", root / "store");
    packer.run("gift pictures", {}, checkGiftPictures);
    return packer.finish();
  };
  // Matches the first reward: 1.5 万 is 15000 damage, the gem with ×5 stands for "ke":5, and item7
  // with ×2 for two items of type 7.
  auto row = "<text>伤害满 1.5 万</text><use href='#gem'/><text>×5</text><use href='#item7'/><text>×2</text>";
  EXPECT_EQ(faultsWith(R"({"ke":5,"items":[{"type":7,"num":2}]})", row), 0);
  // Each of the next three calls differs in one point: the number of gems, the type of the item,
  // and an item that is drawn but not given.
  EXPECT_EQ(faultsWith(R"({"ke":6,"items":[{"type":7,"num":2}]})", row), 1);
  EXPECT_EQ(faultsWith(R"({"ke":5,"items":[{"type":8,"num":2}]})", row), 1);
  EXPECT_EQ(faultsWith(R"({"ke":5})", row), 1);
  // The second day now shows 4 where the table gives 3.
  write("content/pictures/days.svg", "<svg><g id='day1'><text>×500</text></g><g id='day2'><text>×4</text></g></svg>");
  EXPECT_EQ(faultsWith(R"({"ke":5,"items":[{"type":7,"num":2}]})", row), 1);
}

TEST_F(Packing, PacksTheMonsterMoodsThatStoriesUse) {
  // The sad mood has a face of its own, the calm one is the plain drawing, and the angry one is
  // missing. The happy face is drawn but used by no story, so no picture of it is made.
  File::at(root / "content/stories/a.story").write("left 1_sad\nleft 1_calm\nleft 1_angry");
  File::at(root / "content/art/monsters/monster.Pip.svg").write(R"(
    <svg type="1" labels="1:egg 2:young 3:young-walk 4:stand 5:walk 6:ready 7:strike 8:cast"><defs>
      <rect id="face" width="30" height="20" fill="red"/>
      <rect id="face-sad" x="10" y="-5" width="10" height="25" fill="blue"/>
      <use id="face-happy" href="#face-calm" x="9"/>
    </defs><use href="#face"/></svg>)");
  Packer packer(root / "content", root / "out", root / "store");
  SvgReader reader(root / "content/art");
  packer.run("monsters", {}, [&](Packer& p) { packMonsters(p, reader); });
  EXPECT_EQ(packer.finish(), 1) << "the drawing has no angry mood";
  auto talking = root / "out/data/img/monster/ta";
  Names made;
  for (auto& file : File::at(talking).list()) made.push_back(file.name());
  ASSERT_EQ(made, (Names{"1_ta_0.png", "1_ta_sad.png"}));
  auto calm = decodePicture(Packer::read(talking / made[0]), ""),
       sad = decodePicture(Packer::read(talking / made[1]), "");
  EXPECT_EQ(sad->width(), calm->width());
  // The sad face begins 5 units above the plain one, and 5 units become 10 pixels here. It isn't
  // wider than the plain face, so the width stays the same.
  EXPECT_EQ(sad->height(), calm->height() + 10) << "parts above the head aren't cut off";
}

TEST_F(Packing, ReportsEachUndrawnMonsterOnce) {
  File::at(root / "content/tables/monster_info.json").write(R"({"datas": {"1001010": {}}})");
  File::at(root / "content/stories/project.json").write("{}");
  draw("monsters/monster.Pip", "");
  // The first monster is missing for the table and for two lines of the story, in two different
  // steps, but counts once. The second story adds another missing monster.
  for (auto [story, expected] : {std::pair{"left 1001010\nleft 1001010_sad", 1}, {"left 1001010\nleft 1001999", 2}}) {
    File::at(root / "content/stories/a.story").write(story);
    Packer packer(root / "content", root / "out", root / "store");
    SvgReader reader(root / "content/art");
    packer.run("monsters", {}, [&](Packer& p) { packMonsters(p, reader); });
    packer.run("stories", {}, packStories);
    EXPECT_EQ(packer.finish(), expected) << story;
  }
}

TEST_F(Packing, ArtPackagesLoadWhenAClassIsFirstUsed) {
  pack();
  // Points the loader at the packages that were just packed. It applies to the whole program, so
  // it is cleared again at the end.
  Art::locate = [](const std::string& path) { return "storage:/project/out/" + path; };
  // The class is known before its package is loaded. Creating it then loads the mail and leaves
  // the bag alone.
  EXPECT_TRUE(Art::has("ui.Mail"));
  EXPECT_FALSE(Art::root("mail"));
  EXPECT_TRUE(Art::create("ui.Mail"));
  EXPECT_TRUE(Art::root("mail"));
  EXPECT_FALSE(Art::root("bag"));
  EXPECT_FALSE(Art::create("ui.Nothing"));
  Art::locate = nullptr;
}
