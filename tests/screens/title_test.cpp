/*
 * Walks the way from the title to the ranch as a player does: start, notice, list of servers,
 * keeper and game. Title opens the game for a device and an account, and its tests then refuse,
 * drop or hold requests or change the user on the way. A saved notice or server shortens that way,
 * so what a test has stored decides which screens it must tap through. The tests on ScreenSession
 * open single forms in a session that is already running.
 */
#include "autoplay/headless_game.h"
#include "framework/device/mobi_tools.h"
#include "framework/device/platform.h"
#include "game/bridge/qel_bridge.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/account_center.h"
#include "game/centers/session/game.h"
#include "game/net/net_center.h"
#include "launcher/home_bridge.h"
#include "runtime/display/input.h"
#include "runtime/system/file.h"
#include "runtime/text/text_field.h"
#include "screens/shared/places/task_start_panel.h"
#include "screens/title/create_chara_panel.h"
#include "screens/title/notice_panel.h"
#include "screens/title/press_start_panel.h"
#include "screens/title/real_name_panel.h"
#include "screens/title/server_select_panel.h"
#include "screens/title/set_up_mode.h"
#include "story/story_panel.h"
#include "support/session.h"
#include "ui/io/saver.h"
#include "ui/popups/pop_center.h"
#include "ui/resources/start_resources.h"

