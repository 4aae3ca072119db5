/*
 * Runs the launcher and its bridge against fake native extensions, which are registered under the
 * names of the real ones. Calls to the publisher's extension end up in one static text, which
 * calls() returns and empties; answers travel the other way, as status events that say() sends. An
 * Ear turns the callbacks that follow into text, so that one comparison covers their number, order
 * and arguments. The later tests use the same events to take the launcher through unpacking,
 * updating and loading the program.
 */
#include <filesystem>

#include "framework/device/platform.h"
#include "game/model/game_math.h"
#include "launcher/expansion_file.h"
#include "launcher/home_bridge.h"
#include "launcher/launch.h"
#include "launcher/native_extension.h"
#include "launcher/qel_loader_vok.h"
#include "launcher/vok_qel_bridge.h"
#include "support/log_lines.h"
#include "support/write_zip.h"
#include "ui/io/saver.h"
#include "ui/resources/qel_cryptor.h"

namespace {
// Stands in for the publisher's native library. Records all calls, and sends the events that a test gives it.
struct FakeExtension : NativeExtension {
  // Each new extension puts itself here, so say() reaches the one created last. A bridge or VokSdk
  // must have opened an extension before say() is used.
  static inline FakeExtension* opened;
  static inline std::string calls;
  FakeExtension() { opened = this; }
  Value call(const std::string& function, const Value::List& arguments) override {
    // Calls are joined without a separator, as in `logout[]pay["a"]`. Every function answers "1",
    // which is why isVisitor() is true and getIDFA() returns "1" below.
    calls += function + Value(arguments).json();
    return "1";
  }
};
struct Device : NativeExtension {
  Value call(const std::string& function, const Value::List& arguments) override {
    // The answer contains the argument, so the expected "id of kav" also proves what the bridge
    // asks for.
    if (function == "hashedId") return "id of " + arguments[0].text();
    return Value::parse(function == "buildInfo" ? R"({"brand":"b","model":"m"})"
                                                : R"({"typeName":"n","extraInfo":"i"})");
  }
};
using Extensions = Makers<NativeExtension, std::string>;
// Runs before the first test, so the names are known when a bridge opens its extensions.
const bool publisherKnown = Extensions::add<FakeExtension>(VokSdk::EXTENSION_ID) &&
                            Extensions::add<Device>(VokQelBridge::DEVICE_TOOLKIT) &&
                            Extensions::add<Device>(VokQelBridge::DEVICE_ID);

// Appends each callback to one text. A callback that is missing, repeated or out of order
// therefore changes the result.
struct Ear : Object {
  using Text = const std::string&;
  std::string heard;
  void note(const char* what) { heard += what + std::string(";"); }
  void event(VuEvent& event) { heard += "event " + event.type + event.data.text() + ";"; }
  void player(bool, Text uid, Text token) { heard += uid + "," + token + ";"; }
  void login(bool success, Text uid, Text sign, Text time, Text fb, Text google, Text game) {
    heard += (success ? "in " : "out ") + uid + "," + sign + "," + time + "," + fb + "," + google + "," + game + ";";
  }
};

struct Publisher : Update {
  Publisher() {
    // The text is static and may still hold calls of the test before. It is emptied before the new
    // bridge can make its own.
    FakeExtension::calls = "";
    MobiTools::platformsString = Platform::ANDORID;
    QelCenter::platform = QelCenter::PLATFORM_ANDROID;
    BaseQelBridge::bridge = make<VokQelBridge>();
    File::root("documents", stored("documents").systemPath());
  }
  static std::string calls() { return std::exchange(FakeExtension::calls, ""); }
  static void say(const std::string& level, const std::string& code = "") {
    FakeExtension::opened->dispatchEvent(StatusEvent(level, code));
  }
  auto note(const char* what) { return on<&Ear::note>(ear.get(), what); }
  Ref<Ear> ear = make<Ear>();
};
}  // namespace

