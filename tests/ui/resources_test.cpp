/*
 * Follows game files from the configuration to their use: ConfigManager reads the rows,
 * LoaderCenter loads a team or the start list, and RM hands out the results by type and id. Other
 * tests cover enciphered files, missing sounds and CSV tables that are queried through DM. The
 * files lie in the test's storage or come from a LoopbackServer. LoadHeard turns the callbacks
 * into text, and loadTeam() waits until some text has arrived, so a test can compare one string.
 */
#include "framework/data/array_util.h"
#include "framework/display/stage_driver.h"
#include "framework/frames/net_bit_img.h"
#include "runtime/core/xml.h"
#include "runtime/display/art.h"
#include "runtime/display/bitmap_view.h"
#include "runtime/sound/sound.h"
#include "runtime/system/file.h"
#include "runtime/text/text_field.h"
#include "support/headless.h"
#include "support/log_lines.h"
#include "support/loopback_server.h"
#include "ui/io/http_remote.h"
#include "ui/io/saver.h"
#include "ui/resources/config_manager.h"
#include "ui/resources/csv.h"
#include "ui/resources/dm.h"
#include "ui/resources/loader_center.h"
#include "ui/resources/qel_cryptor.h"
#include "ui/resources/rm.h"
#include "ui/resources/start_resources.h"
#include "ui/resources/vu_string_loader.h"
#include "ui/texts/para_center.h"

namespace {
struct LoadHeard : Object {
  std::string what;
  std::vector<double> shares;
  // Weak, so that listening to a loader doesn't prolong its life.
  Weak<ResourceLoader> loader;
  void complete() { what += "complete "; }
  void failed(ErrorEvent& error) { what += error.text + " "; }
  void progressed() {
    // Progress that is reported inside the loadTeam() call comes before `loader` is assigned, so
    // the lock can fail; such a report is skipped.
    if (auto l = loader.lock()) shares.push_back(l->smartLoadedPercent());
  }
};

class Resources : public Headless {
 protected:
  Resources() {
    // Sends relative paths to the test's storage: "a.json" becomes "storage:/a.json". A path that
    // already contains ":/", such as a server address or "storage:/odd.gif", stays unchanged.
    RM::globalSrcHack = [](const std::string& src) { return src.find(":/") == src.npos ? "storage:/" + src : src; };
  }
  // These hooks are static and would stay in force for the next test.
  ~Resources() override {
    RM::globalSrcHack = {};
    VuStringLoader::globalCryptoMode = false;
    VuStringLoader::globalCryptoModeSrcHash = {};
    VuStringLoader::globalJsonCryptoModeFunction = {};
  }
  void file(const std::string& path, const std::string& content) { File::resolve("storage:/" + path).write(content); }
  void configure(const std::string& rows) {
    auto config = readXml("<config>" + rows + "</config>", "config.xml");
    ASSERT_TRUE(config);
    ConfigManager::getInstance()->setup(*config);
  }
  // Returns "complete " or the error text with a space after it. The text must be cleared first,
  // because the wait ends as soon as it isn't empty.
  std::string loadTeam(const std::string& team) {
    heard->what.clear();
    heard->loader =
        LoaderCenter::getIns()->loadTeam(team, on<&LoadHeard::complete>(heard.get()),
                                         on<&LoadHeard::progressed>(heard.get()), on<&LoadHeard::failed>(heard.get()));
    EXPECT_TRUE(waitUntil([&] { return !heard->what.empty(); }));
    return heard->what;
  }
  Ref<LoadHeard> heard = make<LoadHeard>();
  LogLines log;
};
}  // namespace