namespace {
void tapWhenThere(const std::string& path) {
  Tour::until(path);
  Tour::tap(path);
}

// Sends the event by which the platform reports another account. The game has to react to it at
// any moment, also while a request is on its way.
void changeUser() { QelBridge->eventer()->dispatchEvent(QelBridgeEvent::USER_CHANGE); }

// Reads the text before the tap, since the dialog is gone afterwards. Waiting for its end keeps
// the next tap from hitting it.
std::string dismissDialog() {
  Tour::until("TRELYesPanel/lbtn_yes");
  auto text = Tour::text("TRELYesPanel/text_content");
  Tour::tap("TRELYesPanel/lbtn_yes");
  Tour::gone("TRELYesPanel");
  return text;
}

// Sets the text directly, without focus or keyboard. Tests about typing have to use Input::text.
// The path must name a TextField, or the cast gives null.
void fill(const std::string& path, const std::string& text) {
  std::dynamic_pointer_cast<TextField>(Tour::need(path))->text(text);
}

struct Title : Headless {
  // Device and account have to be set before the title opens. A failed assertion leaves only this
  // function, not the test that called it.
  void open(const char* device, const std::string& account = "evening") {
    ASSERT_TRUE(startResources());
    MobiTools::platformsString = device;
    HomeBridge::useAccount(account);
    HeadlessGame::getIns()->openTitle();
  }
  // Expects the notice to come up, so it is of no use after the notice has been saved as read.
  void toServerList() {
    tapWhenThere("btn_pressstart");
    tapWhenThere("NoticePanel/btn_close");
    Tour::until("list_servers/item_1");
  }
};

TEST_F(Title, KnownKeepersEnterWithinThreeSecondsAndCanReturn) {
  open(Platform::ANDORID);
  // With this server and the notice saved, the start leads straight to the keeper. The last part
  // of the key is the account's name.
  Saver::saveAuto("VOKserverevening", 1);
  Saver::saveAuto("notice", Value::parse(File::at("content/tables/house_rules.json").read())["notice"]["text"]);
  auto goHome = [] {
    tapWhenThere("LoginCharaPanel/btn_login");
    Tour::gone("LoginBg");
    Tour::gone("Blacker");
    ASSERT_TRUE(Master);
  };
  Tour::until("btn_pressstart");
  // The clock starts at the tap, so the loading of the title doesn't count towards the three
  // seconds.
  double began = Loop::exactMs();
  Tour::tap("btn_pressstart");
  goHome();
  EXPECT_LT(Loop::exactMs() - began, 3000);

  TaskStartPanel::getIns()->start(TaskCenter::getIns()->getProcessTask("1001009"));
  ASSERT_TRUE(Tour::find("Blacker"));
  // Returns to the title while the cover is still there, so the quest step is cut off before it
  // has begun.
  PressStartPanel::reload();
  // Without its keeper, the ranch must stop. So must the quest step that waited for the cover.
  Tour::wait(5000);
  EXPECT_FALSE(Master);
  tapWhenThere("btn_pressstart");
  // After a return the list is shown, although a server is saved. The player can thus choose
  // another one.
  tapWhenThere("list_servers/item_1");
  goHome();
  EXPECT_FALSE(TaskStartPanel::getIns()->running());

  StoryPanel::getIns()->start("no_such_story");
  PressStartPanel::reload();
  EXPECT_FALSE(StoryPanel::telling())
      << "the message about the missing story is closed together with the keeper's screens";
}

TEST_F(Title, ReportsANewKeeperOnlyAtTheFirstLogin) {
  // Stands in for the publisher's bridge and appends each flag, so the string holds the whole
  // history of reports.
  struct Publisher : HomeBridge {
    void userUpdateTelmark(Text, Text, Text, Text, Text, Text, Text isFirst) override { reported += isFirst; }
    std::string reported;
  };
  open(Platform::ANDORID, "new");
  auto sdk = make<Publisher>();
  BaseQelBridge::bridge = sdk;
  Saver::saveAuto("notice", Value::parse(File::at("content/tables/house_rules.json").read())["notice"]["text"]);
  // The expected history grows by one flag a round: "1" for the first login, then a "0" for each
  // later one.
  for (auto reported : {"1", "10", "100"}) {
    tapWhenThere("btn_pressstart");
    tapWhenThere("list_servers/item_1");
    Tour::until("LoginCharaPanel/btn_login");
    // The edition is switched only around the login, the moment of the report. The title's own
    // screens run with the former channel, which is put back below.
    auto channel = std::exchange(QelCenter::channel, QelCenter::CHANNEL_TELMARK);
    Tour::tap("LoginCharaPanel/btn_login");
    Tour::until("StoryPanel");
    Tour::wait(1000);
    QelCenter::channel = channel;
    // The opening story plays in each round, so the keeper is still at the start of the game and
    // only the flag tells the logins apart.
    EXPECT_EQ(StoryPanel::getIns()->curScript(), "sys_guide_1");
    EXPECT_EQ(sdk->reported, reported);
    PressStartPanel::reload();
  }
}

TEST_F(Title, LoginCanBeRetriedAfterEveryFailure) {
  open(Platform::ANDORID);
  auto& server = HeadlessGame::getIns()->server();
  server.failNext("userServerService/loginUser", LocalServer::REFUSED);
  tapWhenThere("btn_pressstart");
  dismissDialog();
  EXPECT_FALSE(Tour::find("ServerSelectPanel")) << "the tap that closes the dialog doesn't reach the title";
  // A lost notice isn't a reason to stop: the list of servers has to appear without it.
  server.failNext("gameService/queryGameNotice", LocalServer::DROPPED);
  tapWhenThere("btn_pressstart");
  Tour::until("list_servers/item_1");

  server.failNext("userServerService/enterGame", LocalServer::REFUSED);
  tapWhenThere("list_servers/item_1");
  EXPECT_EQ(dismissDialog(), "服务器繁忙，请稍后再试吧！");
  server.failNext("userServerService/enterGame", LocalServer::DROPPED);  // the connection breaks: a toast says so
  tapWhenThere("list_servers/item_1");
  for (auto mishap : {LocalServer::REFUSED, LocalServer::DROPPED}) {  // the game server fails
    // After this failure the list stays open, and the next round can tap the same server again.
    server.failNext("getSysCurTime/execute", mishap);
    tapWhenThere("list_servers/item_1");
  }
  for (auto mishap : {LocalServer::REFUSED, LocalServer::DROPPED}) {  // the game server fails at the next request
    server.failNext("masterService/masterQuery", mishap);
    tapWhenThere("list_servers/item_1");
    // Here the failure leads back to the title, so the start has to be pressed before the list
    // returns.
    tapWhenThere("btn_pressstart");
  }
  // The keeper's details come in two requests. If either is refused, the login must end, and a new
  // one must be possible.
  for (auto half : {"masterService/masterQueryDetail", "masterService/queryMasterSecondDetail"}) {
    tapWhenThere("list_servers/item_1");
    server.failNext(half, LocalServer::REFUSED);
    tapWhenThere("LoginCharaPanel/btn_login");
    Tour::gone("LoginCharaPanel");
    changeUser();  // shows no message, because nobody has entered the game
    tapWhenThere("btn_pressstart");
  }

  Tour::until("list_servers/item_1");
  // Holds the reply until the user has changed. The late reply must not bring the former user into
  // the game, as the start below works as usual.
  server.failNext("userServerService/enterGame", LocalServer::HELD);
  Tour::tap("list_servers/item_1");
  changeUser();
  server.release();
  server.failNext("userServerService/loginUser", LocalServer::HELD);
  tapWhenThere("btn_pressstart");
  changeUser();
  server.release();
  Tour::wait(500);
  EXPECT_FALSE(Tour::find("ServerSelectPanel")) << "the reply belongs to the previous user's login";
  // The server accepts the request, but never replies.
  for (auto path : {"getSysCurTime/execute", "masterService/masterQuery"}) {
    // Begins each round at the title, whatever the round before left open.
    PressStartPanel::reload();
    server.failNext(path, LocalServer::HELD);
    tapWhenThere("btn_pressstart");
    tapWhenThere("list_servers/item_1");
    // The request must still be waiting after 50 seconds and be given up after 61, so the time
    // limit has to lie between the two.
    Tour::wait(50000);
    EXPECT_FALSE(NetCenter::getIns()->idle()) << "slow servers have time to reply";
    Tour::wait(11000);
    EXPECT_TRUE(NetCenter::getIns()->idle()) << path;
    // Lets the late reply arrive after the request was given up. It must not disturb the next
    // round.
    server.release();
  }
  PressStartPanel::reload();
  server.failNext("userServerService/firstOpenGame", LocalServer::DROPPED);
  tapWhenThere("btn_pressstart");
  Tour::until("list_servers/item_1");
}

TEST_F(Title, ServerListHasPagesAndNeverAutoselectsBannedKeepers) {
  open(Platform::ANDORID);
  toServerList();
  Saver::saveAuto("VOKserverevening", 1);
  // Server 1 is saved as the last choice, so only this status keeps it from being entered at once.
  // The list has to appear again.
  AccountCenter::getIns()->userServerList.front()->masterStatus = 0;
  // As if an unreachable game server had been chosen before. The notice comes from the login server.
  NetCenter::SERVER = "http://127.0.0.1:1/";
  Tour::tap("btn_notice");
  tapWhenThere("NoticePanel/btn_close");
  Tour::until("list_servers/item_1");
  AccountCenter::getIns()->userServerList.front()->masterStatus = 1;
  // Closes the list, because the servers added below are only shown by a panel that is built after
  // them.
  PopCenter::getIns()->topPanel()->showOut();
  Tour::gone("ServerSelectPanel");
  auto& worlds = AccountCenter::getIns()->userServerList;
  // Adds 22 servers, with the ids 2 to 23, to fill more than one page.
  for (int id = 2; id < 24; ++id) {
    auto world = make<ServerVo>();
    world->serverId = id;
    world->serverName = "【新区】麦潮国·第" + std::to_string(100 + id) + "服";
    world->serverStatus = 1;
    worlds.push_back(world);
  }
  // Moves the server that has the keeper to the end, so the test has to page forward twice to
  // reach it.
  std::swap(worlds.front(), worlds.back());
  make<ServerSelectPanel>()->popIn();
  Tour::until("ServerSelectPanel/btn_next");
  Tour::tap("ServerSelectPanel/btn_next");
  Tour::tap("ServerSelectPanel/btn_next");
  tapWhenThere("list_servers/item_3");
  tapWhenThere("LoginCharaPanel/btn_close");
  // With no servers at all, a dialog takes the place of the list, and the title must remain usable
  // behind it.
  worlds.clear();
  make<ServerSelectPanel>()->popIn();
  dismissDialog();
  tapWhenThere("btn_pressstart");  // requests the list again, which may have servers by then
  Tour::until("list_servers/item_1");
}

TEST_F(Title, StopsThePreviousKeepersGameWhenTheUserChanges) {
  // Changes the user at four moments: when the keeper's record arrives, while the cover closes, while the ranch is
  // built, and when the ranch is open.
  for (int ms : {100, 500, 700, 2000}) {
    open(Platform::ANDORID);
    tapWhenThere("btn_pressstart");
    // The notice comes up only in the first round. It counts as read afterwards, and waiting for
    // it again would fail.
    if (ms == 100) tapWhenThere("NoticePanel/btn_close");
    tapWhenThere("list_servers/item_1");
    tapWhenThere("LoginCharaPanel/btn_login");
    Tour::wait(ms);
    changeUser();
    // Gives everything that was under way time to finish, so a ranch that was still being built
    // would show up in the check of Master.
    Tour::wait(3000);
    EXPECT_FALSE(Master);
    EXPECT_EQ(dismissDialog(), "账号已切换，请重新进入游戏。");
  }
}

TEST_F(Title, OnlyTheFirstAnswerToALoginCounts) {
  struct Repeater : HomeBridge {
    // Keeps a copy of the callback before it passes the call on, so the test can answer the same
    // login a second time.
    void login(const LoggedIn& onComplete) override { HomeBridge::login(again = onComplete); }
    LoggedIn again;
  };
  open(Platform::ANDORID);
  Saver::saveAuto("notice", Value::parse(File::at("content/tables/house_rules.json").read())["notice"]["text"]);
  auto sdk = make<Repeater>();
  BaseQelBridge::bridge = sdk;
  for (auto moment : {"at once", "before the worlds", "in the game"})
    for (bool success : {true, false}) {
      SCOPED_TRACE(moment);
      // Called at three places in a round, but answers only at the one that matches. The
      // string_view makes this a comparison of the text and not of pointers.
      auto at = [&](std::string_view now) {
        if (now == moment) sdk->again(success, "another", "token", false);
      };
      PressStartPanel::reload();
      tapWhenThere("btn_pressstart");
      at("at once");
      Tour::until("list_servers/item_1");
      at("before the worlds");
      tapWhenThere("list_servers/item_1");
      tapWhenThere("LoginCharaPanel/btn_login");
      Tour::gone("LoginBg");
      Tour::gone("Blacker");
      at("in the game");
      Tour::wait(3000);
      EXPECT_TRUE(Master);
      EXPECT_FALSE(Tour::find("ServerSelectPanel"));
    }
}

TEST_F(Title, ClosedServersAndInvalidNamesAreRefused) {
  open(Platform::ANDORID, "evening");
  toServerList();
  Tour::tap("ServerSelectPanel/btn_close");
  // The next login is for an account without a keeper, so entering a server leads to the form for
  // a new one.
  HomeBridge::useAccount("stranger");
  tapWhenThere("btn_pressstart");
  auto world = AccountCenter::getIns()->userServerList.at(0);
  // The first two states answer the tap with a dialog and leave the list open. Status 1 lets the
  // player in.
  for (int status : {ServerVo::MAINTENANCE, ServerVo::FULL, 1}) {
    world->serverStatus = status;
    Tour::wait(400);
    Tour::tap("list_servers/item_1");
    if (status != 1) dismissDialog();
  }
  for (auto name : {"", "a b", "晚风"}) {  // the last name belongs to the first account's keeper
    Tour::until("CreateCharaPanel/btn_yes");
    // Each refused name must leave the form open, because the next one is filled into the same
    // form.
    fill("CreateCharaPanel/text_name", name);
    Tour::tap("CreateCharaPanel/btn_yes");
  }
  EXPECT_EQ(dismissDialog(), "角色名字 晚风 已经被使用了！再想一个吧。");
  // A refused name must not mark the server as one where this account has a keeper.
  EXPECT_FALSE(world->hasMaster);

  auto& server = HeadlessGame::getIns()->server();
  server.failNext("userServerService/createMaster", LocalServer::HELD);
  fill("CreateCharaPanel/text_name", "麦子");
  Tour::tap("CreateCharaPanel/btn_yes");
  // Changes the user while the creation is held, so the reply that is released next belongs to
  // nobody who is logged in.
  changeUser();
  server.release();
  Tour::wait(500);
  tapWhenThere("btn_pressstart");  // this user still has no keeper: the new one belongs to the previous user
  Tour::until("list_servers/item_1");
}

TEST_F(Title, AccountFormRequiresThePrefixAndCorrectPassword) {
  open(Platform::PC);
  // Returns whether a token exists right after the tap. A token left from an earlier login would
  // also make it true, so the title has to clear it before.
  auto attempt = [](const char* name, const char* password) {
    Tour::until("LoginPanel/btn_login");
    fill("text_username", name);
    fill("text_password", password);
    Tour::tap("LoginPanel/btn_login");
    return !AccountCenter::getIns()->userToken.empty();
  };
  Tour::wait(2000);
  Tour::tap("mc_logo");
  Tour::tap("img_copyright");
  EXPECT_FALSE(Tour::find("LoginPanel"));
  Tour::tapAt({30, 700});
  EXPECT_FALSE(attempt("mai", "secret"));
  EXPECT_FALSE(attempt("qel_mai", ""));
  Tour::tap("text_username");
  for (auto text : {"qel_mai", "secret"}) {  // with the keyboard only
    // Selects what the field holds, so that the typed text replaces it and isn't appended to it.
    Tour::key('A', true);
    Input::text(text);
    // Tab moves on to the password, and Enter sends the form. The string_view is needed because
    // two char pointers would be compared by address.
    Tour::key(text == std::string_view("secret") ? Keys::ENTER : Keys::TAB);
  }
  EXPECT_FALSE(AccountCenter::getIns()->userToken.empty());
  tapWhenThere("NoticePanel/btn_close");
  tapWhenThere("ServerSelectPanel/btn_close");
  tapWhenThere("btn_pressstart");
  // Also shows that the token of the successful login is gone, or attempt would return true.
  EXPECT_FALSE(attempt("qel_mai", "wrong"));
  EXPECT_EQ(dismissDialog(), "登录失败，密码错误！");
}

TEST_F(Title, TheSetUpModeNeedsACodeOnce) {
  // Counts up to each number and enters it. The last enter comes without a count and returns
  // whether the code was right.
  auto enters = [](const Ref<SetUpMode>& mode, std::initializer_list<int> digits) {
    for (int digit : digits) {
      for (int i = 0; i < digit; ++i) mode->count();
      mode->enter();
    }
    return mode->enter();
  };
  EXPECT_FALSE(enters(make<SetUpMode>(""), {}));
  auto mode = make<SetUpMode>("312");
  // The 0 is an enter without a count, which ends the attempt after the 3. So 3, 1 and 2 don't
  // join to the code.
  EXPECT_FALSE(enters(mode, {3, 0, 1, 2}));
  // Numbers are joined as text, so 3 and 12 give "312" just as single digits would.
  EXPECT_TRUE(enters(mode, {3, 12}));
  // Once unlocked, the mode stays open and needs no digits.
  EXPECT_TRUE(enters(mode, {}));
}

TEST_F(ScreenSession, MaintenanceNoticeChecksTheServerAgainWhenClosed) {
  auto shut = Value::parse(R"({"open": true, "close": true, "closeMsg": "维护中", "text": "稍等"})");
  AccountCenter::getIns()->noticeData = shut;
  make<NoticePanel>()->popIn();
  tapWhenThere("NoticePanel/btn_close");
  EXPECT_EQ(dismissDialog(), "维护中");
  // The first tap showed the closing message and asked the server again. The second finds the
  // server open, so the panel may close.
  tapWhenThere("NoticePanel/btn_close");
  Tour::gone("NoticePanel");
}

TEST_F(ScreenSession, TypingReplacesOnlyTheSuggestedName) {
  make<CreateCharaPanel>()->popIn();
  Tour::until("CreateCharaPanel/btn_yes");
  Tour::drag("CreateCharaPanel/text_name", 60, 0);  // a touch that slips selects part of the name
  Input::text("麦");
  EXPECT_EQ(Tour::text("CreateCharaPanel/text_name"), "麦");
  // Taps outside the form to end the typing. When the field is tapped again, its text is the
  // player's own, and the new character is added to it.
  Tour::tapAt({320, 20});
  Tour::wait(500);
  Tour::tap("CreateCharaPanel/text_name");
  Input::text("子");
  EXPECT_NE(Tour::text("CreateCharaPanel/text_name"), "子");
}

TEST_F(ScreenSession, FormsIgnoreTapsWhileTheySlideUp) {
  make<CreateCharaPanel>()->popIn();
  Tour::until("CreateCharaPanel/btn_yes");
  // Taken before the form slides up. The second tap goes to this old place on purpose, as a quick
  // double tap would.
  auto field = Tour::place("CreateCharaPanel/text_name");
  Tour::tapAt(field);
  Tour::wait(300);
  Tour::tapAt(field);  // by now, btn_yes has moved to this place
  Tour::wait(500);
  EXPECT_TRUE(Tour::reachable("CreateCharaPanel/btn_yes")) << "the second tap must not create a keeper";

  make<RealNamePanel>()->popIn();
  Tour::until("RealNamePanel/btn_yes");
  Tour::tap("text_realName");
  Tour::wait(500);
  // Switches between the fields while the form is up. Both must stay within reach of a tap.
  for (auto next : {"text_realID", "text_realName", "text_realID"}) Tour::tap(next);
}

TEST_F(ScreenSession, RealNamesAreCheckedSentAndRemembered) {
  make<RealNamePanel>()->popIn();
  fill("text_realID", "11010519491231002X");
  // A single character is too short for a name. The number stays the same below, so only the name
  // can have caused the refusal.
  fill("text_realName", "麦");
  tapWhenThere("RealNamePanel/btn_yes");
  EXPECT_EQ(dismissDialog(), "格式错误！请检查填写的资料是否正确。");
  fill("text_realName", "阿麦");
  Tour::tap("RealNamePanel/btn_yes");
  dismissDialog();
  Tour::gone("RealNamePanel");
  EXPECT_EQ(AccountCenter::getIns()->realName, "阿麦");
}
}  // namespace
