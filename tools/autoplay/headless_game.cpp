/*
 * Plays the game without a player, by stepping its Loop against the server of a HomeEdition. logIn
 * goes through a chain of requests: it starts one, and waitFor steps until arrived_ is set and
 * clears it, so that the next can begin. waitForReplies holds a frame until its replies are in, so
 * the limit on frames doesn't depend on how fast they come. openTitle and logIn share prepared_,
 * because the start-up must run only once.
 */
#include "autoplay/headless_game.h"

#include <algorithm>
#include <chrono>
#include <thread>

#include "framework/device/mobi_tools.h"
#include "framework/display/app_layer.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/session/account_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/game_center.h"
#include "game/centers/session/master_center.h"
#include "game/centers/session/time_center.h"
#include "game/model/server_record.h"
#include "game/net/net_master.h"
#include "launcher/home_edition.h"
#include "launcher/qel_loader_starter.h"
#include "runtime/core/census.h"
#include "runtime/time/loop.h"
#include "screens/start/game_start.h"
#include "screens/title/press_start_panel.h"

namespace {
constexpr int MOST_FRAMES = 600;
constexpr auto REPLY_PATIENCE = std::chrono::seconds(60);  // longest real time that one frame waits for replies

// Asks done before each step, so a condition that already holds costs no frame. After 600 steps
// without success it throws, which turns a missing reply into an error instead of a hang.
template <class Done>
void stepUntil(const Done& done, const char* what) {
  for (int frames = 0; !done(); ++frames) {
    if (frames == MOST_FRAMES) throw std::runtime_error(std::string("timeout while waiting for ") + what);
    Loop::step();
  }
}

void leaveGame() {
  // Removes the pages of tools/gallery/, which may still refer to the keeper's monsters.
  AppLayer::app()->LAYER_MAIN->removeChildren();
  PressStartPanel::leave();
}
}  // namespace

Ref<HeadlessGame> HeadlessGame::getIns() { return getInstanceOrCreate<HeadlessGame>(); }

void HeadlessGame::created() {
  Singleton::created();
  edition_ = HomeEdition::install(MobiTools::isMobi() ? HomeEdition::PHONE : HomeEdition::DESKTOP,
                                  {.development = true, .steppedClock = true});
  Loop::at(Loop::REPLIES).add(on<&HeadlessGame::waitForReplies>(this));
}

HeadlessGame::~HeadlessGame() { Game::master = nullptr; }

LocalServer& HeadlessGame::server() const { return edition_->server; }

void HeadlessGame::waitForReplies() {
  if (std::exchange(awaiting_, true)) return;  // the loop below runs Loop::REPLIES, which calls this function again
  auto end = std::chrono::steady_clock::now() + REPLY_PATIENCE;
  // A request that is out doesn't count while the server is holding. Otherwise the frame would
  // wait in vain for up to 60 seconds.
  auto asked = [&] {
    bool byLauncher = hasIns<QELLoaderStarter>() && QELLoaderStarter::getIns()->fetching();
    return byLauncher || (NetCenter::getIns()->out() && !server().holding());
  };
  while (asked() && std::chrono::steady_clock::now() < end) {
    std::this_thread::sleep_for(std::chrono::microseconds(100));
    Loop::at(Loop::REPLIES)();
  }
  awaiting_ = false;
}

void HeadlessGame::waitFor(const char* what) {
  stepUntil([&] { return std::exchange(arrived_, false); }, what);
}

void HeadlessGame::openTitle() {
  // On a later call the game is already set up, so the title is just loaded again.
  if (std::exchange(prepared_, true)) return PressStartPanel::reload();
  GameStart::openTitle();
  stepUntil(hasIns<PressStartPanel>, "the title");
}

void HeadlessGame::logIn(const std::string& keeper, bool screens) {
  auto next = on<&HeadlessGame::arrived>(this);
  if (!std::exchange(prepared_, true)) {
    GameStart::prepare(next);
    waitFor("the tables");
  }
  if (screens)
    Hooks::install();
  else
    removeIns<Hooks>();

  leaveGame();
  auto account = AccountCenter::getIns();
  account->sdkUserId = keeper;
  account->sdkLogin(keeper, "rehearsal", next);
  waitFor("the login");
  // Takes the first server where the account has a keeper. Without one, or without a token, there
  // is nothing to enter.
  auto world = std::ranges::find(account->userServerList, true, &ServerVo::hasMaster);
  if (account->userToken.empty() || world == account->userServerList.end())
    throw std::runtime_error("there is no ready keeper called " + keeper);
  account->selectServer(*world, next, {});
  waitFor("the entry");
  TimeCenter::getIns()->startTimeSynchro();
  // load calls arrived as its last act, so the wait below ends when the game has started and not
  // as soon as the record comes in.
  NetMaster::getIns()->loadMaster(on<&HeadlessGame::load>(this));
  waitFor("the keeper's record");
  Loop::step();
}

std::string HeadlessGame::logOut() {
  // The pages must go before the count, or the objects they refer to would be listed as still
  // living.
  leaveGame();
  Loop::stepFor(1000);  // until running actions have ended
  // Ignores these two classes: the tables always refer to ConditionVo objects, and the account to ServerVo objects.
  return Census::living({"ConditionVo", "ServerVo"},
                        [](auto& one) { return dynamic_cast<const ServerRecord*>(&one) != nullptr; });
}

void HeadlessGame::load(const Value& payload) {
  MasterCenter::getIns()->loadMasterData(payload);
  Game::getIns()->beforeGroundCheck();
  GameCenter::getIns()->startGame();
  MonsterCenter::getIns()->startSecondListener();
  arrived();
}
