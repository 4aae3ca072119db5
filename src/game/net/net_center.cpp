#include "game/net/net_center.h"

#include <algorithm>
#include <map>

#include "framework/data/json.h"
#include "framework/device/mobi_tools.h"
#include "game/centers/keeper_center.h"
#include "game/centers/session/account_center.h"
#include "game/centers/session/display_center.h"
#include "game/model/game_math.h"
#include "game/model/qel_center.h"
#include "game/net/envelope.h"
#include "game/net/reply_code.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "runtime/core/log.h"
#include "ui/io/http_remote.h"
#include "ui/popups/alert.h"
#include "ui/popups/pop_center.h"
#include "ui/popups/yes_no_panel.h"
#include "ui/resources/start_resources.h"
#include "ui/texts/lang.h"

namespace {
constexpr int CONNECTING_DELAY = 2300;  // ms until the animation appears; fast replies don't show it
// How long a request with `canFail` may take, in ms. Requests that the game sends in the background get less time.
constexpr int REQUEST_TIMEOUT = 60000, BACKGROUND_TIMEOUT = 15000;

// Returns the text for the player if the code ends the game, otherwise nothing.
std::optional<std::string> fatalText(const Value& reply) {
  switch (reply["resCode"].whole()) {
    case 999:
    case 997:
      return lang(reply["resMsg"].text());
    case 998:
      return lang("由于未知原因你与塔维隆大陆断开了连接，重新登录试试吧。");
    case 911:
      return lang("服务器维护中，请稍后再来玩吧！");
    default:
      return {};
  }
}

Value decode(const std::optional<std::string>& json) {
  if (!json) return {};
  if (GameMath::ModeTrace) noteLine("【decodeData】", Json::loggable(*json));
  return Value::parse(*json, "reply");
}

// The last refusal of each path. An entry is removed when a request for its path succeeds, and all are removed at a
// logout.
struct ShownRefusals : KeeperCenter {
  std::map<std::string, std::string> byPath;
};

// Translates the names in a reply, because servers send them in the source language.
void localise(const Value& reply) {
  auto translate = [](const Value& record, const char* key) {
    if (!record[key].none()) record.set(key, lang(record[key].text()));
  };
  for (auto& mon : reply["monsters"].list()) {
    translate(mon, "nicName");
    translate(mon["monster"], "nicName");
  }
  for (auto& room : reply["rooms"].list()) translate(room, "name");
}
}  // namespace

std::string whyRefused(const Value& reply) {
  auto words = fatalText(reply).value_or(reply["resMsg"].text());
  return words.empty() ? lang("错误[{0}]", reply["resCode"]) : words;
}

Ref<NetCenter> NetCenter::getIns() { return getInstanceOrCreate<NetCenter>(); }

void NetCenter::created() {
  Singleton::created();
  settings_ = installedSettings();
}

std::string NetCenter::encrypto(const std::string& text) const {
  return Envelope::seal(text, Envelope::keyOf(settings_));
}

std::optional<std::string> NetCenter::decrypto(const std::string& text) const {
  return Envelope::open(text, Envelope::keyOf(settings_));
}

void NetCenter::autoSetServer() {
  auto &platform = QelCenter::platform, &channel = QelCenter::channel;
  if (platform.empty() || channel.empty()) {
    Alert::yes(lang("错误"), platform.empty() ? lang("无法识别平台:") : lang("无法识别渠道:"));
    return;
  }
  auto key = QelCenter::serverChannel.empty() ? channel : QelCenter::serverChannel;
  if (channel == QelCenter::CHANNEL_TEST) channel = QelCenter::CHANNEL_VOK;
  if (QelCenter::env == "sandbox" && channel == QelCenter::CHANNEL_HALVERN) key = QelCenter::CHANNEL_SANDBOX;
  if (QelCenter::env == "sandbox" && channel == QelCenter::CHANNEL_TELMARK) key = QelCenter::CHANNEL_TEST;
  CENTER_SERVER = Table::server_info[platform][key].text(CENTER_SERVER);
}

void NetCenter::send(const std::string& url, Value sendData, Completion onComplete, const Route& route,
                     const Refused& refused) {
  auto token = AccountCenter::getIns()->userToken;
  sendData.set("token", token);
  sendData.set("reqid", reqid_++);
  sendData.set("reqsid", reqsid_);
  auto body = sendData.json();
  if (GameMath::ModeTrace) noteLine("【sendData】", Json::loggable(body), "【sendDataURL】", url);
  if (route.cryptoMode.value_or(GameMath::ModeNetCrypto)) body = encrypto(body);
  auto& base = route.serverMode == Route::SERVER_MODE_CENTER ? CENTER_SERVER
               : route.serverMode == Route::SERVER_MODE_PAY  ? PAY_SERVER
                                                             : SERVER;
  requests_.push_back({url, base + url, std::move(body), token, std::move(onComplete), route, refused});

  // The blocking mask would cover an error dialog, so it only appears while a request is in transit.
  if (state_ == OUT && route.waiting) block(CONNECTING_DELAY);
  // Shows the error dialog again if it was closed together with all popups, or if a panel covers it.
  if ((state_ == HELD || state_ == STOPPED) && PopCenter::getIns()->topPanel() != TRELYesPanel::getInstance())
    state_ == HELD ? hold(errorNumber_) : showStopDialog();
  if (state_ == IDLE) request();
}

