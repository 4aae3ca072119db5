#pragma once
// The account: logging in at the centre server, its list of worlds, and the one that is entered.
#include "game/model/server_vo.h"
#include "runtime/callback.h"
#include "runtime/value.h"

class AccountCenter : public Singleton {
 public:
  static Ref<AccountCenter> getIns() { return getInstanceOrCreate<AccountCenter>(); }

  std::string userToken;  // goes with every request; empty while nobody is logged in
  std::string sdkUserId;  // the publisher's id of the player, or the account's name
  bool isVisitor = false;
  std::vector<Ref<ServerVo>> userServerList;
  Ref<ServerVo> curServer;
  std::string realName, realID;  // of the identity check; empty: none on file
  Value noticeData;              // as the server list fetched it last
};
