/*
 * Sends the mini-game requests: starting a game, handing in the score, fetching records, and
 * saving or loading a game's archive. The methods share two constant routes and keep no state of
 * their own.
 */
#include "game/net/net_mini_game.h"

#include "game/centers/session/time_center.h"

namespace {
// Neither route waits; the second is also quiet, for the record and archive requests.
const Route UNMASKED{.waiting = false}, UNNOTICED{.waiting = false, .quiet = true};
}

Ref<NetMiniGame> NetMiniGame::getIns() { return getInstanceOrCreate<NetMiniGame>(); }

void NetMiniGame::miniGameStart(const std::string& gameType, const Callback<>& done, const Refused& refused) {
  ask("miniGameService/gameStart", {{"type", gameType}}, done, refused, {}, UNMASKED);
}

// The body holds only the score and no game type, so miniGameStart() has to come first.
void NetMiniGame::miniGameOver(int point, const Callback<const Value&>& done, const Refused& refused) {
  ask("miniGameService/gameOver", {{"score", point}}, done, refused, {REPLY}, UNMASKED);
}

void NetMiniGame::getRecord(const Callback<const Value&>& done, const Refused& refused) {
  ask("miniGameService/getRecord", {}, done, refused, {REPLY}, UNNOTICED);
}

void NetMiniGame::saveData(const std::string& typeId, const std::string& data, const std::string& keyValue1,
                           const std::string& keyValue2, const Callback<const Value&>& done, const Refused& refused) {
  // `dataTime` is taken when the request is built, not when the reply arrives.
  ask("archiveInfoService/saveInfo",
      {{"typeId", typeId},
       {"data", data},
       {"keyValue1", keyValue1},
       {"keyValue2", keyValue2},
       {"dataTime", TimeCenter::timestamp()}},
      done, refused, {REPLY}, UNNOTICED);
}

void NetMiniGame::loadData(const std::string& typeId, const Callback<const Value&>& done, const Refused& refused) {
  ask("archiveInfoService/getArchiveInfo", {{"typeId", typeId}}, done, refused, {"archiveInfo"}, UNNOTICED);
}