TEST_F(Resources, ReadsFilesAndSettingsFromTheConfiguration) {
  // The first row has neither id nor type, so both come from the file name: "setting" and "json".
  // The second row has no type either, and "a.b.c" yields "b", the part after the first dot.
  configure(R"(<resource src="data/table/setting.json" size="1.5kb" crypto="true"/><resource id="b" src="ui/a.b.c"
    loadwhenstart="1" team="t" crypto="1"/><resource id="replaced" src="old" type="art"/><other/>
    <setting><para name="test.site" value="x"/></setting>)");
  auto& all = ConfigManager::getInstance()->resourceList();
  // Three resource rows count; the elements `other` and `setting` don't enter the list.
  ASSERT_EQ(all.size(), 3u);
  EXPECT_EQ(all[0]->id + all[0]->type, "settingjson");
  // 1.5 × 1024 = 1536 bytes. A row without a size gets -1.
  EXPECT_EQ(all[0]->size, 1536);
  // Only "1" switches crypto on here; "true" counts as off.
  EXPECT_FALSE(all[0]->crypto);
  EXPECT_EQ(all[1]->type, "b");
  EXPECT_EQ(all[1]->size, -1);
  EXPECT_TRUE(all[1]->crypto);
  EXPECT_EQ(ConfigManager::getInstance()->getResourceWhenStart(), std::vector{all[1]});
  EXPECT_EQ(ParaCenter::getValue("test.site"), "x");
}

TEST_F(Resources, LoadsAGroupOfFilesAndReportsItsProgress) {
  LoopbackServer server;
  server.on("/b.txt", {std::string(3000000, 'b')});
  file("a.json", R"({"rows":[1]})");
  file("p.png", encodePng(Bitmap(4, 3)));
  file("x.xml", "<a><b/></a>");
  file("odd.gif", "bytes");
  // The five rows cover the different stores: JSON and text go to TXT, the picture to PIC, the
  // document to XML. The gif ends up in BYTE as raw bytes, so its content need not be a picture.
  configure(R"(<resource src="a.json" team="t"/><resource src=")" + server.url("/b.txt") +
            R"(" id="b" type="txt" team="t"/><resource src="p.png" team="t"/><resource src="x.xml" team="t"/>
               <resource src="storage:/odd.gif" team="t"/>)");
  EXPECT_EQ(loadTeam("t"), "complete ");
  EXPECT_EQ(RM::TXT->getJson("a")["rows"][0], 1);
  EXPECT_EQ(RM::TXT->getTxt("b").size(), 3000000u);
  EXPECT_EQ(RM::PIC->getPIC("p")->width(), 4);
  EXPECT_TRUE(RM::XML->getXML("x")->child("b"));
  EXPECT_EQ(RM::BYTE->getBytes("odd"), "bytes");
  EXPECT_GT(heard->shares.size(), 1u);
  // The share must not fall while the files arrive. With a first value between 0 and 0.5, progress
  // is visible before the end.
  EXPECT_TRUE(std::is_sorted(heard->shares.begin(), heard->shares.end()));
  EXPECT_GT(heard->shares.front(), 0);
  EXPECT_LT(heard->shares.front(), 0.5);

  auto again = LoaderCenter::getIns()->loadTeam("t");  // everything is loaded: completes inside the call
  EXPECT_EQ(again->smartLoadedPercent(), 1);
  EXPECT_EQ(again->loadedPercent(), 1);
  // Takes the team's files out of RM, although an earlier loader had fetched them. getJson() then
  // returns an empty value instead of failing.
  again->removeAllResource();
  EXPECT_FALSE(RM::PIC->hasResource("p"));
  EXPECT_TRUE(RM::TXT->getJson("a").none());
}

TEST_F(Resources, RetriesFailedFilesBeforeReportingAnError) {
  LoopbackServer server;
  // The values 3, 2 and 1 each answer with status 500, then 0 gives 200. One first attempt and
  // three retries make the four requests that the test counts.
  int failures = 3;
  server.answer("/x.txt",
                [&](auto&) { return LoopbackServer::Reply{.body = "x", .status = failures-- > 0 ? 500 : 200}; });
  configure("<resource src='" + server.url("/x.txt") +
            "' id='x' type='txt' team='flaky'/><resource src='gone.json' "
            "team='gone'/><resource src='text.png' team='wrong'/>");
  EXPECT_EQ(loadTeam("flaky"), "complete ");
  EXPECT_EQ(server.requests().size(), 4u);
  // A file that has used up its retries fails at once the next time.
  for (size_t tries : {4, 1}) {
    log.lines.clear();
    EXPECT_EQ(loadTeam("gone"), "资源gone.json加载失败! ");
    // split() returns one part more than there are marks: three logged retries give 4 parts, none
    // gives 1.
    EXPECT_EQ(ArrayUtil::split(log.text(), "【重试】").size(), tries);
  }
  // The file can be read but not decoded, which is reported like a missing file.
  file("text.png", "no picture");
  EXPECT_EQ(loadTeam("wrong"), "资源text.png加载失败! ");
  // Used-up retries don't block the file for good: the single remaining attempt succeeds once the
  // file exists.
  file("gone.json", "{}");
  EXPECT_EQ(loadTeam("gone"), "complete ");
}

