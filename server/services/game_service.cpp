// Data that is the same for all players: time, notice and configuration.
#include "server/rules/week_activity.h"
#include "server/service.h"

namespace {
Value currentTime(const Request&) { return Value::object({{"time", ServerClock::ms()}}); }
Value queryGameNotice(const Request&) { return Value::object({{"gameNotice", houseRule("notice").json()}}); }

Value queryGameConfig(const Request&) {
  auto config = Value::parse(Table::game_config.json());
  config.set("weekActivityTask", currentWeekActivity());
  return Value::object({{"config", config.json()}});
}

// Does nothing: the token has already been checked, and logins don't expire on this server.
Value keepAlive(const Request&) { return {}; }

const Service timeService("getSysCurTime", {{"execute", currentTime, Operation::OPEN}});
const Service gameService("gameService", {{"queryGameNotice", queryGameNotice, Operation::OPEN},
                                          {"queryGameConfig", queryGameConfig, Operation::OPEN}});
const Service heartBeatService("heartBeatService", {{"keepAlive", keepAlive}});
}  // namespace
