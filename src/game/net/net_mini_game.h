#pragma once
// Requests of the mini-games: start, score, records, and a slot on the server for a game's own save. None of them
// holds the player's taps.
#include "framework/drivers/clock_driver.h"
#include "game/net/net_service.h"

class NetMiniGame : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetMiniGame>(); }

  // Its row's key.
  void miniGameStart(const std::string& gameType, const Callback<>& done, const Refused& refused = {}) {
    ask("miniGameService/gameStart", {{"type", gameType}}, done, refused, {}, {.waiting = false});
  }
  // These three hand on the whole reply. The score is of the game that was started last.
  void miniGameOver(int point, const Reply& done, const Refused& refused = {}) {
    ask("miniGameService/gameOver", {{"score", point}}, done, refused, {REPLY}, {.waiting = false});
  }
  void getRecord(const Reply& done, const Refused& refused = {}) {
    ask("miniGameService/getRecord", {}, done, refused, {REPLY}, {.waiting = false, .quiet = true});
  }
  void saveData(const std::string& typeId, const std::string& data, const std::string& keyValue1,
                const std::string& keyValue2, const Reply& done = {}, const Refused& refused = {}) {
    ask("archiveInfoService/saveInfo",
        {{"typeId", typeId},
         {"data", data},
         {"keyValue1", keyValue1},
         {"keyValue2", keyValue2},
         {"dataTime", ClockDriver::timestamp()}},
        done, refused, {REPLY}, {.waiting = false, .quiet = true});
  }
  // The slot, or none.
  void loadData(const std::string& typeId, const Reply& done, const Refused& refused = {}) {
    ask("archiveInfoService/getArchiveInfo", {{"typeId", typeId}}, done, refused, {"archiveInfo"},
        {.waiting = false, .quiet = true});
  }
};
