#pragma once
// Requests of the keeper: creating and loading one, and the small things that change on the way.
#include "game/net/net_service.h"

class NetMaster : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetMaster>(); }

  // None, or with a masterId of 0, when the account has no keeper in this world. Whoever names a way back is never held
  // by a world that doesn't tell.
  void loadMasterInfo(const Reply& done, const Refused& refused = {}) {
    ask("masterService/masterQuery", {}, done, refused, {"masterInfo"}, {.canFail = bool(refused)});
  }
  void checkLevel(const Callback<int>& done, const Refused& refused = {}) {
    ask("masterService/masterLevelUpdate", {}, done, refused, {"level"});
  }
  // The stamina, and since when its next point counts.
  void checkTi(const Callback<int, double>& done, const Refused& refused = {}) {
    ask("masterService/masterCheckTiAdd", {}, done, refused, {"ti", seconds("timeTi")},
        {.waiting = false, .quiet = true});
  }
  void setAvatar(int avatar, const Callback<>& done, const Refused& refused = {}) {
    ask("masterService/updateMasterAvatar", {{"avatar", avatar}}, done, refused);
  }
  void getAvatar(const Reply& done, const Refused& refused = {}) {
    ask("masterService/queryRoleAvatars", {}, done, refused, {"avatars"});
  }
  void changeName(const std::string& newName, const Reply& done) {
    ask("masterService/masterNameUpdate", {{"newName", newName}}, done, {}, {REPLY}, {.readsCode = true});
  }
  // The reply, whatever its code.
  void createMaster(const std::string& name, int avatar = 1, const Reply& done = {});
  // The whole record, in two requests: the first reply, with the second one's data as `data2`.
  void loadMaster(const Reply& done, const Refused& refused = {});
  void updateGuide(const std::string& guide, bool isMain) {
    ask("guideService/guideUpdate", {{"tag", guide}, {"isMain", isMain}}, Callback<>(), {}, {}, {.quiet = true});
  }
  void heartBeating() {
    constexpr auto PATH = "heartBeatService/keepAlive";
    if (!NetCenter::getIns()->queued(PATH)) tell(PATH, {}, {.waiting = false});
  }

 private:
  void masterCreated(const Reply& done, const Value& reply);
  void loadSecondPart(const Reply& done, const Refused& refused, const Value& first);
  void joinParts(const Reply& done, Value first, const Value& second);
};
