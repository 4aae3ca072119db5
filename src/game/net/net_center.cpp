#include "game/net/net_center.h"

#include "framework/caller.h"
#include "framework/json.h"
#include "framework/mobi_tools.h"
#include "game/centers/account_center.h"
#include "game/centers/display_center.h"
#include "game/centers/table.h"
#include "game/model/game_math.h"
#include "game/model/qel_center.h"
#include "runtime/codec.h"
#include "runtime/log.h"
#include "ui/alert.h"
#include "ui/http_remote.h"
#include "ui/lang.h"
#include "ui/paster.h"
#include "ui/yes_no_panel.h"

struct NetCenter::Request : Object {
  Request(std::string url, std::string body, const OnReply& onComplete, Options options)
      : url(std::move(url)),
        body(std::move(body)),
        onComplete(onComplete),
        options(std::move(options)),
        read(bool(onComplete)) {}
  const std::string url, body;  // the same for every retry
  const OnReply onComplete;
  const Options options;
  const bool read;  // also when whoever asked has gone meanwhile
};

static const int MOVIE_DELAY = 2300;  // most replies come sooner, and nothing flickers

// ---- out -------------------------------------------------------------------------------------------------------

void NetCenter::send(const std::string& url, const Value& sendData, const OnReply& onComplete, const Options& options) {
  auto data = sendData.map() ? std::make_shared<Value::Map>(*sendData.map()) : std::make_shared<Value::Map>();
  (*data)["token"] = AccountCenter::getIns()->userToken;
  (*data)["reqid"] = reqid_++;
  (*data)["reqsid"] = reqsid_;
  auto text = Json::encode(data);
  logLine("【sendDataURL】 " + url);
  if (HttpRemote::traceMode) logLine("【sendData】 " + Json::loggable(text));
  if (options.cryptoMode.value_or(GameMath::ModeNetCrypto)) text = encrypto(text);

  auto& base = options.serverMode == SERVER_MODE_CENTER ? CENTER_SERVER
               : options.serverMode == SERVER_MODE_PAY  ? PAY_SERVER
                                                        : SERVER;
  remotes_.push_back(make<Request>(base + url, text, onComplete, options));
  if (options.waiting) showWaiting(MOVIE_DELAY);
  request();
}

void NetCenter::request() {
  if (curRemote_ || remotes_.empty()) return;
  curRemote_ = remotes_.front();
  remotes_.pop_front();
  transmit(MOVIE_DELAY);
}

void NetCenter::transmit(int movieDelay) {
  ++reqsid_;
  if (curRemote_->options.waiting) showWaiting(movieDelay);
  make<HttpRemote>(curRemote_->url, curRemote_->body, on<&NetCenter::response>(this), on<&NetCenter::ioError>(this),
                   HttpRemote::Headers{}, 0,
                   curRemote_->options.jsonMode ? HttpRemote::JSON_DATAFORMAT : HttpRemote::TRADITIONAL_DATAFORMAT)
      ->start();
}

void NetCenter::showWaiting(int movieDelay) {
  if (held_) return;  // or the mask would lie over the question that must be answered first
  MobiTools::getIns()->onBackTempEnable = false;
  DisplayCenter::getIns()->showConnecting(movieDelay);
}

// ---- back ------------------------------------------------------------------------------------------------------

void NetCenter::response(const std::string& text) {
  auto request = curRemote_;
  if (request->read) {
    auto plain = GameMath::ModeNetCrypto ? decrypto(text) : text;
    auto reply = plain ? Json::decode(*plain, "a reply") : Value();
    if (!reply.map()) {
      logLine("【NetCenter】 a reply that can't be read:", request->url);
      return lost(0);
    }
    if (HttpRemote::traceMode) logLine("【decodeData】" + Json::loggable(*plain));
    (*reply.map())["re"] = reply["resCode"];
    if (closesGame(reply)) return;
    take(*request, reply);
  }
  curRemote_ = nullptr;
  if (!remotes_.empty()) return this->request();
  DisplayCenter::getIns()->connectingComplete();
  MobiTools::getIns()->onBackTempEnable = true;
}

// Monsters and rooms are named as the tables write them.
static void translateNames(const Value& reply) {
  auto translate = [](const Value& record, const char* key) {
    if (auto name = record[key].text(); !name.empty()) (*record.sharedMap())[key] = lang(name);
  };
  for (auto& monster : reply["monsters"].list()) {
    translate(monster, "nicName");
    translate(monster["monster"], "nicName");
  }
  for (auto& room : reply["rooms"].list()) translate(room, "name");
}

