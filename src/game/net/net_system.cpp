#include "game/net/net_system.h"

#include "framework/device/mobi_tools.h"
#include "game/bridge/qel_bridge.h"
#include "game/net/net_user.h"
#include "game/tables/table.h"
#include "runtime/system/application.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

static const Route DISPENSABLE{.quiet = true, .canFail = true};

void NetSystem::firstOpen(const Callback<>& done) {
  auto screen = Application::getIns()->screenSize();
  auto body = Value::object({{"os", MobiTools::getProtable()},
                             {"osType", MobiTools::getProtable()},
                             {"phoneScreen", numberText(screen.x) + "*" + numberText(screen.y)},
                             {"phoneFactory", QelBridge->getPhoneBrand()},
                             {"phoneModel", QelBridge->getPhoneModel()},
                             {"channel", QelCenter::channel},
                             {"isp", QelBridge->getIsp()},
                             {"network", QelBridge->getNetwork()},
                             {"deviceId", QelBridge->getDeviceId()},
                             {"imei", QelBridge->getIMEI()}});
  if (!Table::tjchannel["tjchannel"].text().empty()) body = NetUser::withChannelCode(body);
  NetCenter::getIns()->send(
      "userServerService/firstOpenGame", body, [done](const Value&) { done(); },
      {.serverMode = Route::SERVER_MODE_CENTER, .quiet = true, .canFail = true}, done);
}

void NetSystem::getNotice(const Reply& done) {
  request("gameService/queryGameNotice", {}, Text(on<&NetSystem::readNotice>(this, done)),
          on<&NetSystem::readNotice>(this, done, std::string()), {"gameNotice"}, DISPENSABLE);
}

void NetSystem::readNotice(const Reply& done, const std::string& json) {
  auto notice = Value::parse(json, "notice");
  if (notice.none()) Alert::showMsg(lang("无公告或公告解析出错！"));
  done(notice);
}

void NetSystem::getConfig(const Callback<>& done) {
  request("gameService/queryGameConfig", {}, Text(on<&NetSystem::readConfig>(this, done)),
          on<&NetSystem::readConfig>(this, done, std::string()), {"config"}, DISPENSABLE);
}

void NetSystem::readConfig(const Callback<>& done, const std::string& json) {
  Table::game_config = Value::parse(json, "config");
  if (Table::game_config.none()) Alert::showMsg(lang("无公告或公告解析出错！") + "[configJsonErr]");
  done();
}
