/*
 * Takes the launcher through whole starts against a local server and checks which files the game
 * would then use. A test usually offers a list, calls start(), reads the question on the screen,
 * calls agree(), and compares the version, the files and the number of requests. The storage
 * survives start(), so later steps build on what earlier ones installed, until reset() discards
 * the updates. The last two tests use the game's real server, one with lists made by the update
 * tool, the other with launchers that are killed while they download.
 */
#include <sys/wait.h>

#include <csignal>
#include <filesystem>
#include <fstream>
#include <thread>

#include "framework/frames/net_bit_img.h"
#include "game/net/local_server.h"
#include "launcher/launch.h"
#include "launcher/main_program.h"
#include "launcher/qel_loader_ui.h"
#include "runtime/display/art.h"
#include "runtime/display/art_class.h"
#include "runtime/sound/sound.h"
#include "runtime/text/text_field.h"
#include "support/write_zip.h"
#include "ui/resources/qel_cryptor.h"
#include "ui/resources/resource_loader.h"
#include "ui/resources/rm.h"
#include "ui/texts/paster.h"
#include "workshop/svg/svg_reader.h"

namespace {
std::string installed(const std::string& src) { return File::resolve(src).read(); }
// Looks a file up as the game does: the update center first names the path to use, which may lead
// to an update or to the installed file.
std::string inUse(const std::string& src) { return installed(QelUpdateCenter::getUpdateSrc(src)); }
Value with(Value row, const std::string& key, const Value& value) {
  row.set(key, value);
  return row;
}
}  // namespace

TEST_F(Update, UsesDownloadedFilesAtOnceAndAfterARestart) {
  constexpr auto PICTURE = "data/img/item/item_10001.png", HASHED = "data/img/item/item_10003.png",
                 SOUND = "data/snd/effect/click_1.mp3", STORY = "FenLore/scripts/chat_baker_1.json";
  // The table contains its own path, so a check can tell an updated table from the installed one.
  // The server has it under its hashed name, while the list gives the plain path and the "crypto"
  // mark.
  auto table = [&](const std::string& src) {
    auto bytes = QELCryptor::packTable(Value::object({{"from", src}}));
    shelve(QELCryptor::getHashSrc(src), bytes);
    return with(entry(src, bytes.size()), "crypto", true);
  };
  // These bytes are served under the names of other files. A different length or width then shows
  // that the update is in use.
  auto longSound = installed("data/snd/effect/effect_sea.mp3"), face = installed("data/img/face/face1.png");
  shelve(QELCryptor::getHashSrc(HASHED), face);
  // The last three rows must be skipped: two are for another platform or channel, and one is no
  // newer than the build. The server has none of these files, so requesting one would end the
  // update with a 404.
  offer(listOf({shelve(PICTURE, face), with(entry(HASHED, face.size()), "crypto", true), shelve(SOUND, longSound),
                shelve(STORY, R"({"new": 1})"), shelve("ui/brick", installed("ui/qelLoader")),
                with(with(shelve("art/bag", installed("ui/qelLoader")), "name", "bag"), "type", "config"),
                table("data/table/achi_info.json"),
                with(with(table("extra/areas.json"), "name", "area_info"), "type", "config"),
                with(entry("not/for/us", 1), "platform", "IOS"), with(entry("nor/this", 1), "channel", "PEXO"),
                entry("old", 1, built())}));
  start();
  EXPECT_SHOWN("(v" + numberText(built()) + "→v2)");
  agree();
  ASSERT_TRUE(inGame()) << shownText();
  ASSERT_TRUE(waitUntil([] { return RM::TXT->hasResource("achi_info") && RM::TXT->hasResource("area_info"); }));
  EXPECT_EQ(RM::TXT->getJson("achi_info")["from"].text(), "data/table/achi_info.json");
  EXPECT_EQ(RM::TXT->getJson("area_info")["from"].text(), "extra/areas.json");

  auto picture = make<NetBitImg>(PICTURE), hashed = make<NetBitImg>(HASHED),
       twin = make<NetBitImg>("data/img/face/face1.png"), other = make<NetBitImg>("data/img/item/item_10002.png");
  auto sound = RM::SND->getSound(SOUND);
  auto stories = make<ResourceLoader>();
  stories->load({make<ResourceVo>(STORY)}, {}, {}, {});
  ASSERT_TRUE(
      waitUntil([&] { return other->loaded() && sound->length() > 0 && RM::TXT->hasResource("chat_baker_1"); }));
  EXPECT_EQ(picture->width(), twin->width());
  EXPECT_EQ(hashed->width(), twin->width());
  EXPECT_NE(picture->width(), other->width());
  EXPECT_NEAR(sound->length(), Sound::fromBytes(longSound, "long")->length(), 100);
  EXPECT_EQ(RM::TXT->getJson("chat_baker_1")["new"].whole(), 1);
  EXPECT_EQ(Art::locate("ui/brick"), "storage:/ui/brick");
  EXPECT_EQ(Art::locate("ui/bag"), "storage:/art/bag");
  EXPECT_TRUE(Art::create("ui.BagPanelUI"));  // from the installed package: the update's package lacks this class

  auto asked = web.requests().size();
  start();
  EXPECT_TRUE(inGame());
  EXPECT_EQ(version(), 2);
  EXPECT_EQ(inUse(STORY), R"({"new": 1})");
  // If nothing has changed, a start costs one request, that for the list.
  EXPECT_EQ(web.requests().size(), asked + 1);

  // One byte instead of ten, so the launcher notices the damage itself and asks to download the
  // file again.
  stored(STORY).write("{");  // simulates damage by a bad disk
  start();
  agree();
  EXPECT_TRUE(inGame());
  EXPECT_EQ(inUse(STORY), R"({"new": 1})");
  // One request for the start before the damage, then the list, the file, and the list once more
  // after the download.
  EXPECT_EQ(web.requests().size(), asked + 4);
}

