/*
 * Creates a keeper on the current game server and loads an existing keeper's record. Loading is a
 * chain: the first reply is bound into the callback of the second request, and joinParts() merges
 * both before the caller hears anything.
 */
#include "game/net/net_master.h"

#include "game/bridge/role_report.h"
#include "game/centers/session/account_center.h"
#include "game/model/history_vo.h"
#include "game/net/net_user.h"

static constexpr int NO_SECOND_PART = 997;

void NetMaster::createMaster(const std::string& name, int avatar, const Reply& done) {
  auto body = Value::object({{"roleName", name},
                             {"serverId", AccountCenter::getIns()->curServer->serverId},
                             {"avatar", avatar},
                             {"random", NetUser::makeRandom()}});
  NetUser::requestFromCenter("userServerService/createMaster", NetUser::withChannelCode(body),
                             on<&NetMaster::masterCreated>(this, done));
}

void NetMaster::masterCreated(const Reply& done, const Value& reply) {
  // Only code 0 is reported as a new role, but `done` runs for other codes too.
  if (reply["resCode"].whole() == 0)
    RoleReport::created(reply["masterInfo"]["masterId"].text(), reply["masterInfo"]["roleName"].text());
  done(reply);
}

void NetMaster::loadMaster(const Reply& done, const Refused& refused) {
  request("masterService/masterQueryDetail", {}, Reply(on<&NetMaster::loadSecondPart>(this, done, refused)), refused,
          {REPLY});
}

void NetMaster::loadSecondPart(const Reply& done, const Refused& refused, const Value& first) {
  // Listing this code in `reads` lets joinParts() see it as a reply.
  request("masterService/queryMasterSecondDetail", {}, Reply(on<&NetMaster::joinParts>(this, done, first)), refused,
          {REPLY}, {.reads = {NO_SECOND_PART}});
}

void NetMaster::joinParts(const Reply& done, Value first, const Value& second) {
  bool single = second["resCode"].whole() == NO_SECOND_PART;
  // Set before `done` runs. Code 997 gives version 2 and no `data2`; otherwise it is 1.
  HistoryVo::voVersion = single ? 2 : 1;
  if (!single) first.set("data2", second["data"]);
  done(first);
}
