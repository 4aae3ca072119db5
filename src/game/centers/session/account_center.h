#pragma once
// The account: logging in at the centre server, the list of game servers, and entering one of them.
#include "game/model/server_vo.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class AccountCenter : public Singleton {
 public:
  static Ref<AccountCenter> getIns() { return getInstanceOrCreate<AccountCenter>(); }

  std::string userToken;  // sent with every request; empty while nobody is logged in
  std::string sdkUserId;  // the publisher's id of the player, or the account's name
  bool isVisitor = false;
  std::vector<Ref<ServerVo>> userServerList;
  Ref<ServerVo> curServer;
  std::string realName, realID;  // from the identity check; empty if there was none
  Value noticeData;              // the notice that was loaded last, or null

  // Code of a refused login on Halvern's phones. The title screen then logs out of the SDK.
  static constexpr int SDK_MUST_LOG_OUT = 409;
  // `done` gets the reply of a login, whatever its code is. Refused logins through an SDK are reported to the player
  // before that; the caller must report all others.
  using Reply = Callback<const Value&>;
  void sdkLogin(const std::string& sdkUid, const std::string& sdkToken, const Reply& done);
  void sdkTelmarkLogin(const std::string& sdkUid, const std::string& sign, const std::string& timestamp,
                       const Reply& done);
  void login(const std::string& username, const std::string& password, const Reply& done);
  // Directs all requests for game and payments to this server. `lost` is called after a connection error that the
  // player has already been informed of.
  void selectServer(const Ref<ServerVo>& server, const Callback<>& done, const Callback<const std::string&>& onError,
                    const Refused& lost = {});

  void logout();    // removes the keeper's data
  void loginOut();  // like logout(), but also removes the token
  void userUpgrade() { isVisitor = false; }

  // For Halvern's SDK. If the player logs out in the SDK during a game, the game ends. A logout by the game itself
  // doesn't end it, however late the SDK reports the logout.
  void logoutOfSdk();
  void endWithSdkLogout(bool ends);

  // Stores the name of the last login on this device, but never the password.
  Value account() const;  // returns {username}, or null if nothing is stored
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
