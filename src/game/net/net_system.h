#pragma once
// Clock, notice and configuration of the game server, and the report of the first start.
#include "game/net/net_requests.h"

class NetSystem : public NetService<NetSystem> {
 public:
  static constexpr const char *SYNCHRO_TIME = "getSysCurTime/execute", *GET_NOTICE = "gameService/queryGameNotice",
                              *GET_CONFIG = "gameService/queryGameConfig",
                              *FIRST_OPEN = "userServerService/firstOpenGame";

  void synchroTime(const Callback<double>& onComplete, const OnFail& onFail = {}) {  // seconds
    post(SYNCHRO_TIME, {}, give(onComplete, seconds("time")), onFail);
  }
  void firstOpen(const Callback<>& onComplete = {}, const OnFail& onFail = {});
  // The notice, or none. Whatever happens to it, the login goes on.
  void getNotice(const Callback<const Value&>& onComplete);
  void getConfig(const Callback<>& onComplete);  // into Table::game_config
};