TEST_F(Update, ACustomUpdateScreenNeedsOnlyTextsAndButtons) {
  auto art = stored("documents/art");
  // This drawing lacks everything else that the usual screen has, such as a progress bar. The
  // launcher must work without these parts.
  art.child("qelLoader/ui.QELLoaderUI.svg").write(R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 640 1136">
    <text id="text_title" x="320" y="100"/><text id="text_content" x="320" y="200"/>
    <g id="btn_yes"><path d="M0 300h99v99h-99z"/></g><g id="btn_no"><path d="M100 300h99v99h-99z"/></g></svg>)");
  auto screen = SvgReader(art.systemPath()).read("ui.QELLoaderUI");
  offer(listOf({shelve("ui/qelLoader", packArt({{"ui.QELLoaderUI", screen}})), shelve("a", "1")}));
  start();
  agree();
  EXPECT_TRUE(inGame());
  // The first update ran on the old screen. Only this second one shows and taps the texts and
  // buttons of the new screen.
  offer(listOf({entry("a", 1, 3)}, 3));
  start();
  EXPECT_SHOWN("v2→v3");
  agree();
  EXPECT_TRUE(inGame());
}

TEST_F(Update, DiscardsBrokenUpdatesWithoutDownloadingThemAgain) {
  // Covers drawings, a table and the configuration. The table is the one path that starts with
  // "d", and it is requested under its hashed name.
  for (auto src : {"ui/title", "data/table/item_info.json", "ui/mainui", "config.xml"}) {
    SCOPED_TRACE(src);
    bool table = src[0] == 'd';
    auto path = "/" + (table ? QELCryptor::getHashSrc(src) : src);
    web.on(path, {.body = "of another version"});
    offer(listOf({with(shelve(src, "of another version"), "crypto", table)}));
    for (int starts = 0; starts < 2; ++starts) {
      start();
      EXPECT_SHOWN("v2");
      agree();
      ASSERT_TRUE(inGame()) << shownText();
      // The launcher accepts the file, since its size is right. The damage shows while the game
      // loads, so the version is checked only at the title screen.
      EXPECT_TRUE(waitUntil([] { return Tour::find("PressStartPanel/btn_pressstart") != nullptr; }));
      EXPECT_EQ(version(), built());
      EXPECT_EQ(Tour::text("text_version"), "v" + numberText(built()));
    }
    // The second start offers the update again, but uses the bytes it already has: one request for
    // both starts.
    EXPECT_EQ(std::ranges::count(web.requests(), path, &LoopbackServer::Request::path), 1);
  }
}

TEST_F(Update, DownloadsABrokenUpdateAgainOnceItIsRepaired) {
  constexpr auto TITLE = "ui/title";
  auto whole = installed(TITLE);
  auto versionAfterStart = [this] {
    start();
    if (!inGame()) agree(100);
    EXPECT_TRUE(waitUntil([] { return Tour::find("PressStartPanel/btn_pressstart") != nullptr; }));
    return version();
  };
  // The list has the size of the whole file, but only half of it arrives. Once the server has the
  // rest, the same version must be downloaded again.
  offer(listOf({entry(TITLE, whole.size())}));
  web.on(std::string("/") + TITLE, {.body = whole.substr(whole.size() / 2)});  // the file is still being uploaded
  EXPECT_EQ(versionAfterStart(), built());
  shelve(TITLE, whole);
  EXPECT_EQ(versionAfterStart(), 2);
  // The size stays right, so the launcher doesn't notice the damage before the game loads. That
  // start falls back to the built version, and the next one installs the update again.
  stored(TITLE).write(std::string(whole.size(), '\0'));  // simulates damage by a bad disk
  EXPECT_EQ(versionAfterStart(), built());
  EXPECT_EQ(versionAfterStart(), 2);
}

