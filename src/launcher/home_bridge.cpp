#include "launcher/home_bridge.h"

#include <random>

#include "runtime/core/codec.h"
#include "runtime/core/log.h"
#include "runtime/system/file.h"
#include "ui/io/saver.h"

namespace {
constexpr auto ACCOUNT = "homeAccount";

// Doesn't use the game's random numbers, because tests seed them, and two installations must never share an account.
std::string randomToken() {
  std::random_device source;
  return md5(std::to_string(source()) + std::to_string(source()) + std::to_string(source()) + std::to_string(source()));
}
Value newAccount(const std::string& uid) { return Value::object({{"uid", uid}, {"token", randomToken()}}); }

// The account is stored in the settings, and a copy beside the server's database. If one of the two files is damaged,
// the other still gives access to the player's keeper. The copy is encrypted, so that damage is detected.
File besideTheWorld() { return File::resolve("storage:/server/account"); }

Value keptAccount() try {
  auto file = besideTheWorld();
  if (file.exists()) {
    auto bytes = decipher(file.read(), ACCOUNT);
    if (auto account = bytes ? deserialise(*bytes) : std::nullopt) return *account;
    file.setAside();
  }
  return Saver::getAuto(ACCOUNT);
} catch (const FileError&) {
  return Saver::getAuto(ACCOUNT);
}

void keep(const Value& account) try {
  Saver::saveAuto(ACCOUNT, account);
  besideTheWorld().write(encipher(serialise(account), ACCOUNT));
} catch (const FileError& error) {
  logLine("【account】 can't be written:", error.what());
}
}  // namespace

void HomeBridge::useAccount(const std::string& uid) { keep(newAccount(uid)); }

void HomeBridge::login(const LoggedIn& onComplete) {
  auto account = keptAccount();
  if (account["uid"].text().empty()) account = newAccount("home" + randomToken().substr(0, 12));
  keep(account);
  onComplete(true, account["uid"].text(), account["token"].text(), false);
}

void HomeBridge::logout(Done onComplete) {
  if (onComplete)
    onComplete();
  else
    events_->dispatchEvent(QelBridgeEvent(QelBridgeEvent::LOGOUT_COMPLETE));
}