TEST_F(Publisher, PassesCallsToTheNativeExtension) {
  // The extension gets the first three arguments but not the products, and the callback runs
  // without waiting for an event.
  QelBridge->initHalvern(7, "key", "app", "products", note("ready"));
  EXPECT_EQ(ear->heard, "ready;");
  QelBridge->loginTelmark("ui", {});
  QelBridge->logout({});
  QelBridge->payTelmark("a", "b", "c", "d", "e", "f", "g", {}, {});
  EXPECT_EQ(calls(), R"(init[7,"key","app"]login["ui"]logout[]pay["a","b","c","d","e","f","g"])");
  QelBridge->userUpdateTelmark("a", "b", "c", "d", "e", "f", "g");
  QelBridge->traceEventTelmark("a", "b", "c");
  QelBridge->common("naver", "");
  EXPECT_EQ(calls(), R"(userUpdate["a","b","c","d","e","f","g"]trace["a","b","c"]common["naver",""])");
  EXPECT_EQ(Value(Value::List{QelBridge->getPhoneBrand(), QelBridge->getPhoneModel(), QelBridge->getNetwork(),
                              QelBridge->getIsp(), QelBridge->getDeviceId()})
                .json(),
            R"(["b","m","n","i","id of kav"])");

  auto sdk = VokSdk::getIns();
  // For "ios", the number reaches the extension as the text "7"; initHalvern() above passes it as
  // a number.
  sdk->init(7, "key", "app", {}, "ios");
  sdk->iosVerifyPay();
  EXPECT_TRUE(sdk->isVisitor());
  EXPECT_EQ(sdk->getIDFA(), "1");
  EXPECT_EQ(calls(), R"(init["7","key","app"]iosVerifyPay[]iosGetUserType[]getIDFA[])");
}

TEST_F(Publisher, HandlesMissingRefusedAndRepeatedReplies) {
  for (auto type : {"userChange", "exit", "userUpgrade", "logoutComplete", "receiveMessage", "trace"})
    QelBridge->eventer()->addEventListener(type, on<&Ear::event>(ear.get()));
  // Each case lists the events sent and the text they must cause. Login fields are split at "|":
  // success, uid, sign, time and three further ids. Missing ones become empty, but a success
  // without a uid counts as a failure. Login, logout and payment callbacks are used up by their
  // first answer, while the one for upgrades stays. A failed payment also drops the callback for
  // success, except on iOS, where a later event can still report it.
  struct Case {
    std::vector<std::pair<const char*, const char*>> said;
    const char* heard;
  } cases[]{
      {{}, ""},
      {{{"loginComplete", "1|u|s|t|f|g|h"}, {"loginComplete", "1|x|y"}}, "in u,s,t,f,g,h;"},
      {{{"loginComplete", "1|u|s|t"}}, "in u,s,t,,,;"},
      {{{"loginComplete", "1"}}, "out ,,,,,;"},
      {{{"loginComplete", "0|u|s"}}, "out u,s,,,,;"},
      {{{"logoutComplete", ""}, {"logoutComplete", ""}}, "left;event logoutComplete;"},
      {{{"paySuccess", ""}, {"paySuccess", ""}, {"payFail", ""}}, "paid;"},
      {{{"payFail", ""}, {"paySuccess", ""}}, "unpaid;"},
      {{{"payEvent", "6"}, {"payEvent", "7"}, {"payEvent", "8"}}, ""},
      {{{"payEvent", "9"}, {"payEvent", "3"}, {"payEvent", "11"}, {"payEvent", "11"}}, "ios unpaid;ios paid;"},
      {{{"userUpgrade", ""}, {"userUpgrade", ""}}, "upgraded;event userUpgrade;upgraded;event userUpgrade;"},
      {{{"exit", "x"}, {"userChange", ""}, {"trace", ""}, {"receiveMessage", "!"}},
       "event exit;event userChange;event receiveMessage!;"},
  };
  LogLines log(LogLines::ALL);
  for (auto& one : cases) {
    // Registering again replaces what the previous case left unused. The first case sends nothing,
    // and still the second hears one login.
    QelBridge->loginTelmark("ui", on<&Ear::login>(ear.get()));
    QelBridge->logout(note("left"));
    QelBridge->setUserUpgrade(note("upgraded"));
    QelBridge->payTelmark("", "", "", "", "", "", "", note("paid"), note("unpaid"));
    VokSdk::getIns()->iosPay("", "", "", "", "", "", "", note("ios paid"), note("ios unpaid"));
    for (auto [level, code] : one.said) say(level, code);
    EXPECT_EQ(std::exchange(ear->heard, ""), one.heard);
  }
  // The replies to a login contain the player's sign, so they must not appear in the log.
  EXPECT_FALSE(log.contains("u|s"));
}

TEST_F(Publisher, RestoresTheAccountIfItsFileIsDamaged) {
  Saver::setGlobalSite("home");
  auto player = [&] {
    // A new bridge for each login, so the account can't come from the memory of the last one.
    make<HomeBridge>()->login(on<&Ear::player>(ear.get()));
    return std::exchange(ear->heard, "");
  };
  auto first = player();
  stored("server/account").write("damaged");
  EXPECT_EQ(player(), first);
  EXPECT_EQ(stored("server/account.damaged1").read(), "damaged");
  // The account is kept twice, in the file and by the Saver. The login above restored the file
  // from the Saver's copy; now this copy is gone, and the file must supply the same account.
  Saver::removeAuto("homeAccount");
  EXPECT_EQ(player(), first);
  Saver::GLOBAL_SITE = "";
}