void NetCenter::take(const Request& request, const Value& reply) {
  auto& options = request.options;
  int code = reply["resCode"].whole();
  if (code == 0 || options.errorBack || options.reads == ALL_CODES || options.reads == code) {
    translateNames(reply);
    return request.onComplete.guarded(reply);
  }
  auto message = reply["resMsg"].text();
  logLine("【NetCenter】 refused:", request.url, code, message);
  if (options.waiting && options.wanted)
    Alert::showMsg(message.empty() ? lang("错误[{0}]", code) : Paster::escape(lang(message)));
  options.onFail.guarded(reply);
}

// ---- what the player must answer first -------------------------------------------------------------------------

static const int LOGIN_EXPIRED = 408;

// What the player reads before the game closes; none for codes that don't close it.
static std::optional<std::string> closingText(const Value& reply) {
  switch (reply["resCode"].whole()) {
    case LOGIN_EXPIRED:
      return lang("登录状态已超时！请重新进入游戏。");
    case 997:
    case 999:
      return Paster::escape(lang(reply["resMsg"].text()));
    case 998:
      return lang("由于未知原因你与塔维隆大陆断开了连接，重新登录试试吧。");
    case 911:
      return lang("服务器维护中，请稍后再来玩吧！");
    default:
      return {};
  }
}

bool NetCenter::closesGame(const Value& reply) {
  int code = reply["resCode"].whole();
  auto text = closingText(reply);
  if (!text || (curRemote_->options.errorBack && code != LOGIN_EXPIRED)) return false;
  hold({code == LOGIN_EXPIRED ? lang("超时") : lang("错误[{0}]", code), *text, lang("退出"),
        on<&MobiTools::exit>(MobiTools::getIns().get())});
  MobiTools::getIns()->onBackTempEnable = true;
  return true;
}

void NetCenter::ioError(ErrorEvent& error) {
  logLine("【NetCenter】", error.text);
  lost(error.code);
}

void NetCenter::lost(int code) {
  hold({lang("网络错误"), lang("[{0}]连接不上服务器，请重试。", code), "确定", on<&NetCenter::retry>(this)});
}

void NetCenter::retry() {
  held_.reset();
  Caller::stopCall(on<&NetCenter::ask>(this));
  transmit(0);
}

// The request stays in flight, and those behind it wait.
void NetCenter::hold(const Question& question) {
  DisplayCenter::getIns()->connectingComplete();
  held_ = question;
  ask();
  Caller::delayCall(on<&NetCenter::ask>(this), 300, 0);
}

// Dialogs share one panel: this one waits until another is closed, and comes again when another took its place.
void NetCenter::ask() {
  auto dialog = dialog_.lock();
  if (dialog ? dialog->showing() : TRELYesPanel::getInstance()->showing()) return;
  dialog_ = Alert::yes(held_->title, held_->content, held_->action, held_->button);
}

// ---- cipher and addresses --------------------------------------------------------------------------------------

std::string NetCenter::encrypto(const std::string& text) { return base64(encipher(text, netkey)); }

std::optional<std::string> NetCenter::decrypto(const std::string& text) {
  auto bytes = fromBase64(text);
  return bytes ? decipher(*bytes, netkey) : std::nullopt;
}

void NetCenter::autoSetServer() {
  auto &platform = QelCenter::platform, &channel = QelCenter::channel;
  if (platform.empty()) return void(Alert::yes(lang("错误"), lang("无法识别平台:") + platform));
  if (channel.empty()) return void(Alert::yes(lang("错误"), lang("无法识别渠道:") + channel));
  auto use = [&](const std::string& key) {  // an edition without a row keeps the address of its settings
    auto address = Table::server_info[platform][key].text();
    if (!address.empty()) CENTER_SERVER = address;
  };
  bool sandbox = QelCenter::env == "sandbox";
  use(QelCenter::serverChannel.empty() ? channel : QelCenter::serverChannel);
  if (channel == QelCenter::CHANNEL_TEST) channel = QelCenter::CHANNEL_VOK;
  if (channel == QelCenter::CHANNEL_HALVERN && sandbox) use(QelCenter::CHANNEL_SANDBOX);
  if (channel == QelCenter::CHANNEL_TELMARK && sandbox) use(QelCenter::CHANNEL_TEST);
}