// Each start finds a list of files, each with the version in which it was last changed. `has` names the files that must
// be in use after that start.
TEST_F(Update, InstallsTheRightFilesFromUnusualLists) {
  // In `has`, "a: a3" means that the name a leads to a file with the text a3, and "-" that the
  // update has no such file.
  struct Start {
    const char *rows, *has;
  };
  struct Case {
    const char* list;
    std::vector<Start> starts;
  } cases[]{
      {"a file with the sizes of its days",
       {{R"([{"src": "a", "ver": 2, "size": 12}, {"src": "a", "ver": 3, "size": 20}])", "a: a3"}}},
      {"the size is that for another platform",
       {{R"([{"src": "a", "ver": 2, "size": 12}, {"src": "a", "ver": 3, "size": 20, "platform": "IOS"}])", "a: a3"}}},
      {"one file under two names, the newest first",
       {{R"([{"src": "a", "name": "y", "ver": 3, "size": 9}, {"src": "a", "name": "x", "ver": 2, "size": 4}])",
         "x: a3, y: a3"}}},
      {"sizes are missing",
       {{R"([{"src": "a", "ver": 2}, {"src": "b", "ver": 2, "size": null, "crypto": true}])", "a: a2, b: b2"}}},
      {"an empty name, a path that has to be found, and characters of every kind",
       {{R"([{"src": "./d//a", "ver": 2, "name": ""}, {"src": "d/a b#1?2%20怪.png", "ver": 2}])",
         "d/a: d/a2, d/a b#1?2%20怪.png: d/a b#1?2%20怪.png2"}}},
      {"rows that have no business in the storage",
       {{R"([{"src": "version.json", "ver": 2}, {"src": "./server", "ver": 2}, {"src": "store/x", "ver": 2},
                   {"src": "../a", "ver": 2}, {"src": "", "ver": 2}, {"ver": 2}, {"src": "b", "ver": 2}])",
         "b: b2, server: -, store/x: -, ../a: -"}}},
      {"a file becomes a folder, and a folder a file",
       {{R"([{"src": "a", "ver": 2}, {"src": "b/c", "ver": 2}])", "a: a2, b/c: b/c2"},
        {R"([{"src": "a/d", "ver": 3}, {"src": "a", "ver": 2}, {"src": "b/c", "ver": 2}, {"src": "b", "ver": 3}])",
         "a/d: a/d3, b: b3, a: -, b/c: -"}}},
      {"the same for who has neither",
       {{R"([{"src": "a/d", "ver": 3}, {"src": "a", "ver": 2}, {"src": "b/c", "ver": 2}, {"src": "b", "ver": 3}])",
         "a/d: a/d3, b: b3, a: -, b/c: -"}}},
      {"a file for each platform",
       {{R"([{"src": "p", "name": "n", "ver": 2, "platform": "PC"}, {"src": "i", "name": "n", "ver": 2,
              "platform": "ANDROID"}, {"src": "o", "ver": 2, "platform": "ANDROID"}])",
         "n: p2, o: -"}}},
      {"the newest first",
       {{R"([{"src": "b", "name": "n", "ver": 3}, {"src": "a", "name": "n", "ver": 2}, {"src": "c", "ver": 3},
                   {"src": "c", "ver": 2, "crypto": true}])",
         "n: a2, c: c3"}}},
      {"no longer enciphered",
       {{R"([{"src": "a", "ver": 2, "crypto": true}])", "a: a2"},
        {R"([{"src": "a", "ver": 2, "crypto": true}, {"src": "a", "ver": 3}])", "a: a3"}}},
      {"withdrawn", {{R"([{"src": "a", "ver": 3}])", "a: a3"}, {"[]", "a: a3"}}},
  };
  auto app = content(built());
  File::root("app", app.systemPath());
  // Asks for the name under which the game looks for a file, which may differ from its path: a row
  // with "src" p and "name" n is found as n.
  auto has = [](const std::string& key) {
    return QelUpdateCenter::checkSrc(key) ? installed(QelUpdateCenter::getPictureSrc(key)) : "-";
  };
  for (auto& one : cases) {
    SCOPED_TRACE(one.list);
    // Empties the storage for the next case, except for the folder that contains the installation,
    // which lies in the storage too.
    for (auto& old : stored("").list())
      if (app.relativeTo(old).empty()) old.remove();
    for (auto& [rows, wanted] : one.starts) {
      // The newest version of each path. The server has one file per path, so rows of versions 2
      // and 3 for a both lead to the text a3.
      std::map<std::string, double> changed;
      auto files = Value::parse(rows);
      for (auto& row : files.list())
        changed[row["src"].text()] = std::max(changed[row["src"].text()], row["ver"].num());
      for (auto& row : files.list()) {
        // The launcher tidies the path before its request, so the server must know the file by the
        // tidy one.
        auto src = row["src"].text(), file = src == "./d//a" ? "d/a" : src;
        web.on("/" + (row["crypto"].flag() ? QELCryptor::getHashSrc(src) : file),
               {.body = file + numberText(changed[src])});
      }
      // The list is as new as its newest row, but at least version 2, so that even an empty list
      // is newer than the build.
      double last = 2;
      for (auto& row : files.list()) last = std::max(last, row["ver"].num());
      offer(listOf(files.list(), last));
      start();
      // An unusual list may need more than one round, but each question on the way must be the
      // offer of an update, not an error.
      while (!inGame()) {
        ASSERT_NE(shownText().find("本次更新包"), std::string::npos) << shownText();
        agree();
      }
      std::string found;
      for (auto& part : Paster::split(wanted, ", ")) {
        auto key = part.text().substr(0, part.text().find(": "));
        found += (found.empty() ? "" : ", ") + key + ": " + has(key);
      }
      EXPECT_EQ(found, wanted);
      // A second start must find nothing left to do. One that misjudged missing sizes or duplicate
      // rows would offer the same files again.
      auto asked = web.requests().size();
      start();
      EXPECT_TRUE(inGame()) << "the game starts after another attempt: " << shownText();
      EXPECT_EQ(web.requests().size(), asked + 1);
    }
  }
}

