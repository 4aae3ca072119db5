#pragma once
// The tables of content/ and a keeper who has logged in, for tests of records and centres.
#include "game/centers/session/game.h"
#include "game/tables/table.h"
#include "support/headless.h"

// Members of `more` take the place of those of `base`, all the way down.
Value merged(const Value& base, const Value& more);

class World : public Headless {
 protected:
  static void SetUpTestSuite();
  void SetUp() override { login(); }
  void TearDown() override;

  // A keeper of level 8 with a few monsters, items, quests and stages; `more` is JSON that changes the reply.
  static void login(const std::string& more = "{}");
  static void clock(int64_t seconds);  // the server's
};
