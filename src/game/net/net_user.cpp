#include "game/net/net_user.h"

#include "framework/device/mobi_tools.h"
#include "game/bridge/qel_bridge.h"
#include "game/centers/session/account_center.h"
#include "game/model/qel_calendar.h"
#include "game/tables/table.h"
#include "runtime/core/codec.h"
#include "ui/texts/paster.h"

namespace {
constexpr auto LOGIN = "userServerService/loginUser";
constexpr auto UNKNOWN = "unknow";

Value sdkBody(const std::string& sdkUid, const std::string& sdkToken) {
  return NetUser::withChannelCode(Value::object({{"sdkUid", sdkUid},
                                                 {"sdkToken", sdkToken},
                                                 {"deviceId", QelBridge->getDeviceId()},
                                                 {"channel", QelCenter::channel},
                                                 {"platform", QelCenter::platform},
                                                 {"loginType", "player"},
                                                 {"imei", QelBridge->getIMEI()},
                                                 {"osType", QelCenter::platform},
                                                 {"network", QelBridge->getNetwork()},
                                                 {"isp", QelBridge->getIsp()}}));
}

std::string tail(const std::string& text, size_t count) {
  return text.substr(text.size() - std::min(count, text.size()));
}
}  // namespace

void NetUser::requestFromCenter(const std::string& path, const Value& body, const Reply& done, const Refused& lost) {
  NetCenter::getIns()->send(
      path, body, [done](const Value& reply) { done(reply); },
      {.serverMode = Route::SERVER_MODE_CENTER, .canFail = bool(lost), .readsCode = true}, lost);
}

Value NetUser::withChannelCode(Value body) {
  if (!Table::tjchannel.none()) body.set("tjChannel", Table::tjchannel["tjchannel"]);
  return body;
}

void NetUser::sdkLogin(const std::string& sdkUid, const std::string& sdkToken, const Reply& done) {
  requestFromCenter(LOGIN, sdkBody(sdkUid, sdkToken), done);
}

void NetUser::sdkTelmarkLogin(const std::string& sdkUid, const std::string& sign, const std::string& timestamp,
                              const Reply& done) {
  auto body = sdkBody(sdkUid, sign);
  body.set("sdkTimestamp", timestamp);
  if (onPhoneOf(QelCenter::CHANNEL_TELMARK)) body.set("platform", QelCenter::PLATFORM_ANDROID);
  requestFromCenter(LOGIN, body, done);
}

void NetUser::login(const std::string& un, const std::string& pw, const Reply& done) {
  auto platform = QelCenter::channel == QelCenter::CHANNEL_TELMARK ? QelCenter::PLATFORM_ANDROID : QelCenter::platform;
  auto body = Value::object({{"channel", QelCenter::channel},
                             {"platform", platform},
                             {"loginType", "dev"},
                             {"password", md5(pw)},
                             {"sdkUid", un},
                             {"network", UNKNOWN},
                             {"isp", UNKNOWN}});
  requestFromCenter(LOGIN, withChannelCode(body), done);
}

void NetUser::register_(const std::string& un, const std::string& pw, const Reply& done) {
  requestFromCenter("userInfoService/userRegister", Value::object({{"userName", un}, {"passWord", md5(pw)}}), done);
}

void NetUser::selectServer(int serverId, const Reply& done, const Refused& lost) {
  bool phone = MobiTools::isMobi(), knowsNetwork = phone && QelCenter::platform != QelCenter::PLATFORM_IOS;
  auto body = Value::object({{"serverId", serverId},
                             {"deviceId", phone ? QelBridge->getDeviceId() : "pc"},
                             {"network", knowsNetwork ? QelBridge->getNetwork() : UNKNOWN},
                             {"isp", knowsNetwork ? QelBridge->getIsp() : UNKNOWN},
                             {"imei", QelBridge->getIMEI()},
                             {"random", makeRandom()},
                             {"osType", QelCenter::platform}});
  requestFromCenter("userServerService/enterGame", withChannelCode(body), done, lost);
}

void NetUser::setRealName(const std::string& realName, const std::string& realID, const Reply& done) {
  requestFromCenter("userServerService/userCertification", Value::object({{"userName", realName}, {"idCard", realID}}),
                    done);
}

std::string NetUser::makeRandom() {
  auto& setting = Table::game_setting;
  auto own = setting.ownXyz.find(QelCenter::platform + "_" + QelCenter::channel + "_xyz");
  auto& pieces = own == setting.ownXyz.end() ? setting.xyz : own->second;
  auto account = AccountCenter::getIns();
  auto date = QelCalendar::getShowDate();
  std::string text;
  for (auto& each : Paster::split(pieces)) {
    auto piece = each.text();
    if (piece == "d")
      text += tail(std::to_string(date.year * 10000 + date.month * 100 + date.day), 6);
    else if (!piece.empty())
      text += tail(piece[0] == 'u' ? account->sdkUserId : account->userToken, size_t(Value(piece.substr(1)).whole()));
  }
  return md5(text);
}
