// The game and its server, with a keeper of 500 monsters and 1,000 bag entries. Each "frame" is the whole errand.
#include "bench/bench.h"
#include "game/centers/session/account_center.h"
#include "game/centers/session/game.h"
#include "game/model/monster_vo.h"
#include "game/net/net_monster.h"
#include "runtime/time/loop.h"
#include "touring/rehearsal.h"
#include "ui/resources/start_resources.h"

static void logInCrowded() { Rehearsal::getIns()->logIn("crowded", false); }

// From the first request to the built record. A ready keeper's password isn't hashed, so another account's is.
BENCH(login) {
  startResources();
  logInCrowded();
  return [] {
    AccountCenter::getIns()->login("bench", "secret", {});
    Loop::step();
    logInCrowded();
  };
}

// One after another, and each changes the record.
BENCH(requests100) {
  startResources();
  logInCrowded();
  return [] {
    for (int i = 0; i < 100; ++i) NetMonster::getIns()->setLock(Master->monsters.back()->id, i % 2 == 0, {});
    while (!NetCenter::getIns()->idle()) Loop::step();
  };
}