TEST_F(Update, WaitsForTheUpdateListAtEveryStart) {
  size_t starts = 0;
  // A list needs a version, but its files may be null or absent, which means that there is no
  // update.
  for (auto& list : {listOf({}), std::string(R"({"ver": 1, "files": null})"), std::string(R"({"ver": 1})")}) {
    web.on(std::string("/") + UpdateList::NAME, {.body = list, .delayMs = 50});
    begin();
    // The reply takes 50 ms. A launcher that didn't wait for it would be in the game after this
    // step.
    Loop::step();
    EXPECT_FALSE(inGame());
    waitForQuestion();
    EXPECT_TRUE(inGame());
    ASSERT_EQ(web.requests().size(), ++starts);
    EXPECT_EQ(web.requests().back().path, std::string("/") + UpdateList::NAME);
  }
}

TEST_F(Update, RequestsAnInvalidListAgain) {
  // Neither text is a valid list: the first is no JSON, the second has no version. Each must lead
  // to the same question as a server that is down.
  std::vector<std::string> lists{"<html>Welcome to the hotel</html>", R"({"files": []})"};
  web.on(std::string("/") + UpdateList::NAME, {.status = 503});
  start();
  for (auto& list : lists) {
    EXPECT_SHOWN("链接不到网络");
    offer(list);
    agree();
  }
  EXPECT_SHOWN("链接不到网络");
  offer(listOf({with(shelve("a", "new"), "ver", 3)}, 2));  // the file's version is newer than the list's
  // The first tap requests the list again, the second accepts the update.
  agree();
  agree();
  EXPECT_TRUE(inGame()) << shownText();
  // The version becomes that of the newest file. With the list's 2, the file of version 3 would
  // look new at every start.
  EXPECT_EQ(version(), 3);
}

TEST_F(Update, AFailedDownloadKeepsTheVersionAndResumesLater) {
  const std::string whole(4000, 'b'), half = whole.substr(2000);
  Value::List files{shelve("a", "new"), entry("b", whole.size()), shelve("c", "kept")};
  // Files that have arrived are kept, even if other rows of the list change.
  double last = 9;
  // Each fault hits b alone, while a and c can arrive. The number in the message is the HTTP
  // status or the error code of the transfer.
  std::pair<LoopbackServer::Reply, const char*> faults[]{
      {{.status = 404}, "[404:ioError]"},
      {{.body = half, .announcedSize = whole.size()}, "[18:ioError]"},
      {{.body = "<html>Welcome to the hotel</html>"}, "[18:ioError]"},
      {{.body = whole}, "请先清理出一些存储空间"},  // the disk is full
  };
  for (auto& [reply, words] : faults) {
    web.on("/b", reply);
    // Changes the order, adds a row for another platform, and lowers the list's version. The rows
    // of a, b and c keep their contents, so a and c must not be downloaded again.
    std::rotate(files.begin(), files.begin() + 1, files.end());
    files.push_back(with(entry("d", size_t(last)), "platform", "IOS"));
    offer(listOf(files, --last));
    start();
    std::optional<FullDisk> full;
    // Only the last reply contains the whole file. Its 4000 bytes can't be written while files are
    // limited to 1000.
    if (reply.body == whole) full.emplace();
    agree(100);
    full.reset();
    EXPECT_SHOWN(words);
    EXPECT_EQ(version(), built());
    EXPECT_FALSE(stored("b").exists());
  }

  // Sends 2000 of 4000 bytes and then stalls, so the progress stops at 50%.
  web.on("/b", {.body = half, .announcedSize = whole.size(), .hangs = true});
  start();
  // agree() would wait for the next question, but the test wants to see the progress before that.
  Tour::tap("btn_yes");
  EXPECT_TRUE(waitUntil([] { return shownText().find("50%") != std::string::npos; }));
  EXPECT_SHOWN("/3");
  waitForQuestion(1000);  // in frames of 1 s, until the stalled download times out
  EXPECT_SHOWN("[28:ioError]");
  web.on("/b", {.body = whole});
  // The row of a has kept its version, but its size grows from 3 to 6 bytes, which is enough to
  // replace the file.
  offer(listOf({shelve("a", "mended"), entry("b", whole.size()), entry("c", 4)}));  // the version stays the same
  start();
  agree();
  EXPECT_TRUE(inGame()) << shownText();
  EXPECT_EQ(inUse("a") + inUse("b") + inUse("c"), "mended" + whole + "kept");
  // Once for "new" and once for "mended", although five attempts failed in between. The unchanged
  // c was requested once.
  EXPECT_EQ(std::ranges::count(web.requests(), "/a", &LoopbackServer::Request::path), 2);
  EXPECT_EQ(std::ranges::count(web.requests(), "/c", &LoopbackServer::Request::path), 1);
}

