#include "game/net/net_master.h"

#include "framework/mobi_tools.h"
#include "game/centers/account_center.h"
#include "game/model/history_vo.h"
#include "game/model/qel_center.h"
#include "game/net/net_user.h"
#include "game/net/qel_bridge.h"
#include "ui/lang.h"

// The publisher wants to know of every new keeper.
static void reportRole(const Value& info) {
  auto name = info["roleName"].text(), id = info["masterId"].text();
  if (QelCenter::channel == QelCenter::CHANNEL_PEXO) QelBridge->createRole(name, id);
  if (QelCenter::channel != QelCenter::CHANNEL_DRAVIK || !QelBridge->dravik2Solmere) return;
  auto server = AccountCenter::getIns()->curServer;
  QelBridge->solmereSetRoleData(2, server->serverId, server->serverName, id, name, "1", 100, lang("驯养师"), "",
                                lang(QelCenter::title));
}

void NetMaster::createMaster(const std::string& name, int avatar, const OnReply& onComplete) {
  auto read = [onComplete](const Value& re) {
    if (MobiTools::isMobi() && re["resCode"].whole() == 0) reportRole(re["masterInfo"]);
    onComplete(re);
  };
  post(CREATE,
       Body{{"roleName", name},
            {"serverId", AccountCenter::getIns()->curServer->serverId},
            {"avatar", avatar},
            {"random", NetUser::makeRandom()}}
           .add("tjChannel", tjChannel()),
       with(read), {}, {.serverMode = NetCenter::SERVER_MODE_CENTER, .reads = NetCenter::ALL_CODES});
}

void NetMaster::loadMasterInfo(const Callback<const Value&>& onComplete, const OnFail& onFail) {
  post(GET_MASTER_INFO, {{"token", AccountCenter::getIns()->userToken}}, give(onComplete, "masterInfo"), onFail);
}

void NetMaster::loadMaster(const OnReply& onComplete, const OnFail& onFail) {
  auto second = [onComplete](const Value& payload, const Value& re) {
    bool known = re["resCode"].whole() != NO_SECOND_PART;
    HistoryVo::voVersion = known ? 1 : 2;
    if (known && !re["data"].none()) (*payload.sharedMap())["data2"] = re["data"];
    onComplete(payload);
  };
  auto first = [second](const Value& payload) {
    auto read = [second, payload](const Value& re) { second(payload, re); };
    post(LOAD_MASTER2, {}, with(read), {}, {.errorBack = true});
  };
  post(LOAD_MASTER, {}, with(first), onFail);
}
