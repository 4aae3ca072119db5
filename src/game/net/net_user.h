#pragma once
// The account: login, registration, entering a world. All on the centre server; the callers read the codes.
#include "game/net/net_requests.h"

class NetUser : public NetService<NetUser> {
 public:
  static constexpr const char *REGISTER = "userInfoService/userRegister", *LOGIN = "userServerService/loginUser",
                              *SELECT_SERVER = "userServerService/enterGame",
                              *REAL_NAME = "userServerService/userCertification";

  void sdkLogin(const std::string& sdkUid, const std::string& sdkToken, const OnReply& onComplete);
  void sdkTelmarkLogin(const std::string& sdkUid, const std::string& sign, const Value& timestamp,
                       const OnReply& onComplete);
  void login(const std::string& un, const std::string& pw, const OnReply& onComplete);
  void register_(const std::string& un, const std::string& pw, const OnReply& onComplete);
  void selectServer(int serverId, const OnReply& onComplete);
  void setRealName(const std::string& realName, const std::string& realID, const OnReply& onComplete);

  // By it the server knows a request of this edition: a digest of the account, the login and the day.
  static std::string makeRandom();

 private:
  void loginBySdk(const std::string& sdkUid, const std::string& sdkToken, const Value& timestamp,
                  const std::string& platform, const OnReply& onComplete);
};
