#pragma once
// Requests for the server's clock, its notice and its configuration, and the report of a first start.
#include "game/net/net_service.h"

class NetSystem : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetSystem>(); }

  // Whoever names a way on without the time is never held by a server that doesn't answer.
  void synchroTime(const Callback<double>& done, const Refused& refused = {}) {
    ask("getSysCurTime/execute", {}, done, refused, {seconds("time")}, {.canFail = bool(refused)});
  }
  void firstOpen(const Callback<>& done = {});
  // These two never stop a login: what is refused, can't be read or doesn't come counts as none.
  void getNotice(const Reply& done);
  void getConfig(const Callback<>& done = {});  // into Table::game_config

 private:
  using Text = Callback<const std::string&>;
  void readNotice(const Reply& done, const std::string& json);
  void readConfig(const Callback<>& done, const std::string& json);
};
