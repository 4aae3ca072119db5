#pragma once
// The keeper: creation, loading of the whole record, and small updates.
#include "game/net/net_requests.h"

class NetMaster : public NetService<NetMaster> {
 public:
  static constexpr const char *CREATE = "userServerService/createMaster",
                              *SET_AVATAR = "masterService/updateMasterAvatar",
                              *GET_AVATAR = "masterService/queryRoleAvatars",
                              *GET_MASTER_INFO = "masterService/masterQuery",
                              *LOAD_MASTER = "masterService/masterQueryDetail",
                              *LOAD_MASTER2 = "masterService/queryMasterSecondDetail",
                              *CHECK_LEVEL = "masterService/masterLevelUpdate",
                              *CHECK_TI = "masterService/masterCheckTiAdd", *HEARTBEAT = "heartBeatService/keepAlive",
                              *UPDATE_GUIDE = "guideService/guideUpdate",
                              *CHANGE_NAME = "masterService/masterNameUpdate";
  static constexpr int NO_SECOND_PART = 997;  // resCode of LOAD_MASTER2

  // The caller reads the code; on success `masterInfo` has roleName and masterId.
  void createMaster(const std::string& name, int avatar = 1, const OnReply& onComplete = {});
  void loadMasterInfo(const Callback<const Value&>& onComplete, const OnFail& onFail = {});  // none: no keeper yet
  // All that MasterCenter::loadMasterData takes: the first part of the record, with the second one as `data2`.
  void loadMaster(const OnReply& onComplete, const OnFail& onFail = {});
  void checkLevel(const Callback<int>& onComplete, const OnFail& onFail = {}) {
    post(CHECK_LEVEL, {}, give(onComplete, "level"), onFail);
  }
  // Stamina now, and the second from which the next point counts; in the background.
  void checkTi(const Callback<int, double>& onComplete, const OnFail& onFail = {}) {
    post(CHECK_TI, {}, give(onComplete, "ti", seconds("timeTi")), onFail, {.waiting = false});
  }
  void setAvatar(int avatar, const Callback<>& onComplete, const OnFail& onFail = {}) {
    post(SET_AVATAR, {{"avatar", avatar}}, give(onComplete), onFail);
  }
  void getAvatar(const Callback<const Value::List&>& onComplete, const OnFail& onFail = {}) {
    post(GET_AVATAR, {}, give(onComplete, "avatars"), onFail);
  }
  void changeName(const std::string& newName, const OnReply& onComplete) {  // the caller reads the code
    post(CHANGE_NAME, {{"newName", newName}}, give(onComplete), {}, {.reads = NetCenter::ALL_CODES});
  }
  void updateGuide(const std::string& guide, bool isMain) {
    post(UPDATE_GUIDE, {{"tag", guide}, {"isMain", isMain}}, give(Callback<>()));
  }
  void heartBeating() { post(HEARTBEAT, {}, {}, {}, {.waiting = false}); }  // nobody reads the reply
};
