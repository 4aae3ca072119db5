#pragma once
// A game server in the account's list, with the keeper that the account has there.
#include "game/model/server_record.h"

class ServerVo : public ServerRecord {
 public:
  FIELDS(ServerRecord, channel, platform, gameServerAddress, payServerAddress, serverName, serverStatus,
         as("id", serverId))

  static constexpr int MAINTENANCE = 3, FULL = 4;  // values of serverStatus

  std::string channel, platform, serverName;
  std::string gameServerAddress, payServerAddress;
  int serverId = 0, serverStatus = 0;
  bool isNew = false;  // the newest server in the list

  bool hasMaster = false;
  int masterId = 0;
  std::string masterName;
  double masterCreateTime = 0, masterUpdateTime = 0;  // as the server sent them
  int masterStatus = 0;                               // 1: active, 0: banned
};