// Connections may break. Servers may leave out lengths, list wrong sizes, and compress what they send.
TEST_F(Update, RequestsAFileAgainUntilItIsComplete) {
  const std::string body(3000, 'x');
  auto packed = [&](const std::string& bytes) {
    return LoopbackServer::Reply{.body = bytes, .headers = {{"Content-Encoding", "x-gzip"}}, .type = "art/package"};
  };
  struct Case {
    const char* what;
    size_t size;  // the file's size according to the list; 0: the list has no size
    LoopbackServer::Reply first, then;
    // A reply is taken at once if its length agrees with the list, or if it announces its length
    // and the list has none. Otherwise the next reply must bring the same bytes. For "no end, and
    // broken off once", "x" comes first, then the body twice, which makes three requests.
    int requests;
  } cases[]{{"no size", 0, {.body = body}, {}, 1},
            {"a wrong size", 12, {.body = body}, {.body = body}, 2},
            {"broken off", 3000, {.body = "x", .announcedSize = 3000}, {.body = body}, 2},
            {"busy", 0, {.status = 503}, {.body = body}, 2},
            {"nothing", 3000, {}, {.body = body}, 2},
            {"being uploaded", 3000, {.body = body.substr(1)}, {.body = body}, 2},
            {"a hotel's login", 0, {.body = "<html>Welcome"}, {.body = body}, 2},
            {"a last piece", 0, {.body = body, .chunked = true}, {.body = body, .chunked = true}, 2},
            {"no end, and broken off at once", 0, {.noLength = true}, {.body = body, .noLength = true}, 3},
            {"no end, and broken off once", 0, {.body = "x", .noLength = true}, {.body = body, .noLength = true}, 3},
            {"packed", 3000, packed(gzipped(body)), {}, 1},
            {"packed, and damaged once", 0, packed(gzipped(body).substr(0, 20)), packed(gzipped(body)), 3},
            {"a coding that is none",
             0,
             {.body = body, .headers = {{"Content-Encoding", "UTF-8"}}},
             {.body = body, .headers = {{"Content-Encoding", "UTF-8"}}},
             2}};
  for (auto& one : cases) {
    SCOPED_TRACE(one.what);
    // Without this, the file of the previous case would be in use already, and nothing would be
    // requested.
    QelUpdateCenter::getIns()->reset();
    web.on(std::string("/") + UpdateList::NAME, packed(gzipped(listOf({entry("a", one.size)}))));
    // The server keeps the handler after this round, so the handler shares the counter and has its
    // own copy of the case.
    auto count = std::make_shared<int>(0);
    web.answer("/a", [=](auto&) { return (*count)++ ? one.then : one.first; });
    start();
    agree(100);
    EXPECT_TRUE(inGame()) << shownText();
    EXPECT_EQ(inUse("a"), body);
    EXPECT_EQ(*count, one.requests);
  }
}

struct UnlistedSize : Update {
  // Installs one file on its own and returns whether the launcher accepted it. If it refuses, it
  // shows a question instead of starting the game. A size of 0 means that the list gives none.
  bool takes(const std::string& src, const std::string& bytes, size_t size = 0, const char* type = "") {
    QelUpdateCenter::getIns()->reset();
    web.on("/" + src, {.body = bytes, .type = type});
    offer(listOf({entry(src, size)}));
    start();
    agree(100);
    return inGame();
  }
};

// Login pages and files may arrive with any content type.
TEST_F(UnlistedSize, RejectsLoginPagesOfAnyContentType) {
  struct Case {
    std::string src, bytes;
    // A page is recognized by its first tag, even after a byte order mark, blanks, a comment or an
    // XML declaration. Real XML, a page whose name says that it is one, and a mere piece of markup
    // are accepted.
    bool taken = false;
  } cases[]{{"a", "<html>Welcome"},
            {"a", "\xEF\xBB\xBF\r\n <!-- a portal --><body>Welcome"},
            {"config.xml", "<?xml version=\"1.0\"?>\n<!DOCTYPE HTML>"},
            {"config.xml", "<META http-equiv=refresh>"},
            {"config.xml", installed("config.xml"), true},
            {"lang.xml", installed("lang.xml"), true},
            {"help.htm", "<html>Help", true},
            {"a", "<font color=\"#ff0000\">News</font>", true}};
  for (auto& one : cases)
    for (size_t size : {0, 7})  // no size in the list, and a wrong one
      for (auto type : {"text/html", "Text/HTML", ""})
        EXPECT_EQ(takes(one.src, one.bytes, size, type), one.taken) << one.src << ": " << one.bytes.substr(0, 30);
}

TEST_F(UnlistedSize, DetectsLoginPagesByTheirTags) {
  // The telling tag may come late: after a comment of more than 900 characters, inside another
  // tag, after a style, or in capitals.
  for (auto page : {"<!--" + std::string(900, '-') + "><html>Welcome", std::string("<center><form action=\"/login\">"),
                    std::string("<style>p{}</style><body>Welcome"), std::string("<br><HTML>")})
    EXPECT_FALSE(takes("a", page)) << page;
  // A title alone doesn't make a login page, nor do tags that are mentioned in running text.
  for (auto file : {"<title>News</title> 1<2", "News of <html> and <body>"}) EXPECT_TRUE(takes("a", file)) << file;
  EXPECT_FALSE(takes("bones.xml", "<!-- <bones> --><script>"));
  // XML files may use names such as body and script for their own elements. A tag that only begins
  // like "meta" and a tag inside a comment don't count either.
  for (auto file :
       {"<bones><body name=\"arm\"/><script/></bones>", "<body name=\"arm\"/>", "<metadata>", "<!-- <html>"})
    EXPECT_TRUE(takes("bones.xml", file)) << file;
}

