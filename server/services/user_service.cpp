// The centre server: accounts, the list of game servers, and the creation of keepers.
#include "game/net/reply_code.h"
#include "game/tables/home_rows.h"
#include "server/ready_keepers.h"
#include "server/rules/estate.h"
#include "server/rules/goods.h"
#include "server/service.h"
#include "server/store/accounts.h"

namespace {
constexpr size_t LONGEST_SECRET = 1024;

// Returns the account of a login. An unknown name creates an account. No publisher can verify an SDK's token for this
// server, so the token is treated as the password.
int accountOfLogin(const Request& request) {
  Accounts accounts(request.database);
  auto name = request.text("sdkUid");
  int account = accounts.named(name);
  if (request.development && isReadyKeeper(name)) {
    if (!account) makeReadyKeeper(request.database, account = accounts.add(name, {}), name);
    return account;
  }
  auto secret = request.text(request.body["loginType"].text() == "dev" ? "password" : "sdkToken", LONGEST_SECRET);
  if (!account) return accounts.add(name, secret);
  require(accounts.secretMatches(account, secret), "账号或密码错误。", ReplyCode::WRONG_PASSWORD);
  return account;
}

Value loginUser(const Request& request) {
  int account = accountOfLogin(request);
  auto& world = houseRule("world");
  auto player = request.database.one(
      "SELECT json_object('token', ?, 'userName', real_name, 'userIdCard', id_card) FROM accounts WHERE id = ?",
      {Accounts(request.database).logIn(account), account});
  auto keepers = request.database.one(
      "SELECT json_group_array(json_object('serverId', ?, 'id', id, 'masterName', name, 'createTime', created, "
      "'updateTime', updated, 'status', json('true'))) FROM keepers WHERE account = ?",
      {world["id"], account});
  auto server = Value::object({{"id", world["id"]},
                               // The channel that the game has sent: this server accepts all channels.
                               {"channel", request.body["channel"]},
                               {"platform", request.body["platform"]},
                               {"gameServerAddress", request.address},
                               {"payServerAddress", request.address},
                               {"serverName", world["name"]},
                               {"serverStatus", 1}});
  return Value::object({{"playerInfo", Value::parse(player.text())},
                        {"servers", Value::List{server}},
                        {"masterInfos", Value::parse(keepers.text())}});
}

Value userRegister(const Request& request) {
  Accounts accounts(request.database);
  auto name = request.text("userName"), secret = request.text("passWord", LONGEST_SECRET);
  int account = accounts.named(name);
  // If the account exists and the password is right, this is a repeated request whose reply was lost.
  require(!isReadyKeeper(name) && (!account || accounts.secretMatches(account, secret)), "这个账号已被注册。",
          ReplyCode::TAKEN);
  if (!account) accounts.add(name, secret);
  return {};
}

Value enterGame(const Request& request) {
  require(request.body["serverId"] == houseRule("world")["id"], "没有这个服务器。", ReplyCode::ENTRY_REFUSED);
  return {};
}

Value createMaster(const Request& request) {
  auto name = request.name("roleName");
  require(request.body["serverId"] == houseRule("world")["id"], "没有这个服务器。");
  require(request.row("avatar", Table::avatar_info).type == "free", "还没有获得这个头像。");
  require(!Accounts(request.database).keeperOf(request.account), "这个账号已经有角色了。");
  require(!nameIsTaken(request.database, name), "这个名字已被使用。", ReplyCode::TAKEN);
  auto keeper = createKeeper(request.database, request.account, name, request.body["avatar"].whole());
  keeper->save();
  return Value::object(
      {{"masterInfo",
        Value::object({{"roleName", name}, {"masterId", keeper->id()}, {"createTime", ServerClock::ms()}})}});
}

// Only stores the last digits of the identity card's number, because the game only checks whether there is a number.
Value userCertification(const Request& request) {
  constexpr size_t LENGTH = 18, KEPT = 4;
  auto card = request.text("idCard");
  require(card.size() == LENGTH && card.find_first_not_of("0123456789Xx") == card.npos, "身份证号码有误。");
  request.database.run("UPDATE accounts SET real_name = ?, id_card = ? WHERE id = ?",
                       {request.text("userName"), card.replace(0, LENGTH - KEPT, LENGTH - KEPT, '*'), request.account});
  return {};
}

// Does nothing: the request is meant for a publisher's statistics, which this server doesn't have.
Value firstOpenGame(const Request&) { return {}; }

Value useGiftCode(Keeper& keeper, const Request& request) {
  std::string code;
  for (unsigned char c : request.text("giftCode"))
    if (!std::isspace(c)) code += char(std::toupper(c));  // skips spaces, which may have been copied from a message
  auto& gift = houseRule("giftCodes")[code];
  auto& used = keeper.serverData("giftCodes");
  require(!gift.none(), "没有这个兑换码。");
  require(used[code].none(), "这个兑换码已经用过了。");
  used.set(code, true);
  return Value::object({{"rewardResult", grant(keeper, gift)}});
}

const Service userServerService("userServerService", {{"loginUser", loginUser, Operation::OPEN},
                                                      {"firstOpenGame", firstOpenGame, Operation::OPEN},
                                                      {"enterGame", enterGame},
                                                      {"createMaster", createMaster},
                                                      {"userCertification", userCertification}});
const Service userInfoService("userInfoService", {{"userRegister", userRegister, Operation::OPEN}});
const Service giftService("giftService", {{"useGiftCode", useGiftCode}});
}  // namespace
