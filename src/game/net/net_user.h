#pragma once
// Requests of the account, to the centre server. Each completion gets the whole reply and reads its code. Passwords
// leave as their MD5 digest only. Where somebody hears of a lost reply, the player isn't asked to try again.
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

  // Shows the centre server that a request is the game's own. The template of the game settings lists its pieces:
  // "u6,t8,d" is the last 6 letters of the account's id, the last 8 of the token, and the date.
  static std::string makeRandom();
  static Value withChannelCode(Value body);  // adds the code that statistics know this edition by
  static void askCenter(const std::string& path, const Value& body, const Reply& done, const Refused& lost = {});
};
