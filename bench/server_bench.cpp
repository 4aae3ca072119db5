// Requests of the game to its server, for a keeper with 500 monsters and 1,000 bag entries. A measured "frame" is a
// whole login or series of requests.
#include "autoplay/headless_game.h"
#include "bench/bench.h"
#include "game/centers/session/account_center.h"
#include "game/centers/session/game.h"
#include "game/model/monster_vo.h"
#include "game/net/net_monster.h"
#include "runtime/time/loop.h"
#include "ui/resources/start_resources.h"

static void logInCrowded() { HeadlessGame::getIns()->logIn("crowded", false); }

// Measures a login from its first request until the keeper's records are complete. Also logs in to an ordinary account,
// to include the time for hashing a password: the server doesn't hash those of ready keepers.
BENCH(login) {
  startResources();
  logInCrowded();
  return [] {
    AccountCenter::getIns()->login("bench", "secret", {});
    Loop::step();
    logInCrowded();
  };
}

// Each request changes the keeper's data and is sent after the reply to the previous one.
BENCH(requests100) {
  startResources();
  logInCrowded();
  return [] {
    for (int i = 0; i < 100; ++i) NetMonster::getIns()->setLock(Master->monsters.back()->id, i % 2 == 0, {});
    while (!NetCenter::getIns()->idle()) Loop::step();
  };
}
