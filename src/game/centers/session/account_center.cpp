/*
 * Logs the player in, keeps the servers that can be chosen and enters one of them. The ways of
 * logging in all end in answered(), which stores a successful reply and then passes every reply to
 * the caller. selectServer needs an entry of that list and sets the addresses for later requests.
 * The rest remembers the user name on the device and follows logouts of the platform's SDK.
 */
#include "game/centers/session/account_center.h"

#include <algorithm>

#include "game/bridge/qel_bridge.h"
#include "game/bridge/role_report.h"
#include "game/centers/keeper_center.h"
#include "game/centers/session/game.h"
#include "game/model/game_math.h"
#include "game/net/net_user.h"
#include "game/net/reply_code.h"
#include "runtime/core/lists.h"
#include "ui/io/saver.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
constexpr auto ACCOUNT_SAVE = "accountsave";

// On one channel all servers are listed; on the others, both channel and platform must match.
bool ofThisEdition(const ServerVo& server) {
  return QelCenter::channel == QelCenter::CHANNEL_TELMARK ||
         (server.channel == QelCenter::channel && server.platform == QelCenter::platform);
}

void noteKeeper(ServerVo& server, const Value& row) {
  server.hasMaster = true;
  server.masterId = row["id"].whole();
  server.masterName = row["masterName"].text();
  server.masterCreateTime = row["createTime"].num();
  server.masterUpdateTime = row["updateTime"].num();
  server.masterStatus = row["status"].flag();
}
}  // namespace

void AccountCenter::sdkLogin(const std::string& sdkUid, const std::string& sdkToken, const Reply& done) {
  NetUser::getIns()->sdkLogin(sdkUid, sdkToken, on<&AccountCenter::sdkAnswered>(this, done));
}

void AccountCenter::sdkTelmarkLogin(const std::string& sdkUid, const std::string& sign, const std::string& timestamp,
                                    const Reply& done) {
  NetUser::getIns()->sdkTelmarkLogin(sdkUid, sign, timestamp, on<&AccountCenter::sdkAnswered>(this, done));
}

void AccountCenter::login(const std::string& username, const std::string& password, const Reply& done) {
  NetUser::getIns()->login(username, password, on<&AccountCenter::answered>(this, done));
}

// A refused SDK login drops the current keeper and shows the reason, except for one code on one
// channel's phones, which is left to the caller. Either way the reply goes on to `done`, so
// callers must check resCode themselves.
void AccountCenter::sdkAnswered(const Reply& done, const Value& reply) {
  int code = reply["resCode"].whole();
  if (code != 0 && !(code == SDK_MUST_LOG_OUT && onPhoneOf(QelCenter::CHANNEL_HALVERN))) {
    logout();
    Alert::yes(lang("失败"), lang(whyRefused(reply)));
  }
  answered(done, reply);
}

void AccountCenter::answered(const Reply& done, const Value& reply) {
  // Stored before `done` runs, so that the caller already finds the token and the server list.
  if (reply["resCode"].whole() == 0) takeLogin(reply);
  done(reply);
}

void AccountCenter::takeLogin(const Value& reply) {
  logout();
  auto& player = reply["playerInfo"];
  userToken = player["token"].text();
  realID = player["userIdCard"].text();
  realName = player["userName"].text();

  userServerList.clear();
  for (auto& row : reply["servers"].list())
    if (auto server = ofRow<ServerVo>(row); ofThisEdition(*server)) userServerList.push_back(server);
  // Marks the server with the highest id: of 3, 7 and 5 it is 7. std::ranges::max needs at least
  // one element, hence the test.
  if (!userServerList.empty()) std::ranges::max(userServerList, {}, &ServerVo::serverId)->isNew = true;
  for (auto& row : reply["masterInfos"].list())
    for (auto& server : userServerList)  // several may match: servers of different platforms can have the same id
      if (server->serverId == row["serverId"].whole()) noteKeeper(*server, row);
}

void AccountCenter::selectServer(const Ref<ServerVo>& server, const Callback<>& done,
                                 const Callback<const std::string&>& onError, const Refused& lost) {
  NetUser::getIns()->selectServer(server->serverId, on<&AccountCenter::entered>(this, server, done, onError), lost);
}

// The server and its addresses are set only once entry is granted, so a refusal leaves the
// previous choice as it was. In trace mode ENTRY_REFUSED counts as granted.
void AccountCenter::entered(const Ref<ServerVo>& server, const Callback<>& done,
                            const Callback<const std::string&>& onError, const Value& reply) {
  int code = reply["resCode"].whole();
  if (code == ReplyCode::SERVER_BUSY) return onError(lang("服务器繁忙，请稍后再试吧！"));
  if (code != 0 && !(code == ReplyCode::ENTRY_REFUSED && GameMath::ModeTrace)) return onError(lang(whyRefused(reply)));
  curServer = server;
  NetCenter::SERVER = server->gameServerAddress;
  NetCenter::PAY_SERVER = server->payServerAddress;
  RoleReport::serverChosen();
  done();
}

// Ends the keeper's session but keeps the token and the server list; loginOut also clears the
// token. takeLogin calls this first, so that nothing of the previous keeper remains.
void AccountCenter::logout() {
  KeeperCenter::forgetAll();
  Game::master = nullptr;
}

void AccountCenter::loginOut() {
  logout();
  userToken.clear();
}

// Returns an empty Value if no name is stored.
Value AccountCenter::account() const {
  auto saved = Saver::getAuto(ACCOUNT_SAVE);
  if (!saved.map()) return {};
  auto username = saved["username"].text();
  if (saved.map()->size() > 1) saveAccount(username);  // removes the password that earlier versions stored
  return Value::object({{"username", username}});
}

void AccountCenter::saveAccount(const std::string& username) const {
  Saver::saveAuto(ACCOUNT_SAVE, Value::object({{"username", username}}));
}

void AccountCenter::resetAccount() const { Saver::removeAuto(ACCOUNT_SAVE); }

void AccountCenter::logoutOfSdk() {
  if (!onPhoneOf(QelCenter::CHANNEL_HALVERN)) return;
  // Set before the SDK is called, so that sdkLoggedOut can tell a logout requested by the game
  // from one made in the SDK itself.
  loggingOutOfSdk_ = true;
  QelBridge->logout({});
}

void AccountCenter::endWithSdkLogout(bool ends) {
  endsWithSdk_ = ends;
  if (auto sdk = QelBridge->eventer(); sdk && onPhoneOf(QelCenter::CHANNEL_HALVERN))
    sdk->addEventListener(QelBridgeEvent::LOGOUT_COMPLETE, on<&AccountCenter::sdkLoggedOut>(this));
}

void AccountCenter::sdkLoggedOut() {
  // std::exchange stands first so that the flag is cleared in any case. A logout requested by the
  // game uses up the flag and the game goes on; one that comes from the SDK exits the game,
  // provided endWithSdkLogout has turned this on.
  if (!std::exchange(loggingOutOfSdk_, false) && endsWithSdk_) Game::exit();
}
