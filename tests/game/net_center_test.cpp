// The queue of requests and the account, against a server whose replies each test sets.
#include "framework/device/mobi_tools.h"
#include "framework/device/platform.h"
#include "game/bridge/qel_bridge.h"
#include "game/centers/session/account_center.h"
#include "game/centers/session/display_center.h"
#include "game/model/game_math.h"
#include "game/model/history_vo.h"
#include "game/net/net_alchemy.h"
#include "game/net/net_item.h"
#include "game/net/net_master.h"
#include "game/net/net_system.h"
#include "game/tables/table.h"
#include "runtime/core/codec.h"
#include "support/log_lines.h"
#include "support/loopback_server.h"
#include "support/screen.h"
#include "ui/io/saver.h"
#include "ui/popups/yes_no_panel.h"
#include "ui/texts/lang_center.h"

namespace {
// Completions of different kinds write into one list, so it shows what was called and in which
// order; fail stands for a completion that throws.
struct Heard : Object {
  void note(const Value& value) { all.push_back(value); }
  void word(const char* text) { all.push_back(text); }
  void refusal(const std::string& why) { all.push_back(why); }
  void fail() { throw std::runtime_error("a completion fails"); }
  Value::List all;
};

// Each test gets a server of its own. The destructor puts back static settings that would
// otherwise carry over into the next test.
struct Net : Screen {
  Net() {
    // With encryption off, the tests can write replies and read requests as plain JSON.
    GameMath::ModeNetCrypto = false;
    NetCenter::CENTER_SERVER = NetCenter::SERVER = server.url("/");
    BaseQelBridge::bridge = make<BaseQelBridge>();
    QelCenter::platform = QelCenter::PLATFORM_PC;
    QelCenter::channel = QelCenter::CHANNEL_VOK;
    DisplayCenter::getIns()->startUp();
  }
  ~Net() override {
    GameMath::ModeNetCrypto = true;
    GameMath::ModeTrace = false;
    HistoryVo::voVersion = 1;
    BaseQelBridge::bridge = nullptr;
    QelCenter::platform = QelCenter::channel = "";
  }

  void answer(const std::string& path, const std::string& body) { server.on("/" + path, {.body = body}); }
  // A reply's field re holds its result code by the time the completion runs, so heard collects
  // codes, or the word refused if the request was turned down.
  void send(const std::string& path, const Route& route = {}) {
    net->send(
        path, Value::object({}), [this](const Value& reply) { heard->note(reply["re"]); }, route,
        on<&Heard::word>(heard.get(), "refused"));
  }
  // Taking the list out with exchange empties it, so each call returns only what arrived since the
  // previous one.
  std::string waitForReplies() {
    EXPECT_TRUE(waitUntil([&] { return !net->out(); }));
    return Value(std::exchange(heard->all, {})).json();
  }
  Value sent(size_t index) { return Value::parse(server.requests().at(index).body); }
  std::string dialog() { return TRELYesPanel::getInstance()->showing() ? Tour::text("TRELYesPanel/text_title") : ""; }
  void confirm() {
    Tour::until("TRELYesPanel/lbtn_yes");
    Tour::tap("TRELYesPanel/lbtn_yes");
  }
  // The player counts as blocked if the mask is up or the back button is off, so a check for false
  // needs both to be released.
  bool blocked() { return DisplayCenter::getIns()->shadowMask->stage() || !MobiTools::getIns()->onBackTempEnable; }

