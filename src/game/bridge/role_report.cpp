/*
 * Translates the stages of a keeper's progress, from the choice of a server to a new level, into
 * the calls that the edition's publisher expects. The public methods check the edition, and the
 * helpers fill in the arguments from the current server and, where it is needed, Master.
 * serverChosen and created take the keeper's id and name from the server entry or the caller
 * instead of Master.
 */
#include "game/bridge/role_report.h"

#include "game/bridge/analytics.h"
#include "game/bridge/qel_bridge.h"
#include "game/centers/session/account_center.h"
#include "game/model/master.h"
#include "ui/resources/start_resources.h"
#include "ui/texts/lang.h"

namespace {
using std::to_string;
// The numbers themselves are sent, from 1 for CHOSEN to 4 for LEVELLED, so a new entry in the
// middle would change the meaning of the later ones.
enum SolmereStatus { CHOSEN = 1, CREATED, LOADED, LEVELLED };
enum DravikStatus { DRAVIK_NEW = 1, DRAVIK_ENTERED, DRAVIK_LEVELLED };

// Refers to the object that curServer holds at the moment. Use the result at once and don't keep
// it across a change of server.
const ServerVo& server() { return *AccountCenter::getIns()->curServer; }
bool solmere() { return onPhoneOf(QelCenter::CHANNEL_DRAVIK) && QelBridge->dravik2Solmere; }

// The defaults for level and money apply to serverChosen and created, which only pass an id and a
// name.
void reportToSolmere(SolmereStatus status, const std::string& id, const std::string& name, int level = 1,
                     int money = 100) {
  QelBridge->solmereSetRoleData(status, server().serverId, server().serverName, id, name, to_string(level), money,
                                lang("驯养师"), "", lang(installedSettings()["title"].text()));
}

void reportToDravik(DravikStatus status) {
  // createTime is divided by 1000 and cut to a whole number: 1700000000500 is sent as
  // "1700000000".
  QelBridge->dravikSetRoleData(status, to_string(int64_t(Master->createTime / 1000)), to_string(Master->id),
                               Master->name, to_string(Master->level), "0", "0", to_string(server().serverId),
                               server().serverName);
}

void reportToHalvern(const char* moment) {
  QelBridge->userUpdate(moment, to_string(Master->id), to_string(server().serverId), Master->name,
                        to_string(Master->level), "0");
}
}  // namespace

void RoleReport::serverChosen() {
  if (solmere()) reportToSolmere(CHOSEN, to_string(server().masterId), server().masterName);
}

void RoleReport::created(const std::string& masterId, const std::string& name) {
  if (onPhoneOf(QelCenter::CHANNEL_PEXO)) QelBridge->createRole(name, masterId);
  if (solmere()) reportToSolmere(CREATED, masterId, name);
}

void RoleReport::loaded() {
  if (onPhoneOf(QelCenter::CHANNEL_PEXO))
    QelBridge->notifyZone(installedSettings()["pexo"]["serverId"].text(), lang("Pexo区"), to_string(Master->id),
                          Master->name);
  // Reads the keeper's record, because the server list doesn't contain keepers who were just created.
  if (solmere()) reportToSolmere(LOADED, to_string(Master->id), Master->name, Master->level, Master->money);
}

void RoleReport::entered(bool firstTime) {
  if (onPhoneOf(QelCenter::CHANNEL_DRAVIK)) {
    // A newcomer causes two reports, first status 1 and then status 2; a returning keeper only
    // causes the second.
    if (firstTime) reportToDravik(DRAVIK_NEW);
    reportToDravik(DRAVIK_ENTERED);
  }
  if (onPhoneOf(QelCenter::CHANNEL_HALVERN)) reportToHalvern("login");
  // Ends the method for all other editions, so reports for them have to stand above this line.
  if (!onPhoneOf(QelCenter::CHANNEL_TELMARK)) return;
  Analytics::telmark(firstTime ? "complete_registration" : "retention");
  if (firstTime) Analytics::telmark("create_role");
  QelBridge->userUpdateTelmark("login", to_string(Master->id), to_string(server().serverId), Master->name,
                               to_string(Master->level), "0", firstTime ? "1" : "0");
}

void RoleReport::levelledUp() {
  // Solmere is tested first because its editions also pass the Dravik test below and would
  // otherwise be reported there.
  if (solmere())
    reportToSolmere(LEVELLED, to_string(Master->id), Master->name, Master->level, Master->money);
  else if (onPhoneOf(QelCenter::CHANNEL_DRAVIK))
    reportToDravik(DRAVIK_LEVELLED);
  else if (onPhoneOf(QelCenter::CHANNEL_HALVERN))
    reportToHalvern("upgrade");
  // The level becomes part of the event's name: level 4 gives "level4" here and "4_level_achieved"
  // below. Both calls check the edition themselves, so they stand outside the chain above.
  Analytics::attribute("level" + to_string(Master->level));
  Analytics::telmark(to_string(Master->level) + "_level_achieved");
}