bool NetCenter::queued(const std::string& url) const {
  return std::ranges::any_of(requests_, [&](auto& one) { return one.path == url; });
}

void NetCenter::request() {
  if (requests_.empty()) {
    state_ = IDLE;
    return unblock();
  }
  if (requests_.front().route.waiting) block(CONNECTING_DELAY);
  transmit();
}

void NetCenter::retry() {
  if (state_ != HELD) return;
  if (std::ranges::any_of(requests_, [](auto& one) { return one.route.waiting; })) block(0);
  transmit();
}

void NetCenter::transmit() {
  auto& request = requests_.front();
  state_ = OUT;
  ++reqsid_;
  int timeout = !request.route.canFail ? 0 : request.route.quiet ? BACKGROUND_TIMEOUT : REQUEST_TIMEOUT;
  remote_ = make<HttpRemote>(request.address, request.body, on<&NetCenter::response>(this),
                             on<&NetCenter::ioError>(this), HttpRemote::Headers(), timeout,
                             request.route.jsonMode ? HttpRemote::JSON_DATAFORMAT : HttpRemote::TRADITIONAL_DATAFORMAT);
  remote_->start();
}

NetCenter::Request NetCenter::takeFirst() {
  auto first = std::move(requests_.front());
  requests_.pop_front();
  return first;
}

void NetCenter::response(const std::string& text) {
  auto& current = requests_.front();
  bool leftBehind = current.token != AccountCenter::getIns()->userToken;
  if (current.onComplete && !leftBehind) {
    auto reply = decode(GameMath::ModeNetCrypto ? decrypto(text) : text);
    if (!reply.map()) return hold(0);
    reply.set("re", Value(reply["resCode"]));
    int code = reply["resCode"].whole();
    if (code == ReplyCode::LOGIN_EXPIRED) return stop(lang("超时"), lang("登录状态已超时！请重新进入游戏。"));
    auto fatal = fatalText(reply);
    if (fatal && !current.route.canFail && !holds(current.route.reads, code))
      return stop(lang("错误[{0}]", code), *fatal);
    auto answered = takeFirst();
    try {
      deliver(answered, reply);
    } catch (const std::exception& failure) {
      logFailure(failure);
    }
  } else {
    takeFirst();
  }
  request();
}

void NetCenter::deliver(const Request& request, const Value& reply) {
  auto& route = request.route;
  int code = reply["resCode"].whole();
  if (code == 0) getInstanceOrCreate<ShownRefusals>()->byPath.erase(request.path);
  if (code == 0 || route.readsCode || holds(route.reads, code)) {
    localise(reply);
    return request.onComplete(reply);
  }
  logLine("【refused】", request.path, reply["resCode"].text(), reply["resMsg"].text());
  refuse(request, lang(whyRefused(reply)));
}

void NetCenter::refuse(const Request& request, const std::string& why) {
  auto& shown = getInstanceOrCreate<ShownRefusals>()->byPath[request.path];
  bool known = std::exchange(shown, why) == why;
  if (!request.route.quiet && !(request.route.once && known)) Alert::showMsg(why);
  request.refused();
}

void NetCenter::ioError(ErrorEvent& error) {
  logLine("【ioError】", error.text);
  hold(error.code);
}

void NetCenter::hold(int errorNumber) {
  auto text = lang("[{0}]连接不上服务器，请重试。", errorNumber);
  if (requests_.front().route.canFail) {
    refuse(takeFirst(), text);
    return request();
  }
  state_ = HELD;
  errorNumber_ = errorNumber;
  DisplayCenter::getIns()->connectingComplete();
  Alert::yes(lang("网络错误"), text, on<&NetCenter::retry>(this));
}

void NetCenter::stop(const std::string& title, const std::string& text) {
  state_ = STOPPED;
  stopTitle_ = title;
  stopText_ = text;
  unblock();
  showStopDialog();
}

void NetCenter::showStopDialog() {
  Alert::yes(stopTitle_, stopText_, on<&MobiTools::exit>(MobiTools::getIns().get()), lang("退出"));
}

void NetCenter::block(int delay) {
  MobiTools::getIns()->onBackTempEnable = false;
  DisplayCenter::getIns()->showConnecting(delay);
}

void NetCenter::unblock() {
  DisplayCenter::getIns()->connectingComplete();
  MobiTools::getIns()->onBackTempEnable = true;
}
