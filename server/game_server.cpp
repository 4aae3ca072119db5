#include "server/game_server.h"

#include <cstdlib>

#include "game/net/envelope.h"
#include "game/net/reply_code.h"
#include "launcher/qel_update_center.h"
#include "runtime/core/codec.h"
#include "runtime/core/log.h"
#include "runtime/core/random_source.h"
#include "runtime/system/file.h"
#include "server/reply_variants.h"
#include "server/rules/estate.h"
#include "server/service.h"
#include "server/store/accounts.h"
#include "server/store/database_file.h"
#include "ui/resources/qel_cryptor.h"
#include "ui/texts/paster.h"

namespace {
// Returns null if the table is missing or damaged.
Value storedTable(const std::string& src, const std::string& textKey) {
  auto file = File::resolve(QELCryptor::getHashSrc(src));
  if (!file.exists()) return {};
  if (src.ends_with(".json")) return QELCryptor::jsonDecodeHandler(file.read());
  auto text = QELCryptor::text(file.read(), textKey);
  return text ? Value(*text) : Value();
}

// Reads the tables that the game uses. If an update contains a damaged table, the game has either left the update, or
// it doesn't need this table. In the second case, the server uses the installed one.
void readTables(const std::string& textKey) {
  QelUpdateCenter::getIns()->readRecords();
  auto source = [&](const std::string& id) -> Value {
    for (auto ending : {".json", ".txt"}) {
      auto installed = "data/table/" + id + ending;
      for (auto& src : {QelUpdateCenter::getUpdateSrc(installed), installed})
        if (auto table = storedTable(src, textKey); !table.none()) return table;
    }
    return {};
  };
  houseRules = readTable(source, "house_rules");
  if (!Table::startUp(source) || houseRules.none())
    throw std::runtime_error("The content lacks tables; run tools/pack");
}

std::string refusalText(const Refusal& refusal) {
  return Value::object({{"resCode", refusal.code}, {"resMsg", refusal.what()}}).json();
}

std::string successText(Value reply) {
  if (!reply.map()) reply = Value::object({});
  reply.set("resCode", 0);
  reply.set("resMsg", "");
  return reply.json();
}
}  // namespace

GameServer::GameServer(Options options) : options_(std::move(options)) {
  auto settings = Value::parse(File::resolve("app:/settings.json").read(), "settings.json");
  textKey_ = settings["textKey"].text();
  key_ = Envelope::keyOf(settings);
  try {
    openDatabase();
  } catch (const Database::Full& failure) {  // the first request opens it again, and reports a full disk to the player
    logLine("【server】", failure.what());
  }
}

GameServer::~GameServer() = default;

void GameServer::openDatabase() { database_ = DatabaseFile(options_.data).open(!options_.seeded); }

std::string GameServer::sealLike(const std::string& body, const std::string& reply) const {
  return body.starts_with('{') ? reply : Envelope::seal(reply, key_);
}

std::string GameServer::refuse(const std::string& body) const {
  return sealLike(body, refusalText(Refusal("服务器繁忙，请稍后再试吧！")));
}

std::string GameServer::refuseFull(const std::string& body) const {
  return sealLike(body, refusalText(Refusal("存储空间不足，刚才的操作没能保存。请清理出一些空间后再试。")));
}

// Called at each request. Copies the database as soon as it has a keeper. The time until the next copy grows from five
// minutes to an hour.
void GameServer::copyIfDue() try {
  int64_t now = ServerClock::seconds();
  if (std::abs(now - copiedAt_) < copyAfter_ || database_->one("SELECT id FROM keepers").none()) return;
  copiedAt_ = now;
  copyAfter_ = std::clamp(2 * copyAfter_, 5 * ServerClock::MINUTE, ServerClock::HOUR);
  reportRestore();
  DatabaseFile(options_.data).replaceCopy(*database_, now);
} catch (const std::exception& failure) {
  logLine("【server】 the database can't be copied:", failure.what());
}

