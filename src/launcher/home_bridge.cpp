#include "launcher/home_bridge.h"

#include <random>

#include "runtime/codec.h"
#include "ui/io/saver.h"

namespace {
constexpr auto ACCOUNT = "homeAccount";

// Not of the game's chance, which tests seed: two installations must not be the same player.
std::string unguessable() {
  std::random_device source;
  return md5(std::to_string(source()) + std::to_string(source()) + std::to_string(source()) + std::to_string(source()));
}
}  // namespace

void HomeBridge::useAccount(const std::string& uid) {
  Saver::saveAuto(ACCOUNT, Value::object({{"uid", uid}, {"token", unguessable()}}));
}

void HomeBridge::login(const LoggedIn& onComplete) {
  if (Saver::getAuto(ACCOUNT).none()) useAccount("home" + unguessable().substr(0, 12));
  auto account = Saver::getAuto(ACCOUNT);
  onComplete(!account.none(), account["uid"].text(), account["token"].text(), false);
}

void HomeBridge::logout(Done onComplete) {
  if (onComplete)
    onComplete();
  else
    events_->dispatchEvent(QelBridgeEvent(QelBridgeEvent::LOGOUT_COMPLETE));
}