TEST_F(Publisher, UnpacksTheExpansionFileOnceIntoTheStorage) {
  // Set to the opposite of what the loader must choose, so the check below can't pass by default.
  GameMath::ModeTrace = true;
  stage->addChild(make<QELLoader_vok>());
  EXPECT_EQ(QelCenter::platform + QelCenter::channel + QelCenter::payMode, "ANDROIDTELMARKgoogle");
  EXPECT_TRUE(QelCenter::smallPackage && GameMath::ModeCrypto && !GameMath::ModeTrace);
  EXPECT_TRUE(QelUpdateCenter::updateServer.starts_with("https://"));
  EXPECT_TRUE(QelUpdateCenter::updateServer.ends_with("/res2/gp/"));
  EXPECT_TRUE(ExpansionFile::archive().name().starts_with("main.1001006."));
  // Must follow the loader's creation, which sets the public address, and come before the launcher
  // asks for the update list.
  QelUpdateCenter::updateServer = web.url("/");
  say("receiveMessage", "something else");
  Tour::wait(5000);
  EXPECT_SHOWN("检测本地文件");

  auto deliver = [&] {
    EXPECT_EQ(calls(), R"(common["ObbUnzip",""])");
    // The event is sent twice, because a repeated one must not disturb the unpacking.
    say("receiveMessage", "ObbUnzip");
    say("receiveMessage", "ObbUnzip");
    Tour::wait(100);
  };
  ExpansionFile::archive().write("no archive");
  deliver();
  EXPECT_SHOWN("重试");
  EXPECT_FALSE(stored("1001006.lock").exists());
  Tour::tap("btn_yes");
  // The names try what an archive may contain: a path to be tidied, one that leads out of the
  // storage, and two files of the storage that unpacking must not create.
  auto content =
      writeZip({{"./data/a", "1"}, {"../b", "2"}, {"server/account", "3"}, {"version.json", R"({"version": 9})"}});
  // Written before the disk is full. Its 2000 bytes exceed the 1000 that a file may then have, so
  // unpacking fails.
  ExpansionFile::archive().write(writeZip({{"large", std::string(2000, '1')}}));
  {
    FullDisk full;
    deliver();
  }
  EXPECT_SHOWN("请先清理出一些存储空间");
  ExpansionFile::archive().write(content);
  begin();
  deliver();
  ASSERT_TRUE(waitUntil([] { return !QELLoaderStarter::getIns()->fetching(); }));
  // After the unpacking, the launcher lets about three seconds pass: the game hasn't started after
  // 2500 ms, but has after 3100 ms.
  Tour::wait(2500);
  EXPECT_FALSE(inGame());
  Tour::wait(600);
  EXPECT_TRUE(inGame());
  EXPECT_EQ(web.requests().size(), 1u);
  // The game finds the unpacked files in the same place as installed ones.
  EXPECT_EQ(File::resolve("data/a").read() + stored("1001006.lock").read(), "1helloWord!!");
  EXPECT_FALSE(stored("version.json").exists() || stored("server/account").exists());

  calls();  // drops the calls that the game has made
  // The lock file marks the archive as unpacked. If the next start unpacked it again, this newer
  // file would be overwritten. Only reset() removes the lock.
  stored("data/a").write("updated");
  begin();
  deliver();
  EXPECT_EQ(stored("data/a").read(), "updated");
  QelUpdateCenter::getIns()->reset();
  EXPECT_FALSE(stored("1001006.lock").exists());
}

