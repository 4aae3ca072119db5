#include "game/net/net_center.h"

#include "framework/app_layer.h"
#include "framework/mobi_tools.h"
#include "game/centers/account_center.h"
#include "game/centers/table.h"
#include "game/model/game_math.h"
#include "game/model/qel_center.h"
#include "game/online.h"
#include "runtime/log.h"
#include "runtime/text_field.h"
#include "ui/alert.h"
#include "ui/http_remote.h"
#include "ui/lang_center.h"
#include "ui/yes_no_panel.h"

namespace {
class Queue : public Online {
 protected:
  using Options = NetCenter::Options;
  void send(const std::string& path, const OnReply& onComplete = {}, const Options& options = {}) {
    NetCenter::getIns()->send(path, Value::object({{"path", path}}), onComplete, options);
  }
  std::vector<std::string> paths() const {
    std::vector<std::string> all;
    for (auto& request : server.requests()) all.push_back(request.path);
    return all;
  }
  // Counters of the bodies so far: "0.0 1.1 2.1"
  std::string counters() const {
    std::string all;
    for (auto& body : bodies()) all += body["reqid"].text() + "." + body["reqsid"].text() + " ";
    return all;
  }
  static std::string dialog() {  // title and content, once it is open
    auto panel = TRELYesPanel::getInstance();
    waitUntil([&] { return panel->showing(); });
    Loop::stepFor(500);
    return panel->ui->text_title->text() + "|" + panel->ui->text_content->text();
  }
  static bool masked() { return AppLayer::app()->LAYER_AD->childCount() > 0; }
  static bool animated() { return AppLayer::app()->LAYER_AD->childCount() > 1; }
};

struct Chain : Object {  // sends the next request from inside a completion
  void next() { NetCenter::getIns()->send("last", {}, heard); }
  void fail() { throw std::runtime_error("a handler fails"); }
  Heard heard;
};
}  // namespace

TEST_F(Queue, SendsOneAfterAnotherInTheirOrder) {
  auto chain = make<Chain>();
  for (auto path : {"a", "b", "c", "last"}) reply(path, "{}");
  server.on("/a", {.body = NetCenter::encrypto("{}"), .delayMs = 50});
  send("a", on<&Chain::next>(chain.get()));
  send("b", on<&Chain::fail>(chain.get()));
  send("c");
  EXPECT_TRUE(waitUntil([&] { return !server.requests().empty(); }));
  Loop::stepFor(1000);
  EXPECT_EQ(paths(), (std::vector<std::string>{"/a"})) << "the others wait for its reply";
  settle();
  EXPECT_EQ(paths(), (std::vector<std::string>{"/a", "/b", "/c", "/last"}));
  EXPECT_EQ(counters(), "0.0 1.1 2.1 3.1 ");
  EXPECT_EQ(chain->heard.json(), R"([[{"re":null}]])");
  EXPECT_EQ(bodies()[1]["token"], "s3cret");
}

TEST_F(Queue, HoldsEverythingWhileTheConnectionIsLost) {
  int failures = 0;
  std::string good = NetCenter::encrypto(R"({"resCode": 0})");
  server.on("/a", [&](auto&) -> LoopbackServer::Reply {
    ++failures;
    if (failures == 1) return {.status = 503};
    return {failures == 2 ? "a page of the hotel's network" : good};
  });
  reply("b", "{}");
  Heard heard;
  send("a", heard);
  EXPECT_EQ(dialog(), "网络错误|[503]连接不上服务器，请重试。");
  send("b");
  EXPECT_FALSE(masked()) << "or nobody could press the button";
  Tour::tap("TRELYesPanel/lbtn_yes");
  EXPECT_TRUE(animated()) << "at once";
  EXPECT_TRUE(waitUntil([&] { return failures == 2 && !masked(); }));
  EXPECT_EQ(dialog(), "网络错误|[0]连接不上服务器，请重试。");
  Tour::tap("TRELYesPanel/lbtn_yes");
  settle();
  auto requests = server.requests();
  ASSERT_EQ(paths(), (std::vector<std::string>{"/a", "/a", "/a", "/b"}));
  EXPECT_TRUE(requests[0] == requests[1] && requests[1] == requests[2]) << "byte for byte";
  EXPECT_EQ(counters(), "0.0 0.0 0.0 1.1 ");
  send("b");
  settle();
  EXPECT_EQ(bodies().back()["reqsid"], 4) << "every transmission counts";
  EXPECT_EQ(heard.calls->size(), 1u);
  EXPECT_FALSE(masked());
}

TEST_F(Queue, AsksForTheRetryWhateverDialogsAreOpen) {
  Alert::yes("升级", "恭喜！");
  send("gone", {}, {.waiting = false});
  EXPECT_EQ(dialog(), "升级|恭喜！") << "it isn't taken from under the player's finger";
  Tour::tap("TRELYesPanel/lbtn_yes");
  Loop::stepFor(1000);
  EXPECT_EQ(dialog(), "网络错误|[404]连接不上服务器，请重试。");
  Alert::yes("提示", "另一条");
  Tour::tap("TRELYesPanel/lbtn_yes");
  Loop::stepFor(1000);
  reply("gone", "{}");
  Tour::tap("TRELYesPanel/lbtn_yes");
  settle();
}

TEST_F(Queue, ShowsThatItWaits) {
  server.on("/slow", {.body = NetCenter::encrypto("{}"), .delayMs = 100});
  send("slow", {}, {.waiting = false});
  send("slow", {}, {.waiting = false});
  Loop::stepFor(3000);
  EXPECT_FALSE(masked());
  send("slow");
  EXPECT_TRUE(masked()) << "already in the queue";
  EXPECT_FALSE(MobiTools::getIns()->onBackTempEnable);
  Loop::step(2290);
  EXPECT_FALSE(animated());
  Loop::step(20);
  EXPECT_TRUE(animated());
  settle();
  EXPECT_FALSE(masked());
  EXPECT_TRUE(MobiTools::getIns()->onBackTempEnable);
}