TEST_F(Update, DoesntMixVersionsPublishedDuringTheDownload) {
  offer(listOf({entry("a", 2), entry("b", 2)}));
  // Version 3 is published while version 2 of a is on its way. Every file has two bytes, so the
  // sizes can't reveal the mixture; the launcher must read the list again after the download.
  web.answer("/a", [this](auto&) {
    shelve("a", "a3");
    offer(listOf({entry("a", 2, 3), entry("b", 2, 3)}, 3));
    return LoopbackServer::Reply{"a2"};
  });
  web.answer("/b", [](auto& request) {  // a cache on the way may hold an old file
    // Only a request with a Cache-Control header gets past the old copy, so "b3" at the end proves
    // that the launcher sends it.
    return LoopbackServer::Reply{request.headers.contains("Cache-Control") ? "b3" : "b1"};
  });
  start();
  agree();
  EXPECT_SHOWN("v2→v3");
  agree();
  EXPECT_TRUE(inGame());
  EXPECT_EQ(inUse("a") + inUse("b"), "a3b3");
}

TEST_F(Update, RecordsOnlyLargeFilesBeforeTheUpdateIsComplete) {
  // The limit itself still counts as small; one byte more is recorded at once. The missing second
  // file keeps the update from completing in both rounds.
  for (size_t size : {1024000, 1024001}) {
    QelUpdateCenter::getIns()->reset();
    offer(listOf({shelve("a", std::string(size, 'a')), entry("missing", 1)}));
    start();
    agree(100);
    EXPECT_EQ(stored("updateFiles.qel").exists(), size > 1024000);
  }
  offer(listOf({}));  // the update is withdrawn, so its files must not be used
  start();
  EXPECT_TRUE(inGame());
  EXPECT_FALSE(QelUpdateCenter::checkSrc("a"));
}

TEST_F(Update, OffersOldBuildsTheMostSpecificDownloadAddress) {
  auto list = Value::parse(R"({"files": [], "ver": 1, "minVer": 99, "minVerDes": "<b>too old</b>"})");
  offer(list.json());
  start();
  // The build is older than 99, so agreeing doesn't lead into the game. The text stays, shown
  // without its markup.
  agree();
  EXPECT_EQ(shownText(), "too old");
  std::string lines;
  for (int line = 0; line < 20; ++line) lines += "news<br/>";
  offer(with(list, "minVerDes", lines).json());
  start();
  Tour::drag("QELLoaderUI/text_content", 0, -90);
  EXPECT_GT(std::dynamic_pointer_cast<TextField>(Tour::need("text_content"))->scrollLine(), 5);
  // Each key is more specific than those before it: none, the channel, the platform, then both.
  // The address must change with each one that is added.
  for (std::string key : {"minVerUrl", "minVerUrlVOK", "minVerUrlPC", "minVerUrlVOKPC"}) {
    list = with(list, key, "https://" + key);
    EXPECT_EQ(UpdateList::read(list.json())->minVerUrl, "https://" + key);
  }
  for (auto closed : {"market://details?id=keeper", ""})  // ignored: the browser can only open web pages
    EXPECT_EQ(UpdateList::read(with(list, "minVerUrlVOKPC", closed).json())->minVerUrl, "https://minVerUrlPC");
}

TEST_F(Update, ANewInstallationDeletesOutdatedUpdates) {
  struct Case {
    const char *platform, *channel;
    bool small;
    // `saved` is the version in the storage, empty if there is no version.json. `left` names the
    // files that must remain.
    std::string saved, left;
  } cases[]{{"PC", "VOK", false, numberText(built()),
             "version.json updateFiles.qel QELMain.app QELMain_mycard.app ui/qelLoader "},
            {"PC", "VOK", false, "1", "QELMain.app ui/qelLoader "},
            {"PC", "VOK", false, "",  // the first update was interrupted
             "updateFiles.qel QELMain.app QELMain_mycard.app ui/qelLoader "},
            {"ANDROID", "HALVERN", false, "1", "ui/qelLoader "},
            {"ANDROID", "TELMARK", true, "1", "updateFiles.qel QELMain.app ui/qelLoader "}};
  const std::string names[]{"version.json", "updateFiles.qel", "QELMain.app", "QELMain_mycard.app", "ui/qelLoader"};
  for (auto& one : cases) {
    QelCenter::platform = one.platform, QelCenter::channel = one.channel, QelCenter::smallPackage = one.small;
    // All files get the same text. It matters only in updateFiles.qel, where it is a record of the
    // file a.
    for (auto& name : names) stored(name).write(R"({"files": {"a": {"src": "ui/qelLoader", "ver": 1}}})");
    stored("version.json").remove();
    if (!one.saved.empty()) stored("version.json").write(R"({"version": )" + one.saved + "}");
    // Comes before the reading, or the records of an outdated update would be in memory when their
    // file is deleted.
    QelUpdateCenter::getIns()->discardOutdated();
    QelUpdateCenter::getIns()->readRecords();
    std::string left;
    for (auto& name : names) left += stored(name).exists() ? name + " " : "";
    EXPECT_EQ(left, one.left);
    // Records without a version belong to an update that never finished, so a isn't in use
    // although updateFiles.qel remains.
    EXPECT_EQ(QelUpdateCenter::checkSrc("a"), stored("updateFiles.qel").exists() && !one.saved.empty());
    EXPECT_EQ(version(), built());
  }
}