TEST_F(Resources, ReleasesUnfinishedLoadersWhenTheProgramEnds) {
  LoopbackServer server;
  // The delay keeps the text and the request waiting for an answer when their owners let go of
  // them.
  server.on("/slow", {.body = "late", .delayMs = 100});
  auto picture = make<NetBitImg>("storage:/a.png");
  auto text = make<VuStringLoader>();
  text->load(server.url("/slow"));
  auto request = make<HttpRemote>(server.url("/slow"), "a=1");
  request->start();
  auto list = LoaderCenter::getIns()->load({make<ResourceVo>("a.png")});
  // Weak references show whether anything still holds the objects after the local references and
  // the singletons are gone.
  Weak<Object> all[] = {picture, text, request, list};
  picture = nullptr;
  text = nullptr;
  request = nullptr;
  list = nullptr;
  Singleton::clear();
  // The difference of the addresses is the index of the object that survived, such as 0 for the
  // picture.
  for (auto& one : all) EXPECT_TRUE(one.expired()) << &one - all;
}

TEST_F(Resources, ShowsFilesThatFailDuringTheStart) {
  // Only a.txt exists at first, so the start cannot complete.
  configure("<resource src='a.txt' loadwhenstart='1'/><resource src='b.txt' loadwhenstart='1'/>");
  file("a.txt", "a");
  StageDriver::startup(stage);
  auto layer = make<Container>();
  LoaderCenter::getIns()->loadWhenStart(on<&LoadHeard::complete>(heard.get()), {}, {}, layer);
  // The text field is in the layer before the call returns; a failure later replaces its text.
  ASSERT_EQ(layer->childCount(), 1);
  auto text = std::dynamic_pointer_cast<TextField>(layer->childAt(0));
  EXPECT_TRUE(waitUntil([&] { return text->text() == "资源b.txt加载失败!"; })) << text->text();
  EXPECT_EQ(heard->what, "");
  file("b.txt", "b");
  LoaderCenter::getIns()->loadWhenStart(on<&LoadHeard::complete>(heard.get()), {}, {}, layer);
  EXPECT_TRUE(waitUntil([&] { return !heard->what.empty(); }));
  // A completed start clears the layer, including the message of the failed attempt.
  EXPECT_EQ(layer->childCount(), 0);
}

TEST_F(Resources, DeciphersTextsAndTables) {
  VuStringLoader::globalCryptoMode = true;
  VuStringLoader::globalCryptoModeSrcHash = QELCryptor::getHashSrc;
  VuStringLoader::globalJsonCryptoModeFunction = QELCryptor::jsonDecodeHandler;
  VuStringLoader::textKey = "keytexts";
  auto table = Value::parse(R"({"10":{"name":"怪"},"9":{"name":"兽"}})");
  // Rows with crypto are looked up under the hashed name, so the test must store the files under
  // that name. plain.json has no crypto mark and keeps both its name and its content, even in
  // crypto mode.
  file(QELCryptor::getHashSrc("t.json"), QELCryptor::packTable(table));
  file(QELCryptor::getHashSrc("s.txt"), QELCryptor::hideText("剧本", "keytexts"));
  // Enciphered with a key other than `textKey`. This must end as a load error, not as garbled
  // text.
  file(QELCryptor::getHashSrc("bad.txt"), QELCryptor::hideText("剧本", "otherkey"));
  file("plain.json", "[5]");
  configure(
      "<resource src='t.json' crypto='1' team='t'/><resource src='s.txt' crypto='1' team='t'/>"
      "<resource src='plain.json' team='t'/><resource src='bad.txt' crypto='1' team='bad'/>");
  EXPECT_EQ(loadTeam("t"), "complete ");
  EXPECT_EQ(RM::TXT->getJson("t").json(), table.json());
  EXPECT_EQ(RM::TXT->getJson("plain")[0], 5);
  EXPECT_EQ(RM::TXT->getTxt("s"), "剧本");
  EXPECT_EQ(loadTeam("bad"), "资源bad.txt加载失败! ");
}

