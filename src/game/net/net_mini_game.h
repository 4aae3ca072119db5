#pragma once
// Requests of the mini-games: start, score, records, and storage for a game's saved data on the server. None of them
// blocks touches.
#include "framework/drivers/clock_driver.h"
#include "game/net/net_service.h"

class NetMiniGame : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetMiniGame>(); }

  // `gameType` is the key of the game's row.
  void miniGameStart(const std::string& gameType, const Callback<>& done, const Refused& refused = {}) {
    request("miniGameService/gameStart", {{"type", gameType}}, done, refused, {}, {.waiting = false});
  }
  // The next three call `done` with the whole reply. The score belongs to the last started game.
  void miniGameOver(int point, const Reply& done, const Refused& refused = {}) {
    request("miniGameService/gameOver", {{"score", point}}, done, refused, {REPLY}, {.waiting = false});
  }
  void getRecord(const Reply& done, const Refused& refused = {}) {
    request("miniGameService/getRecord", {}, done, refused, {REPLY}, {.waiting = false, .quiet = true});
  }
  void saveData(const std::string& typeId, const std::string& data, const std::string& keyValue1,
                const std::string& keyValue2, const Reply& done = {}, const Refused& refused = {}) {
    request("archiveInfoService/saveInfo",
            {{"typeId", typeId},
             {"data", data},
             {"keyValue1", keyValue1},
             {"keyValue2", keyValue2},
             {"dataTime", ClockDriver::timestamp()}},
            done, refused, {REPLY}, {.waiting = false, .quiet = true});
  }
  // `done` gets the saved data, or null.
  void loadData(const std::string& typeId, const Reply& done, const Refused& refused = {}) {
    request("archiveInfoService/getArchiveInfo", {{"typeId", typeId}}, done, refused, {"archiveInfo"},
            {.waiting = false, .quiet = true});
  }
};
