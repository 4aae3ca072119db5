#pragma once
// Mini-games, and a slot on the server in which one keeps its save. All in the background.
#include "game/net/net_requests.h"

class NetMiniGame : public NetService<NetMiniGame> {
 public:
  static constexpr const char *GAME_START = "miniGameService/gameStart", *GAME_OVER = "miniGameService/gameOver",
                              *GET_RECORD = "miniGameService/getRecord", *SAVE_DATA = "archiveInfoService/saveInfo",
                              *LOAD_DATA = "archiveInfoService/getArchiveInfo";

  void miniGameStart(const std::string& gameType, const Callback<>& onComplete, const OnFail& onFail = {}) {
    post(GAME_START, {{"type", gameType}}, give(onComplete), onFail, {.waiting = false});
  }
  // Of the game last started: newRecord, itemId, num.
  void miniGameOver(int point, const OnReply& onComplete, const OnFail& onFail = {}) {
    post(GAME_OVER, {{"score", point}}, give(onComplete), onFail, {.waiting = false});
  }
  void getRecord(const OnReply& onComplete, const OnFail& onFail = {}) {  // gameRecords: {type, maxScore, num}
    post(GET_RECORD, {}, give(onComplete), onFail, {.waiting = false});
  }
  void saveData(const std::string& typeId, const std::string& data, const std::string& keyValue1,
                const std::string& keyValue2, const OnReply& onComplete = {}, const OnFail& onFail = {});
  // The slot, or none: {typeId, data, keyValue1, keyValue2, dataTime}
  void loadData(const std::string& typeId, const Callback<const Value&>& onComplete, const OnFail& onFail = {}) {
    post(LOAD_DATA, {{"typeId", typeId}}, give(onComplete, "archiveInfo"), onFail, {.waiting = false});
  }
};
