#pragma once
// The account: logging in at the centre server, its list of worlds, and the one that is entered.
#include "game/model/server_vo.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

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

  // Each completion gets the reply, whatever its code. Only a refused SDK login is told to the player here.
  static constexpr int SDK_MUST_LOG_OUT = 409;  // on Halvern's phones; the title screen sees to it
  using Reply = Callback<const Value&>;
  void sdkLogin(const std::string& sdkUid, const std::string& sdkToken, const Reply& done);
  void sdkTelmarkLogin(const std::string& sdkUid, const std::string& sign, const std::string& timestamp,
                       const Reply& done);
  void login(const std::string& username, const std::string& password, const Reply& done);
  // From now on the game's and the payments' requests go to that world. Of a `lost` reply the player has been told.
  void selectServer(const Ref<ServerVo>& server, const Callback<>& done, const Callback<const std::string&>& onError,
                    const Refused& lost = {});

  void logout();    // forgets the keeper, with all that was kept for him
  void loginOut();  // forgets the token too
  void userUpgrade() { isVisitor = false; }

  // Of Halvern's SDK. Whoever logs out there while he plays leaves the game; a logout of our own doesn't end it,
  // however late the SDK reports that.
  void logoutOfSdk();
  void endWithSdkLogout(bool ends);

  // The name of the last login on this device; never a password.
  Value account() const;  // {username}, or none
  void saveAccount(const std::string& username) const;
  void resetAccount() const;

 private:
  void sdkAnswered(const Reply& done, const Value& reply);
  void answered(const Reply& done, const Value& reply);
  void takeLogin(const Value& reply);
  void entered(const Ref<ServerVo>& server, const Callback<>& done, const Callback<const std::string&>& onError,
               const Value& reply);
  void sdkLoggedOut();
  bool loggingOutOfSdk_ = false, endsWithSdk_ = false;
};
