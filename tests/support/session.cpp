/*
 * Loads the packed content, then logs the keeper in through HeadlessGame, which also owns the
 * server that the helpers reach.
 */
#include "support/session.h"

#include "autoplay/headless_game.h"
#include "game/model/monster_vo.h"
#include "game/net/net_monster.h"
#include "ui/resources/start_resources.h"

Session::Session(const std::string& keeper, bool screens) : screens_(screens) {
  if (!startResources()) throw std::runtime_error("The content isn't packed: run tools/pack");
  logIn(keeper);
}

void Session::logIn(const std::string& keeper) { HeadlessGame::getIns()->logIn(keeper, screens_); }
LocalServer& Session::server() { return HeadlessGame::getIns()->server(); }

void Session::tapWhileWaiting() {
  // The server holds back the reply to the lock request below, so the tap falls into the wait;
  // release() then lets the reply through.
  server().failNext("monsterService/monsterLock", LocalServer::HELD);
  NetMonster::getIns()->setLock(Master->monsters.at(0)->id, false, {});
  waitForReplies();
  Tour::tapAt({320, 500});
  server().release();
  waitForReplies();
}

void Session::clock(int64_t seconds) {
  server().advance(seconds);
  Tour::wait(1000);
  waitForReplies();  // for replies to requests of the last frame
}
