#pragma once
// The account on the centre server: who is logged in, and the worlds open to it.
#include <vector>

#include "runtime/object.h"

class ServerVo : public Object {  // one world
 public:
  std::string channel, platform, gameServerAddress, payServerAddress, serverName;
  int serverStatus = 0;  // 3: closed for maintenance, 4: full for newcomers
  int serverId = 0;
  double masterCreateTime = 0, masterUpdateTime = 0;  // of the account's keeper there
  int masterId = 0;
  std::string masterName;
  int masterStatus = 0;  // 1: active, 0: sealed
  bool hasMaster = false, isNew = false;
};

class AccountCenter : public Singleton {
 public:
  static Ref<AccountCenter> getIns() { return getInstanceOrCreate<AccountCenter>(); }

  std::string userToken;  // of the last login; goes with every request
  std::string sdkUserId;
  bool isVisitor = false;
  std::vector<Ref<ServerVo>> userServerList;
  Ref<ServerVo> curServer = make<ServerVo>();
  std::string realName, realID;
};
