#pragma once
// Requests about the keeper: creating and loading one, and small changes.
#include "game/net/net_service.h"

class NetMaster : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetMaster>(); }

  // `done` gets null or a masterId of 0 if the account has no keeper on this game server. With `refused`, connection
  // errors are treated as refusals instead of waiting for the player to retry.
  void loadMasterInfo(const Reply& done, const Refused& refused = {}) {
    request("masterService/masterQuery", {}, done, refused, {"masterInfo"}, {.canFail = bool(refused)});
  }
  void checkLevel(const Callback<int>& done, const Refused& refused = {}) {
    request("masterService/masterLevelUpdate", {}, done, refused, {"level"});
  }
  // `done` gets the stamina, and the time from which the next point counts.
  void checkTi(const Callback<int, double>& done, const Refused& refused = {}) {
    request("masterService/masterCheckTiAdd", {}, done, refused, {"ti", seconds("timeTi")},
            {.waiting = false, .quiet = true});
  }
  void setAvatar(int avatar, const Callback<>& done, const Refused& refused = {}) {
    request("masterService/updateMasterAvatar", {{"avatar", avatar}}, done, refused);
  }
  void getAvatar(const Reply& done, const Refused& refused = {}) {
    request("masterService/queryRoleAvatars", {}, done, refused, {"avatars"});
  }
  void changeName(const std::string& newName, const Reply& done) {
    request("masterService/masterNameUpdate", {{"newName", newName}}, done, {}, {REPLY}, {.readsCode = true});
  }
  // `done` gets the reply, whatever its code is.
  void createMaster(const std::string& name, int avatar = 1, const Reply& done = {});
  // Loads the whole record with two requests. `done` gets the first reply; `data2` in it contains the data of the
  // second one.
  void loadMaster(const Reply& done, const Refused& refused = {});
  void updateGuide(const std::string& guide, bool isMain) {
    request("guideService/guideUpdate", {{"tag", guide}, {"isMain", isMain}}, Callback<>(), {}, {}, {.quiet = true});
  }
  void heartBeating() {
    constexpr auto PATH = "heartBeatService/keepAlive";
    if (!NetCenter::getIns()->queued(PATH)) notify(PATH, {}, {.waiting = false});
  }

 private:
  void masterCreated(const Reply& done, const Value& reply);
  void loadSecondPart(const Reply& done, const Refused& refused, const Value& first);
  void joinParts(const Reply& done, Value first, const Value& second);
};
