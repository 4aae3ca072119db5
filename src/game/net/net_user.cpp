#include "game/net/net_user.h"

#include "framework/mobi_tools.h"
#include "framework/platform.h"
#include "game/centers/account_center.h"
#include "game/centers/table.h"
#include "game/model/qel_calendar.h"
#include "game/model/qel_center.h"
#include "game/net/qel_bridge.h"
#include "runtime/codec.h"

static const NetCenter::Options CENTER = {.serverMode = NetCenter::SERVER_MODE_CENTER, .reads = NetCenter::ALL_CODES};

static bool telmark() { return QelCenter::channel == QelCenter::CHANNEL_TELMARK; }

void NetUser::sdkLogin(const std::string& sdkUid, const std::string& sdkToken, const OnReply& onComplete) {
  loginBySdk(sdkUid, sdkToken, {}, QelCenter::platform, onComplete);
}

void NetUser::sdkTelmarkLogin(const std::string& sdkUid, const std::string& sign, const Value& timestamp,
                              const OnReply& onComplete) {
  bool android = telmark() && MobiTools::isMobi();
  loginBySdk(sdkUid, sign, timestamp, android ? QelCenter::PLATFORM_ANDROID : QelCenter::platform, onComplete);
}

void NetUser::loginBySdk(const std::string& sdkUid, const std::string& sdkToken, const Value& timestamp,
                         const std::string& platform, const OnReply& onComplete) {
  post(LOGIN,
       Body{{"sdkUid", sdkUid},
            {"sdkToken", sdkToken},
            {"deviceId", QelBridge->getDeviceId()},
            {"channel", QelCenter::channel},
            {"platform", platform},
            {"loginType", "player"},
            {"imei", QelBridge->getIMEI()},
            {"osType", QelCenter::platform},
            {"network", QelBridge->getNetwork()},
            {"isp", QelBridge->getIsp()}}
           .add("sdkTimestamp", timestamp)
           .add("tjChannel", tjChannel()),
       give(onComplete), {}, CENTER);
}

void NetUser::login(const std::string& un, const std::string& pw, const OnReply& onComplete) {
  post(LOGIN,
       Body{{"channel", QelCenter::channel},
            {"platform", telmark() ? QelCenter::PLATFORM_ANDROID : QelCenter::platform},
            {"loginType", "dev"},
            {"password", md5(pw)},
            {"sdkUid", un},
            {"network", "unknow"},
            {"isp", "unknow"}}
           .add("tjChannel", tjChannel()),
       give(onComplete), {}, CENTER);
}

void NetUser::register_(const std::string& un, const std::string& pw, const OnReply& onComplete) {
  post(REGISTER, {{"userName", un}, {"passWord", md5(pw)}}, give(onComplete), {}, CENTER);
}

void NetUser::selectServer(int serverId, const OnReply& onComplete) {
  bool mobi = MobiTools::isMobi(), known = mobi && MobiTools::getProtable() != Platform::IOS;
  post(SELECT_SERVER,
       Body{{"serverId", serverId},
            {"deviceId", mobi ? QelBridge->getDeviceId() : "pc"},
            {"network", known ? QelBridge->getNetwork() : "unknow"},
            {"isp", known ? QelBridge->getIsp() : "unknow"},
            {"imei", QelBridge->getIMEI()},
            {"random", makeRandom()},
            {"osType", QelCenter::platform}}
           .add("tjChannel", tjChannel()),
       give(onComplete), {}, CENTER);
}

void NetUser::setRealName(const std::string& realName, const std::string& realID, const OnReply& onComplete) {
  post(REAL_NAME, {{"userName", realName}, {"idCard", realID}}, give(onComplete), {}, CENTER);
}

// The edition's template names the pieces in order, and how many of their last characters count.
std::string NetUser::makeRandom() {
  auto day = QelCalendar::getShowDate();
  char date[7];
  snprintf(date, sizeof date, "%06d", day.year % 100 * 10000 + day.month * 100 + day.day);
  auto account = AccountCenter::getIns();
  auto pieces = Value::object({{"user", account->sdkUserId}, {"token", account->userToken}, {"date", date}});

  auto& own = Table::game_setting[QelCenter::platform + "_" + QelCenter::channel + "_xyz"];
  std::string text;
  for (auto& piece : (own.none() ? Table::game_setting["xyz"] : own).list()) {
    auto value = pieces[piece[0].text()].text();
    text += value.substr(value.size() - std::min(value.size(), size_t(piece[1].whole())));
  }
  return md5(text);
}
