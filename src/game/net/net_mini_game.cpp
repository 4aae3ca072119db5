#include "game/net/net_mini_game.h"

#include "game/centers/time_center.h"

void NetMiniGame::saveData(const std::string& typeId, const std::string& data, const std::string& keyValue1,
                           const std::string& keyValue2, const OnReply& onComplete, const OnFail& onFail) {
  post(SAVE_DATA,
       {{"typeId", typeId},
        {"data", data},
        {"keyValue1", keyValue1},
        {"keyValue2", keyValue2},
        {"dataTime", TimeCenter::timestamp()}},
       give(onComplete), onFail, {.waiting = false});
}
