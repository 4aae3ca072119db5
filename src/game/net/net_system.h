#pragma once
// Requests for the server's time, its notice and its configuration, and the report of the first start.
#include "game/net/net_service.h"

class NetSystem : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetSystem>(); }

  // With `refused`, a server that doesn't answer is treated as a refusal instead of waiting for the player to retry.
  void synchroTime(const Callback<double>& done, const Refused& refused = {}) {
    request("getSysCurTime/execute", {}, done, refused, {seconds("time")}, {.canFail = bool(refused)});
  }
  void firstOpen(const Callback<>& done = {});
  // These two never interrupt a login: if the reply is missing, refused or unreadable, they continue without the data.
  void getNotice(const Reply& done);
  void getConfig(const Callback<>& done = {});  // writes to Table::game_config

 private:
  using Text = Callback<const std::string&>;
  void readNotice(const Reply& done, const std::string& json);
  void readConfig(const Callback<>& done, const std::string& json);
};
