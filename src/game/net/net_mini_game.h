#pragma once
// Requests of the mini-games: start, score, records, and a slot on the server for a game's own save. None of them
// holds the player's taps.
#include "game/net/net_service.h"

class NetMiniGame : public NetService {
 public:
  static Ref<NetMiniGame> getIns();

  void miniGameStart(const std::string& gameType, const Callback<>& done,
                     const Refused& refused = {});  // its row's key
  // These three hand on the whole reply. The score is of the game that was started last.
  void miniGameOver(int point, const Callback<const Value&>& done, const Refused& refused = {});
  void getRecord(const Callback<const Value&>& done, const Refused& refused = {});
  void saveData(const std::string& typeId, const std::string& data, const std::string& keyValue1,
                const std::string& keyValue2, const Callback<const Value&>& done = {}, const Refused& refused = {});
  void loadData(const std::string& typeId, const Callback<const Value&>& done,
                const Refused& refused = {});  // the slot, or none
};
