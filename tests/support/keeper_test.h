#pragma once
// Base of tests of records and centres: the tables of content/ and a keeper who has logged in.
#include "game/centers/session/game.h"
#include "game/tables/table.h"
#include "support/headless.h"

// Returns `base` with the members of `more` added or replaced, also in nested objects.
Value merged(const Value& base, const Value& more);

class KeeperTest : public Headless {
 protected:
  static void SetUpTestSuite();
  void SetUp() override { login(); }
  void TearDown() override;

  // A keeper of level 8 with a few monsters, items, quests and stages; `more` is JSON that changes the reply.
  static void login(const std::string& more = "{}");
  static void clock(int64_t seconds);  // advances the server's clock
};
