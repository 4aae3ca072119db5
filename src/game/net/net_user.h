#pragma once
// Requests about the account, to the centre server. Each completion gets the whole reply and checks its code. Passwords
// are only sent as MD5 hashes. If `lost` is set, it is called after a connection error. Otherwise the game waits until
// the player chooses to retry.
#include "game/net/net_service.h"

class NetUser : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetUser>(); }

  void sdkLogin(const std::string& sdkUid, const std::string& sdkToken, const Reply& done);
  void sdkTelmarkLogin(const std::string& sdkUid, const std::string& sign, const std::string& timestamp,
                       const Reply& done);
  void login(const std::string& un, const std::string& pw, const Reply& done);
  void register_(const std::string& un, const std::string& pw, const Reply& done);
  void selectServer(int serverId, const Reply& done, const Refused& lost = {});
  void setRealName(const std::string& realName, const std::string& realID, const Reply& done);

  // Returns a hash that proves to the centre server that the request comes from the game. The game settings define its
  // parts: "u6,t8,d" means the last 6 characters of the account's id, the last 8 of the token, and the date.
  static std::string makeRandom();
  static Value withChannelCode(Value body);  // adds the code that identifies this edition in statistics
  static void requestFromCenter(const std::string& path, const Value& body, const Reply& done,
                                const Refused& lost = {});
};