// In the publisher's edition, an update overwrites the files that the launcher has unpacked.
TEST_F(Publisher, ASmallPackageRestoresMissingAndBrokenFiles) {
  auto table = QELCryptor::getHashSrc("data/table/item_info.json");
  // Builds an installation that lacks just the table. The other codes are copied, which also
  // creates the folder for the links; linking the whole codes folder would bring the table back.
  auto packed = File::resolve("app:/"), app = stored("documents/app");
  for (auto& file : packed.child("codes").list())
    if (file.name() != File::resolve(table).name()) file.copyTo(app.child("codes/" + file.name()));
  for (auto& file : packed.list())
    if (file.name() != "codes") std::filesystem::create_symlink(file.systemPath(), app.child(file.name()).systemPath());
  QelCenter::channel = QelCenter::CHANNEL_TELMARK;
  QelCenter::smallPackage = true;
  // The table is read before the app folder changes in the next line, as the new one doesn't
  // contain it.
  ExpansionFile::archive().write(writeZip({{table, File::resolve(table).read()}}));
  File::root("app", app.systemPath());
  auto comesUp = [&] {
    begin();
    say("receiveMessage", "ObbUnzip");
    waitUntil([] { return !QELLoaderStarter::getIns()->fetching(); });
    say("receiveMessage", "ObbUnzip");  // the launcher calls the extension again if an update was withdrawn
    waitForQuestion();
    if (!inGame()) agree(100);
    // Ends at the title screen or at an error message, and is true only for the title screen.
    return waitUntil([] {
             Loop::step(50);
             return Tour::find("PressStartPanel/btn_pressstart") || Tour::find("TRELYesPanel");
           }) &&
           !Tour::find("TRELYesPanel");
  };
  web.on("/" + table, {.body = "of another version"});
  // The text served above has 18 bytes, so its size raises no doubt. That it is no table shows
  // only when the game reads it; the launcher then returns to the built version and unpacks the
  // original.
  auto row = entry("data/table/item_info.json", 18);
  row.set("crypto", true);
  offer(listOf({row}));
  EXPECT_TRUE(comesUp());
  EXPECT_EQ(version(), built());
  offer(listOf({}));
  stored(table).remove();
  EXPECT_TRUE(comesUp());

  // From here on, the files can't be unpacked again.
  ExpansionFile::archive().remove();
  auto bytes = stored(table).read();
  stored(table).remove();
  EXPECT_FALSE(comesUp());
  stored(table).write(bytes);  // the file was only unreadable for a while
  EXPECT_TRUE(comesUp());
  offer(listOf({shelve("a", "new"), entry("missing", 1)}));
  begin();
  say("receiveMessage", "ObbUnzip");
  waitForQuestion();
  agree(100);
  EXPECT_SHOWN("[404:ioError]");
  offer(listOf({}));  // the update is withdrawn
  EXPECT_TRUE(comesUp());
}

TEST_F(Publisher, RepeatedReadyEventsDontRestartTheLauncher) {
  struct Halvern : VokQelBridge {
    // Completes at once and keeps the callback, so the test can report "ready" as often as it
    // likes.
    void initVok(int, Text, Text, Done onComplete) override { (ready = onComplete)(); }
    Callback<> ready;
  };
  auto sdk = make<Halvern>();
  BaseQelBridge::bridge = sdk;
  QelCenter::channel = QelCenter::CHANNEL_HALVERN;
  File::root("app", content(built()).systemPath());
  auto again = [&] {
    sdk->ready();
    say("receiveMessage", "ObbUnzip");
  };
  web.on(std::string("/") + UpdateList::NAME, {.status = 503});
  begin();
  again();
  waitForQuestion();
  EXPECT_SHOWN("链接不到网络");
  offer(listOf({shelve("a", "new")}));
  Tour::tap("btn_yes");
  again();  // the extension's event for this attempt; the next call sends it a second time
  again();
  waitForQuestion();
  EXPECT_SHOWN("本次更新包");
  Tour::tap("btn_yes");
  again();
  waitForQuestion();
  EXPECT_TRUE(inGame()) << shownText();
  again();
  EXPECT_EQ(web.requests().size(), 4u);  // three lists and one file
}

TEST_F(Publisher, EachEditionLoadsItsOwnProgram) {
  struct Case {
    const char *platform, *channel, *payMode, *calls, *program;
  };
  auto halvern = R"(init[72939,"e5c2b9d0f4a61c87b3e0d5f29a4c6b1e","production"]common["ObbUnzip",""])";
  for (Case one : {Case{"ANDROID", "HALVERN", "mycard", halvern, "QELMain_mycard.app"},
                   {"ANDROID", "HALVERN", "alipay", halvern, "QELMain_alipay.app"},
                   {"ANDROID", "HALVERN", "halvern", halvern, "QELMain.app"},
                   {"ANDROID", "PEXO", "alipay", "", "QELMain.app"},
                   {"PC", "TELMARK", "google", "", "QELMain.app"}}) {
    QelCenter::platform = one.platform, QelCenter::channel = one.channel, QelCenter::payMode = one.payMode;
    // A damaged program makes the launcher show the name of the file it tried to load. HALVERN
    // adds the payment mode for mycard and alipay; PEXO loads the plain name even with alipay.
    stored(one.program).write("damaged");
    begin();
    EXPECT_EQ(calls(), one.calls);
    if (*one.calls) say("receiveMessage", "ObbUnzip");
    waitForQuestion();
    EXPECT_SHOWN(std::string("(1)[") + one.program + "]");
  }

  struct Ios : BaseQelBridge {
    Ref<Node> main = make<Container>();
    Ref<Node> getMain() override { return main; }
  };
  QelCenter::platform = QelCenter::PLATFORM_IOS;
  BaseQelBridge::bridge = make<Ios>();
  start();
  // On iOS the bridge supplies the main node. The game starts although the damaged QELMain.app is
  // still in the storage, so that file isn't loaded.
  EXPECT_TRUE(inGame() && QelBridge->getMain()->stage());
}