  LoopbackServer server;
  Ref<NetCenter> net = NetCenter::getIns();
  Ref<Heard> heard = make<Heard>();
};

TEST_F(Net, SendsRequestsInOrderAndBlocksThePlayerMeanwhile) {
  for (auto path : {"a", "b", "c", "d"}) answer(path, R"({"resCode": 0})");
  // d is sent from within a's completion, when b and c are already queued, so it goes last. The
  // completion of b throws, and the queue has to carry on with c all the same.
  net->send("a", Value::object({}), [&](const Value&) { send("d"); });
  net->send("b", Value::object({}), [&](const Value&) { heard->fail(); });
  send("c", {.waiting = false});
  EXPECT_TRUE(blocked());
  EXPECT_EQ(waitForReplies(), "[0,0]");
  EXPECT_FALSE(blocked());

  std::string order;
  // Each part is path, reqid and reqsid: /c21 is path /c with reqid 2 and reqsid 1. Only reqid
  // counts up with each request.
  for (size_t i = 0; i < 4; ++i)
    order += server.requests()[i].path + sent(i)["reqid"].text() + sent(i)["reqsid"].text();
  EXPECT_EQ(order, "/a00/b11/c21/d31");
}

TEST_F(Net, RetriesAFailedRequestWhileOthersWait) {
  // This isn't JSON, so it counts as a network error: no completion runs, and a dialog offers
  // another attempt.
  answer("a", "<html>");
  answer("b", R"({"resCode": 0})");
  send("a");
  EXPECT_EQ(waitForReplies(), "[]");
  EXPECT_EQ(dialog(), "网络错误");
  send("b");
  answer("a", R"({"resCode": 0})");
  confirm();
  EXPECT_EQ(waitForReplies(), "[0,0]");
  ASSERT_EQ(server.requests().size(), 3u);
  // The second attempt repeats the first, reqid included; b goes out only after it.
  EXPECT_EQ(server.requests()[0], server.requests()[1]);
  EXPECT_FALSE(blocked());
}

TEST_F(Net, ResultCodesReachTheHandlerOfTheirRoute) {
  struct Case {
    int code;
    Route route;
    std::string heard, dialog;
  };
  // By default 700 goes to the refusal. readsCode sends it to the completion instead, and reads
  // does so just for the codes it lists. 911 and 408 end the game even if the route asks for them.
  for (auto& one : {Case{700, {}, R"(["refused"])", ""}, Case{700, {.readsCode = true}, "[700]", ""},
                    Case{997, {.reads = {997}}, "[997]", ""}, Case{700, {.reads = {997}}, R"(["refused"])", ""},
                    Case{911, {.readsCode = true}, "[]", "错误[911]"}, Case{408, {.reads = {408}}, "[]", "超时"}}) {
    SCOPED_TRACE(one.code);
    answer("a", Value::object({{"resCode", one.code}}).json());
    send("a", one.route);
    EXPECT_EQ(waitForReplies(), one.heard);
    EXPECT_EQ(dialog(), one.dialog);
    EXPECT_FALSE(blocked());
    if (one.dialog.empty()) continue;
    send("a");
    EXPECT_FALSE(net->out() || blocked()) << "after an error that ends the game, no request is sent";
    make<TRELPopPanel>()->popIn();  // a panel may still open after the error, such as the result of a mini-game
    send("a");
    confirm();
    Tour::gone("TRELYesPanel");
    // After such an error the queue sends nothing more, so the next case needs a new NetCenter.
    net->destory();
    net = NetCenter::getIns();
  }

  answer("heartBeatService/keepAlive", R"({"resCode": 999})");
  NetMaster::getIns()->heartBeating();
  waitForReplies();
  EXPECT_TRUE(net->idle()) << "the reply to a heartbeat is ignored";
}

TEST_F(Net, CountsOutOfRangeAreNeverSent) {
  LangCenter::getInstance()->autoStart();
  LangCenter::getInstance()->langDic = {{"非法", "違法"}};
  NetItem::getIns()->useItem(1, 0, {});  // only this call opens a dialog, and its text isn't translated
  NetItem::getIns()->sellItem(1, 100001, {});
  NetAlchemy::getIns()->startAlchemy(1, Value::parse(R"([{"num": 4}, {"num": 5}])"), {});
  EXPECT_TRUE(net->idle());
  EXPECT_EQ(dialog(), "非法");
  // 100000 is the highest count that is let through; 100001 above was not.
  NetItem::getIns()->sellItem(1, 100000, {});
  EXPECT_TRUE(net->out());
}

TEST_F(Net, OnlyPlayersLogoutsInTheSdkEndTheGame) {
  struct Sdk : BaseQelBridge {
    Ref<Dispatcher> eventer() override { return events; }
    void common(Text function, Text) override { exits += function == "exit"; }
    Ref<Dispatcher> events = make<Dispatcher>();
    int exits = 0;
  };
  auto sdk = make<Sdk>();
  BaseQelBridge::bridge = sdk;
  MobiTools::platformsString = Platform::IOS;
  QelCenter::platform = QelCenter::PLATFORM_IOS;
  QelCenter::channel = QelCenter::CHANNEL_HALVERN;
  // Plays the SDK's message that a logout has completed, and tells whether the game then asked the
  // SDK to exit. The counter is set back each time, so each call judges one message.
  auto reported = [&] {
    sdk->events->dispatchEvent(QelBridgeEvent::LOGOUT_COMPLETE);
    return std::exchange(sdk->exits, 0) > 0;
  };
  auto account = AccountCenter::getIns();
  account->endWithSdkLogout(true);
  // The game's own logout excuses one completion message: the next is swallowed, and the one after
  // it counts as the player's.
  account->logoutOfSdk();
  EXPECT_FALSE(reported()) << "the logout that the game itself started isn't reported, however late it completes";
  EXPECT_TRUE(reported());
  account->endWithSdkLogout(false);
  EXPECT_FALSE(reported()) << "on the title screen, a logout isn't reported";
}

TEST_F(Net, LoadsKeepersFromServersWithoutTheSecondPart) {
  answer("masterService/masterQueryDetail", R"({"resCode": 0, "monsters": [{"id": 1}, 5]})");
  // Code 997 for the second part doesn't fail the loading: the completion gets the first part
  // alone, and voVersion becomes 2.
  answer("masterService/queryMasterSecondDetail", R"({"resCode": 997, "data": {}})");
  NetMaster::getIns()->loadMaster(on<&Heard::note>(heard.get()));
  EXPECT_EQ(waitForReplies(), R"([{"resCode":0,"monsters":[{"id":1},5],"re":0}])");
  EXPECT_EQ(HistoryVo::voVersion, 2);
}

TEST_F(Net, UnreadableConfigurationsAreIgnored) {
  // The configuration is JSON inside a JSON string, so it's parsed a second time. The second case
  // is a valid reply whose inner text is cut short.
  for (auto [config, becomes] : {std::pair(R"("{\"a\":1}")", R"({"a":1})"), {R"("{")", "null"}}) {
    answer("gameService/queryGameConfig", R"({"resCode": 0, "config": )" + std::string(config) + "}");
    NetSystem::getIns()->getConfig();
    waitForReplies();
    EXPECT_EQ(Table::game_config.json(), becomes);
  }
}

TEST_F(Net, LoginListsTheEditionsServersAndHidesSecrets) {
  LogLines log(LogLines::ALL);
  GameMath::ModeTrace = true;
  answer("userServerService/loginUser", R"({"resCode": 0, "playerInfo": {"token": "t0ps3cret"},
    "servers": [{"id": 3, "channel": "VOK", "platform": "PC"}, {"id": 7, "channel": "VOK", "platform": "PC"},
      {"id": 7, "channel": "VOK", "platform": "PC", "gameServerAddress": "second"}, {"id": 9, "channel": "PEXO", "platform": "PC"}],
    "masterInfos": [{"serverId": 3, "id": 5, "status": false}, {"serverId": 7, "id": 8, "status": true},
      {"serverId": 9, "id": 6, "status": true}]})");
  auto account = AccountCenter::getIns();
  account->login("mai", "hunter2", {});
  waitForReplies();
  EXPECT_EQ(sent(0)["password"].text(), md5("hunter2"));
  // The list keeps entries of the fixture's channel and platform, so server 9 is left out. Keepers
  // are matched by serverId, which gives both entries of server 7 the same status.
  std::string worlds;
  for (auto& one : account->userServerList)
    worlds += std::to_string(one->serverId) + (one->isNew ? "new" : "") + (one->masterStatus ? "played " : "sealed ");
  EXPECT_EQ(worlds, "3sealed 7newplayed 7played ") << "several entries can have the same id";

  GameMath::ModeTrace = false;
  for (int code : {994, 700}) {
    answer("userServerService/enterGame", Value::object({{"resCode", code}, {"resMsg", "closed"}}).json());
    account->selectServer(account->userServerList[0], on<&Heard::word>(heard.get(), "entered"),
                          on<&Heard::refusal>(heard.get()));
    EXPECT_EQ(waitForReplies(), R"(["closed"])");
  }
  answer("userServerService/enterGame", R"({"resCode": 0})");
  // The entry itself is chosen, not its id: this is the second one with id 7, and its own address
  // becomes SERVER.
  account->selectServer(account->userServerList[2], {}, {});
  waitForReplies();
  EXPECT_EQ(NetCenter::SERVER, "second");
  for (auto secret : {std::string("t0ps3cret"), md5("hunter2")}) EXPECT_FALSE(log.contains(secret));

  Saver::setGlobalSite("test");
  Saver::saveAuto("accountsave", Value::object({{"username", "mai"}, {"password", "hunter2"}}));
  // Calling account() also removes a saved password from the device's record, so the order of
  // these two checks matters.
  EXPECT_EQ(account->account()["username"].text(), "mai");
  EXPECT_TRUE(Saver::getAuto("accountsave")["password"].none());
}
}  // namespace
