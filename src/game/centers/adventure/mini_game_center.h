#pragma once
// Everything around a mini-game: its price, reporting the score, the tickets won, and the keeper's records. Games are
// identified by their type id.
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
  static std::string key(int type);  // key of the game's row; empty if there is none
};

class MiniGameCenter : public KeeperCenter {
 public:
  static Ref<MiniGameCenter> getIns();

  // Creates the game, or returns null. Games register themselves in Makers. This is a template, because BaseMiniGame is
  // defined in a folder that depends on this one.
  template <class Base = BaseMiniGame>
  static Ref<Base> getMiniGame(int gameType) {
    return Makers<Base, int>::make(gameType);
  }

  // None of these requests blocks touches: the caller must do that until `done` or `refused` is called. getRecord() and
  // miniGameOver() call `done` with the reply.
  void getRecord(const Callback<const Value&>& done, const Refused& refused = {});
  void miniGameStart(int id, const Callback<>& done, const Refused& refused = {});
  void miniGameOver(int id, int point, const Callback<const Value&>& done, const Refused& refused = {});

  // The best score on the server or, until the records are loaded, on this device.
  int getRecordScore(int gameType) const;
  void saveLocalRecordScore(int gameType, int score) const;
  int getLocalRecordScore(int gameType) const;

  struct Record {
    int maxScore = 0, num = 0;  // num: number of rounds played
  };
  std::optional<std::map<int, Record>> gameRecords;  // empty until the records are loaded

 private:
  void recordsCame(const Callback<const Value&>& done, const Value& reply);
  void started(int id, const Callback<>& done);
  void over(int id, int point, const Callback<const Value&>& done, const Value& reply);
};
