#include "support/session.h"

#include "game/model/monster_vo.h"
#include "game/net/net_monster.h"
#include "touring/rehearsal.h"
#include "ui/resources/start_resources.h"

Session::Session(const std::string& keeper, bool screens) : screens_(screens) {
  if (!startResources()) throw std::runtime_error("The content isn't packed: run tools/pack");
  logIn(keeper);
}

void Session::logIn(const std::string& keeper) { Rehearsal::getIns()->logIn(keeper, screens_); }
LocalServer& Session::server() { return Rehearsal::getIns()->server(); }

void Session::tapWhileWaiting() {
  server().failNext("monsterService/monsterLock", LocalServer::HELD);
  NetMonster::getIns()->setLock(Master->monsters.at(0)->id, false, {});
  settle();
  Tour::tapAt({320, 500});
  server().release();
  settle();
}

void Session::clock(int64_t seconds) {
  server().advance(seconds);
  Tour::wait(1000);
  settle();  // for replies to requests of the last frame
}