TEST_F(Update, ResetsUpdatesIfTheProgramDoesntLoad) {
  stored("ui/qelLoader").write("damaged");
  // Downloads without trouble, but is no program that the launcher can load.
  offer(listOf({shelve("QELMain.app", "#!/bin/sh")}));
  start();
  // The first tap accepts the update, the next three repeat the loading, and the message counts
  // the failures. The fifth leads to the offer of a reset, and the sixth carries it out.
  for (int count = 1; count < 5; ++count) {
    agree();
    EXPECT_SHOWN("(" + std::to_string(count) + ")[");
    stored("QELMain.app").write(installed("QELMain.app"));  // no effect: the launcher doesn't read it again
  }
  agree();
  EXPECT_SHOWN("重置更新");
  agree();
  EXPECT_SHOWN("已重置版本");
  for (auto name : {"updateFiles.qel", "version.json", "QELMain.app"}) EXPECT_FALSE(stored(name).exists()) << name;
}

// Runs tools/update on contents of a few files. The launcher gets the result from the real server.
TEST_F(Launch, InstallsUpdatesMadeByTheUpdateTool) {
  LocalServer server({});
  QelUpdateCenter::updateServer = server.address() + "updateserver1/ver/";
  constexpr auto TABLE = "data/table/achi_info.json";
  auto shelf = stored("server/updates");
  // An installation whose table holds its own version in one column. Another column name makes a
  // table that older builds can't read.
  auto content = [&](double version, const std::map<std::string, std::string>& files, const char* column = "of") {
    auto folder = Launch::content(version);
    auto table = Value::object({{"datas", Value::object({{"1", Value::object({{column, version}})}})}});
    folder.child(QELCryptor::getHashSrc(TABLE)).write(QELCryptor::packTable(table));
    for (auto& [path, bytes] : files) folder.child(path).write(bytes);
    return folder;
  };
  auto publish = [&](const File& old, const File& now, const std::string& address = "https://keeper.test/new") {
    // The tool lies beside the test program, so it is found whatever the current folder is.
    auto program = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "tool_update";
    auto command = "\"" + program.string() + "\"";
    for (auto& word : {old.systemPath(), now.systemPath(), shelf.systemPath(), address}) command += " '" + word + "'";
    return std::system((command + " >/dev/null 2>&1").c_str()) == 0;
  };
  // One digit per file: same, changed, later and added/new. "1212" means that changed and
  // added/new come from the second version, and the others from the first.
  auto used = [] { return inUse("same") + inUse("changed") + inUse("later") + inUse("added/new"); };
  auto tableInUse = [&] {
    auto file = installed(QELCryptor::getHashSrc(QelUpdateCenter::getUpdateSrc(TABLE)));
    return QELCryptor::jsonDecodeHandler(file)["datas"]["1"]["of"].num();
  };

  double first = built(), second = first + 1, third = first + 2;
  auto old = content(first, {{"same", "1"}, {"changed", "1"}, {"later", "1"}});
  File::root("app", old.systemPath());
  auto next = content(second, {{"same", "1"}, {"changed", "2"}, {"later", "1"}, {"added/new", "2"}});
  EXPECT_FALSE(publish(old, next, "keeper.test/new"));  // refused: no build could open this address
  EXPECT_FALSE(shelf.child("changed").exists());
  // The shelf must be neither the old content nor a folder inside the new one. publish() refers to
  // the variable, so assigning it moves the shelf.
  for (auto& content : {old, next.child("updates")}) {
    shelf = content;
    EXPECT_FALSE(publish(old, next)) << "publishing is refused, because the next update would lack these changes";
    EXPECT_FALSE(shelf.child(UpdateList::NAME).exists());
  }
  shelf = stored("server/updates");
  ASSERT_TRUE(publish(old, next));
  start();
  agree();
  ASSERT_TRUE(inGame()) << shownText();
  EXPECT_EQ(version(), second);
  EXPECT_EQ(used(), "1212");
  EXPECT_EQ(tableInUse(), second);

  // The file changed is back at its first text. Compared with the old build it is unchanged, but
  // players of the second version have "2" and still need it.
  auto newest = content(third, {{"same", "1"}, {"changed", "1"}, {"later", "3"}, {"added/new", "2"}});
  ASSERT_TRUE(publish(old, newest));
  // The same result must come about from the second version and, after the reset, directly from
  // the first.
  for (bool missedTheSecond : {false, true}) {
    if (missedTheSecond) QelUpdateCenter::getIns()->reset();
    start();
    agree();
    ASSERT_TRUE(inGame()) << shownText();
    EXPECT_EQ(version(), third);
    EXPECT_EQ(used(), "1132");
    EXPECT_EQ(tableInUse(), third);
    EXPECT_FALSE(QelUpdateCenter::checkSrc("same"));
    // The file hasn't changed since the second version. With a higher number, players who have it
    // would download it again.
    EXPECT_EQ(QelUpdateCenter::getIns()->updateFiles["added/new"]["ver"].num(), second);
  }

  newest.child("later").write("unnoticed");  // players with the third version would never download this change
  EXPECT_FALSE(publish(old, newest));
  EXPECT_EQ(shelf.child("later").read(), "3");

  auto list = shelf.child(UpdateList::NAME);
  // An address added to the list by hand. The tool must keep it in its next list, where it takes
  // precedence on iOS.
  list.write(with(Value::parse(list.read()), "minVerUrlIOS", "https://shop.test").json());
  // A table in which a column has another name. The old build can't use this table, because it reads the old column.
  auto renamed = content(third + 1, {}, "renamed");
  for (auto& update : {next, newest})
    EXPECT_FALSE(publish(update, renamed)) << "players would be locked out, because no build has this version";
  ASSERT_TRUE(publish(old, renamed, "https://keeper.test/newer"));
  start();
  EXPECT_SHOWN("版本太旧");
  EXPECT_EQ(UpdateList::read(list.read())->minVerUrl, "https://keeper.test/newer");
  QelCenter::platform = "IOS";
  EXPECT_EQ(UpdateList::read(list.read())->minVerUrl, "https://shop.test");

  EXPECT_TRUE(publish(renamed, content(third + 2, {}, "renamed"))) << "the last update required a build";

  list.write("{\"files\":");
  EXPECT_FALSE(publish(old, renamed)) << "publishing is refused, because the files in the damaged list would be lost";
  EXPECT_EQ(list.read(), "{\"files\":");

  shelf = stored("shelf");
  ASSERT_TRUE(publish(content(1, {}), next));
  double oldest = UpdateList::read(shelf.child(UpdateList::NAME).read())->minVer;
  EXPECT_TRUE(oldest > 1 && oldest <= first) << "builds that can use the update needn't be replaced: " << oldest;
}