TEST_F(Queue, SomeCodesCloseTheGame) {
  struct Case {
    int code;
    bool errorBack;
    const char* dialog;  // none: the completion gets the reply
  };
  for (auto& [code, errorBack, expected] : std::vector<Case>{
           {999, false, "错误[999]|<别处>登录"},
           {997, false, "错误[997]|<别处>登录"},
           {998, false, "错误[998]|由于未知原因你与塔维隆大陆断开了连接，重新登录试试吧。"},
           {911, false, "错误[911]|服务器维护中，请稍后再来玩吧！"},
           {408, true, "超时|登录状态已超时！请重新进入游戏。"},
           {997, true, nullptr},
           {911, true, nullptr},
       }) {
    SCOPED_TRACE(code);
    reply("a", R"({"resMsg": "<别处>登录", "resCode": )" + std::to_string(code) + "}");
    Heard heard;
    send("a", heard, {.errorBack = errorBack});
    if (!expected) {
      settle();
      EXPECT_EQ((*heard.calls)[0][0]["re"], code);
      continue;
    }
    EXPECT_EQ(dialog(), expected);
    EXPECT_TRUE(heard.calls->empty());
    EXPECT_TRUE(NetCenter::getIns()->busy()) << "nothing else goes out";
    Loop::quit(5);
    Tour::tap("TRELYesPanel/lbtn_yes");
    EXPECT_EQ(Loop::status(), 0) << "left by the button";
    Singleton::removeIns<NetCenter>();
    Loop::stepFor(500);
  }
}

TEST_F(Queue, ARefusalIsToldAndChangesNothing) {
  reply("a", R"({"resCode": 7, "resMsg": "金币<不足>"})");
  Heard done, failed;
  auto toasts = [] {
    Loop::stepFor(400);
    return Tour::find("ScreenMessage") ? Tour::text("ScreenMessage") : "";
  };
  send("a", done, {.waiting = false, .onFail = failed});
  settle();
  EXPECT_EQ(toasts(), "") << "in the background";
  send("a", done, {.onFail = failed});
  settle();
  EXPECT_EQ(toasts(), "金币<不足>");
  EXPECT_TRUE(done.calls->empty());
  EXPECT_EQ(failed.calls->size(), 2u);
  send("a", done, {.reads = 7});
  send("a", done, {.reads = NetCenter::ALL_CODES});
  settle();
  EXPECT_EQ(done.calls->size(), 2u);
}

TEST_F(Queue, NamesComeInThePlayersLanguage) {
  LangCenter::getInstance()->loadJson(Value::parse(R"({"mainLang": "chs", "targetLang": "cht",
    "datas": [{"chs": "团子", "cht": "糰子"}, {"chs": "小屋", "cht": "小屋兒"}]})"));
  reply("a", R"({"monsters": [{"nicName": "团子"}, {"monster": {"nicName": "团子"}}, {"id": 3}, null],
    "rooms": [{"name": "小屋"}]})");
  Heard heard;
  send("a", heard);
  settle();
  EXPECT_EQ((*heard.calls)[0][0]["monsters"].json(),
            R"([{"nicName":"糰子"},{"monster":{"nicName":"糰子"}},{"id":3},null])");
  EXPECT_EQ((*heard.calls)[0][0]["rooms"][0]["name"], "小屋兒");
}

TEST_F(Queue, SecretsStayOutOfTheLog) {
  std::string log;
  logListener = [&](const std::string& line) { log += line + "\n"; };
  HttpRemote::traceMode = true;
  reply("login", R"({"playerInfo": {"token": "s3cret", "userIdCard": "s3cret", "userName": "小满"}})");
  NetCenter::getIns()->send("login", Value::parse(R"({"passWord": "s3cret", "random": "s3cret", "channel": "VOK"})"),
                            Heard());
  settle();
  HttpRemote::traceMode = false;
  logListener = nullptr;
  EXPECT_NE(log.find("小满"), log.npos) << log;
  EXPECT_NE(log.find("VOK"), log.npos);
  EXPECT_EQ(log.find("s3cret"), log.npos) << log;
  EXPECT_EQ(log.find(NetCenter::netkey), log.npos);
}

TEST_F(Queue, TheCentreServerFollowsTheEdition) {
  Table::server_info = Value::parse(R"({"ANDROID": {"VOK": "v/", "TEST": "t/", "HALVERN": "h/", "SANDBOX": "s/"}})");
  struct Case {
    const char *channel, *serverChannel, *env, *server;
  };
  for (auto& [channel, serverChannel, env, server] : std::vector<Case>{{"VOK", "", "production", "v/"},
                                                                       {"VOK", "HALVERN", "production", "h/"},
                                                                       {"TEST", "", "production", "t/"},
                                                                       {"HALVERN", "", "sandbox", "s/"},
                                                                       {"TELMARK", "", "sandbox", "t/"},
                                                                       {"PEXO", "", "production", "own/"}}) {
    QelCenter::platform = "ANDROID";
    QelCenter::channel = channel;
    QelCenter::serverChannel = serverChannel;
    QelCenter::env = env;
    NetCenter::CENTER_SERVER = "own/";
    NetCenter::autoSetServer();
    EXPECT_EQ(NetCenter::CENTER_SERVER, server) << channel;
    EXPECT_NE(QelCenter::channel, "TEST") << "it counts as VOK then";
  }
  QelCenter::channel = QelCenter::serverChannel = "";
  NetCenter::autoSetServer();
  EXPECT_EQ(dialog(), "错误|无法识别渠道:");
}