TEST_F(Resources, MissingSoundsAreRemovedAndLogged) {
  auto missing = RM::SND->getSound("data/snd/none.mp3");
  EXPECT_TRUE(missing);  // returned before the file turns out to be missing
  // A second request during loading gets the same object rather than a new one.
  EXPECT_EQ(RM::SND->getSound("data/snd/none.mp3"), missing);
  EXPECT_TRUE(waitUntil([&] { return !RM::SND->hasResource("data/snd/none.mp3"); }));
  // Once the file is known to be missing, further requests return null.
  EXPECT_FALSE(RM::SND->getSound("data/snd/none.mp3"));
  EXPECT_TRUE(log.contains("预判为空:data/snd/none.mp3"));
  EXPECT_FALSE(RM::SND->getSound("no.SuchClass"));
}

TEST_F(Resources, CsvTablesBecomeNestedRecords) {
  auto resource = make<ResourceVo>("t.csv");
  // Two key columns: rows are nested by id, then by level. The record keeps level but not id.
  resource->param = "2";
  // The second line holds titles for people and yields no record. The quotes keep the comma inside
  // "1,5".
  resource->data("id,level,cost\r\n编号,等级,花费\r\n7,1,10\r\n7,2,20\r\n8,1,\"1,5\"\r\n");
  RM::getInstance()->add(resource);
  EXPECT_EQ(
      DM::getInstance()->pool().find("t")->json(),
      R"({"7":{"1":{"level":"1","cost":"10"},"2":{"level":"2","cost":"20"}},"8":{"1":{"level":"1","cost":"1,5"}}})");
  struct Row : IFields {
    int level = 0;
    double cost = 0;
    FIELDS(IFields, level, cost)
  } row;
  // Fills the listed fields by name and turns the texts into numbers: 2 + 20 = 22.
  DM::get("t", "7,2", &row);
  EXPECT_EQ(row.level + row.cost, 22);
  // Id 7 has no level 9, so the result is the whole record of 7 with its levels as keys. An
  // unknown id gives an empty value and a log line.
  EXPECT_EQ(DM::get("t", "7,9")["1"]["cost"], 10);
  EXPECT_TRUE(DM::get("t", 9).none());
  EXPECT_TRUE(log.contains("静态数据[t]中不存在主键为[9]的数据"));
}

// Loads the content that tools/pack made, from the start list to the tables.
TEST_F(Resources, TheGamesOwnContentLoads) {
  // Drops the fixture's mapping, so the paths of the real content aren't sent to the test's
  // storage.
  RM::globalSrcHack = {};
  ASSERT_TRUE(startResources());
  EXPECT_EQ(Saver::GLOBAL_SITE, "keeper");
  LoaderCenter::getIns()->loadWhenStart(on<&LoadHeard::complete>(heard.get()), on<&LoadHeard::progressed>(heard.get()));
  // Waits for exactly this text; an error message would make the wait fail.
  EXPECT_TRUE(waitUntil([&] { return heard->what == "complete "; }));
  EXPECT_TRUE(Art::has("skin.YesNoPanelUI"));
  heard->shares.clear();
  EXPECT_EQ(loadTeam("secondload"), "complete ");
  EXPECT_TRUE(std::is_sorted(heard->shares.begin(), heard->shares.end()));
  EXPECT_TRUE(RM::TXT->getJson("monster_info")["datas"].map());
  EXPECT_NE(RM::TXT->getTxt("words"), "");
}