// gtest runs suites whose names end in DeathTest first. Forking takes three times as long once other tests have made
// the process large.
using LaunchDeathTest = Launch;

// Uses the real server. Each start runs in a process of its own.
TEST_F(LaunchDeathTest, NeverLoadsAnIncompleteUpdateAfterBeingKilled) {
  LocalServer server({});
  QelUpdateCenter::updateServer = server.address() + "updateserver1/ver/";
  const std::string names[]{"a", "b/c", "d"};
  auto shelf = stored("server/updates");
  // Each file contains just its version, so a mixture of versions can be told from the texts.
  auto publish = [&](int ver) {
    Value::List files;
    auto bytes = std::to_string(ver);
    for (auto& name : names) {
      std::ofstream(shelf.child(name).systemPath()) << bytes;
      files.push_back(entry(name, bytes.size(), ver));
    }
    std::ofstream(shelf.child(UpdateList::NAME).systemPath()) << listOf(files, ver);
  };
  // An ofstream doesn't create folders, so writing b/c would fail without this.
  shelf.child("b").createFolder();
  auto app = content(built());
  make<QELLoaderUI>();  // reads fonts and drawings once, instead of in each child

  using Clock = std::chrono::steady_clock;
  // Starts the launcher in a child process, which writes to a pipe when it accepts the update. If `killAfter` is set,
  // the child is killed that long afterwards. Returns the exit status: 0 if all files belong to the same version.
  auto run = [&](std::optional<Clock::duration> killAfter, Clock::duration* took = nullptr) {
    int line[2], status = -1;
    EXPECT_EQ(pipe(line), 0);
    pid_t child = fork();
    if (child == 0) {
      File::root("app", app.systemPath());
      start();
      if (!inGame()) {
        Tour::press("QELLoaderUI/btn_yes");
        // Reports between press and release, so the parent's clock starts just before the launcher
        // accepts the update.
        if (write(line[1], "!", 1) != 1) _exit(3);
        Tour::release();
        waitForQuestion();
      }
      if (!inGame()) _exit(1);
      // A name without an update counts as the built version. This way the check also holds after
      // an update was withdrawn. _exit() skips the cleanup of what the child shares with the
      // parent, such as the server.
      for (auto& name : names)
        if ((QelUpdateCenter::checkSrc(name) ? inUse(name) : numberText(built())) != numberText(version())) _exit(2);
      _exit(0);
    }
    // As long as the parent held this end open, read() would wait forever for a child that ends
    // without accepting an update.
    close(line[1]);
    char sign;
    bool agreed = read(line[0], &sign, 1) == 1;
    auto from = Clock::now();
    if (agreed && killAfter) {
      std::this_thread::sleep_for(*killAfter);
      kill(child, SIGKILL);
    }
    waitpid(child, &status, 0);
    if (agreed && took) *took = Clock::now() - from;
    close(line[0]);
    return status;
  };

  Clock::duration download{};
  publish(2);
  // An undisturbed run first, to learn how long an update takes. The kills are timed by this.
  ASSERT_EQ(run({}, &download), 0);
  int halfDone = 0, kills = 0;
  // Counts kills, not rounds, because a child may finish before its time is up. The limit of 500
  // rounds ends the test if too few are hit.
  for (int round = 3; kills < 100; ++round) {
    ASSERT_LT(round, 500);
    publish(round);
    // The delay runs through the hundredths of the download time: 3 * 37 % 100 gives 11%, round 4
    // gives 48%. As 37 and 100 have no common divisor, a hundred rounds use each hundredth once.
    kills += WIFSIGNALED(run(download * (round * 37 % 100) / 100));
    auto told = [&](const File& file) {  // true if the file contains this round's version
      return file.exists() && file.read().find(std::to_string(round)) != std::string::npos;
    };
    // Counts the kills that matter: the download has been recorded for this round, but its version
    // isn't installed yet.
    halfDone += told(stored("launcher/downloads.json")) && !told(stored("version.json"));
    // The update is withdrawn before the next start.
    if (round % 2) std::ofstream(shelf.child(UpdateList::NAME).systemPath()) << listOf({});
    // This start isn't killed and must end with files of one version. In even rounds it can
    // complete the update; in odd rounds it must ignore what was downloaded.
    ASSERT_EQ(run({}, &download), 0) << "round " << round;
  }
  // Without enough kills in this phase, the rounds above would have proved little.
  EXPECT_GT(halfDone, 10);
}
