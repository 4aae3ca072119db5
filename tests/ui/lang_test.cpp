/*
 * Checks how texts and picture paths are translated and how named values are stored and put into
 * texts. Translations go into the shared LangCenter, either directly as XML or JSON or through
 * LangLoader, and lang() then looks a text up there and fills its placeholders. ParaCenter keeps
 * its values in one global tree, so the tests that need an empty tree clear it first.
 */
#include "ui/texts/lang.h"

#include "runtime/core/xml.h"
#include "runtime/system/file.h"
#include "support/headless.h"
#include "support/log_lines.h"
#include "ui/texts/lang_center.h"
#include "ui/texts/lang_loader.h"
#include "ui/texts/para_center.h"
#include "workshop/svg/svg_reader.h"

TEST(Lang, FillsPlaceholdersInOrder) {
  EXPECT_EQ(lang("错误[{0}]", 408), "错误[408]");
  // With one argument, both {0} are filled and {1} stays as it is.
  EXPECT_EQ(lang("{0}和{1}和{0}", "甲"), "甲和{1}和甲");
  EXPECT_EQ(lang("{0}", "<{1}>", "乙"), "<乙>");  // an argument may contain the next placeholder
}

TEST(Lang, TranslatesUnlessBothLanguagesAreTheSame) {
  // A new instance keeps translations loaded by earlier tests out of this one.
  Singleton::removeIns<LangCenter>();
  auto center = LangCenter::getInstance();
  // The last entry for a text wins, so 金币 becomes 金幣 and not 老. An entry without cht leaves its
  // text unchanged, and word elements are ignored.
  auto xml = readXml(R"(<langs>
    <lang chs="金币" cht="老"/>
    <lang chs="金币" cht="金幣"/>
    <lang chs="体力"/>
    <word chs="体力" cht="不"/>
  </langs>)",
                     "lang.xml");
  center->autoStart();
  center->loadXMLList(*xml);
  EXPECT_EQ(lang("金币"), "金幣");
  EXPECT_EQ(lang("体力"), "体力");
  center->loadJson(Value::parse(R"({"mainLang":"chs","targetLang":"en","datas":[{"chs":"{0}天","en":"{0} days"}]})"));
  // The lookup uses the text with its placeholder still in it; 3 is filled in afterwards.
  EXPECT_EQ(lang("{0}天", 3), "3 days");
  center->startUp();
  EXPECT_EQ(lang("金币"), "金币");
  center->destory();
}

namespace {
struct LangHeard : Object {
  std::string all;
  void loaded() { all += "loaded "; }
  void failed() { all += "failed "; }
};
}  // namespace

using LangFile = Headless;
TEST_F(LangFile, LoadsTranslationsAndReportsMissingOrBrokenFiles) {
  auto heard = make<LangHeard>();
  auto load = [&](const std::string& name) {
    LangLoader::getInstance()->loadConfig(name, on<&LangHeard::loaded>(heard.get()),
                                          on<&LangHeard::failed>(heard.get()));
    // Lets the callback arrive before the next load, which fixes the order of the words in
    // heard->all.
    Loop::stepFor(100);
  };
  File::resolve("storage:/lang.xml").write(R"(<langs><lang chs="牧场" cht="牧場"/></langs>)");
  File::resolve("storage:/broken.xml").write("<langs><lang");
  load("storage:/none.xml");
  load("storage:/broken.xml");
  EXPECT_EQ(lang("牧场"), "牧场");
  load("storage:/lang.xml");
  EXPECT_EQ(lang("牧场"), "牧場");
  EXPECT_EQ(heard->all, "failed failed loaded ");
}

TEST_F(LangFile, TranslatesArtTextsAndPicturePaths) {
  // The art is read before the translations are loaded, so its text can't be translated while the
  // SVG is parsed.
  auto art = SvgReader().readText("<svg><text y='20'>麦穗镇</text></svg>", "sign");
  LangLoader::getInstance()->loadConfig("lang.xml");
  Loop::stepFor(100);
  EXPECT_EQ(std::dynamic_pointer_cast<TextField>(make<Clip>(art)->childAt(0))->text(), "麥穗鎮");
  auto center = LangCenter::getInstance();
  EXPECT_EQ(center->picture("data/img/city/title_city1.png"), "data/img/cht/city/title_city1.png");
  // The picture of an item contains no text, so there is no translated version.
  EXPECT_EQ(center->picture("data/img/item/item_1.png"), "data/img/item/item_1.png");
  // A path that climbs out of the picture folder comes back unchanged.
  EXPECT_EQ(center->picture("data/img/../../x.png"), "data/img/../../x.png");
  center->startUp();
  EXPECT_EQ(center->picture("data/img/city/title_city1.png"), "data/img/city/title_city1.png");
}

TEST(ParaCenter, ReadingAPathCreatesMissingValues) {
  ParaCenter::global = {};
  EXPECT_FALSE(ParaCenter::hasValue("x.y"));
  EXPECT_EQ(ParaCenter::global.find("x"), nullptr);
  // With true, reading a missing path returns none and creates nothing. The plain call below
  // stores an empty text there.
  EXPECT_TRUE(ParaCenter::getValue("a.b", true).none());
  EXPECT_FALSE(ParaCenter::hasValue("a.b"));
  EXPECT_EQ(ParaCenter::getValue("a.b"), Value(""));
  EXPECT_TRUE(ParaCenter::hasValue("a.b"));
  ParaCenter::setValue("a.c", 5, false);
  EXPECT_EQ(ParaCenter::getValue("a.c").whole(), 5);
  // a.c holds the number 5, so the path can't go deeper.
  EXPECT_THROW(ParaCenter::getValue("a.c.d"), std::runtime_error);
}

TEST(ParaCenter, KeepsSecretsOutOfTheLog) {
  LogLines log(LogLines::ALL);
  ParaCenter::setValue("setting.appKey", "abc");
  ParaCenter::setValue("setting.accessToken", "abc");
  EXPECT_FALSE(log.contains("abc"));
  ParaCenter::setValue("setting.autoSaveName", "fs1");
  EXPECT_TRUE(log.contains("fs1"));
}

TEST(ParaCenter, ReplacesPlaceholdersInTexts) {
  ParaCenter::global = {};
  ParaCenter::setValue("gn.myName", "小{gn.kind}", false);
  ParaCenter::setValue("gn.kind", "火苗", false);
  // 小{gn.kind} is itself replaced, giving 小火苗. Empty braces stay, an unknown name becomes nothing,
  // and the last placeholder works without its closing brace.
  EXPECT_EQ(ParaCenter::replaceVars("你好{gn.myName}！{} {gn.none}{gn.kind"), "你好小火苗！{} 火苗");
  ParaCenter::setValue("gn.loop", "{gn.loop}", false);
  EXPECT_EQ(ParaCenter::replaceVars("{gn.loop}"), "{gn.loop}");  // must not loop forever
}
