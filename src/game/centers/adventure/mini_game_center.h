#pragma once
// What surrounds a mini-game: its price, the report of its score, the tickets won, and the keeper's records. Games are
// named by their type id.
#include <map>
#include <optional>

#include "framework/makers.h"
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class BaseMiniGame;

struct MiniGameType {
  static constexpr int GAME_RUNNER = 1, GAME_MOLEHITTER = 2, GAME_MERGE = 3, GAME_BANYUN = 4, GAME_TAODAE = 5,
                       GAME_BRICK = 6;
  static std::string name(int type);
  static std::string key(int type);  // of its row in the table of mini-games; empty when it has none
};

class MiniGameCenter : public KeeperCenter {
 public:
  static Ref<MiniGameCenter> getIns();

  // A new game, or null. They enter themselves. A template, as their class is defined in a higher folder.
  template <class Base = BaseMiniGame>
  static Ref<Base> getMiniGame(int gameType) {
    return Makers<Base, int>::make(gameType);
  }

  // None of these holds the player's taps: the caller does, until one of the two callbacks. Two hand on the reply.
  void getRecord(const Callback<const Value&>& done, const Refused& refused = {});
  void miniGameStart(int id, const Callback<>& done, const Refused& refused = {});
  void miniGameOver(int id, int point, const Callback<const Value&>& done, const Refused& refused = {});

  int getRecordScore(int gameType) const;  // the server's best score; this device's until the records are loaded
  void saveLocalRecordScore(int gameType, int score) const;
  int getLocalRecordScore(int gameType) const;

  struct Record {
    int maxScore = 0, num = 0;  // num: plays
  };
  std::optional<std::map<int, Record>> gameRecords;  // none until they are loaded

 private:
  void recordsCame(const Callback<const Value&>& done, const Value& reply);
  void started(int id, const Callback<>& done);
  void over(int id, int point, const Callback<const Value&>& done, const Value& reply);
};