// Sends each keeper a letter if the database was restored from a copy. The table `copies` has a row only in a restored
// database.
void GameServer::reportRestore() {
  auto made = database_->one("SELECT made FROM copies");
  if (made.none()) return;
  // The date is in the title, because texts that contain a date can't be converted to traditional Chinese. The two
  // characters before the date are the same in both scripts.
  auto letter = Value::object({{"title", "回到 " + Paster::timestampFormat(made.num(), "yy-MM-dd hh:mm")},
                               {"content", houseRule("letters")["copy"]["content"]}});
  std::vector<int> keepers;
  database_->each("SELECT id FROM keepers", {}, [&](auto& columns) { keepers.push_back(columns[0].whole()); });
  keeper_ = nullptr;
  Database::Transaction transaction(*database_);
  for (int id : keepers) {
    auto keeper = Keeper::load(*database_, id);
    keeper->enter();
    sendLetter(*keeper, letter);
    keeper->save();
  }
  database_->run("DELETE FROM copies");
  transaction.commit();
}

std::optional<std::string> GameServer::answer(const std::string& path, const std::string& body, Moment now) {
  // If the clock was set back, the keeper is loaded again, which corrects the dates that now lie in the future.
  if (now.ms / 1000 < ServerClock::seconds()) keeper_ = nullptr;
  ServerClock::set(now.ms, now.zone);
  bool isNew = false;
  try {
    if (!tablesRead_) readTables(textKey_);
    tablesRead_ = true;
    if (!database_) openDatabase();
    copyIfDue();
    auto reply = run(path, body.starts_with('{') ? body : Envelope::open(body, key_).value_or(""), isNew);
    return sealLike(body, now.form ? variantOf(reply, uint64_t(now.form) + requests_[path]) : reply);
  } catch (const Refusal& refusal) {
    keeper_ = nullptr;  // loads the keeper again next time, because the operation may already have changed it
    return sealLike(body, refusalText(refusal));
  } catch (const Database::Full& failure) {
    keeper_ = nullptr;
    logLine("【server】", path, failure.what());
    return refuseFull(body);
  } catch (const std::exception& failure) {
    keeper_ = nullptr;
    logLine("【server】", path, failure.what());
    return isNew ? std::optional(refuse(body)) : std::nullopt;
  }
}

std::string GameServer::run(const std::string& path, const std::string& text, bool& isNew) {
  auto operation = Service::find(path);
  Request request{.body = text.empty() ? Value() : Value::parse(text, "request"),
                  .database = *database_,
                  .address = options_.address,
                  .development = options_.development};
  require(operation && request.body.map(), Request::MALFORMED);

  Database::Transaction transaction(*database_);
  Accounts accounts(*database_);
  if (operation->access != Operation::OPEN) {
    request.account = accounts.ofToken(request.body["token"].text());
    require(request.account != 0, "登录状态已超时！请重新进入游戏。", ReplyCode::LOGIN_EXPIRED);
  }
  // Only a repeated request has the same digest, because the text includes the token and the request's number.
  auto digest = md5(path + text);
  if (auto kept = accounts.storedReply(request.account, digest)) return *kept;
  isNew = true;

  if (options_.seeded) seedRandom(uint64_t(std::stoull(md5(path).substr(0, 8), nullptr, 16)) + requests_[path]++);
  Value reply;
  if (operation->ofKeeper) {
    int id = accounts.keeperOf(request.account);
    require(id != 0, "还没有创建角色。");
    if (!keeper_ || keeper_->id() != id || operation->access == Operation::ENTRY)
      keeper_ = Keeper::load(*database_, id);
    keeper_->enter();
    reply = operation->ofKeeper(*keeper_, request);
    keeper_->save();
  } else {
    reply = operation->ofAccount(request);
  }
  auto answer = successText(reply);
  if (request.account && transaction.changed()) accounts.storeReply(request.account, digest, answer);
  transaction.commit();
  return answer;
}
