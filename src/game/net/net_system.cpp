#include "game/net/net_system.h"

#include "framework/json.h"
#include "framework/mobi_tools.h"
#include "game/centers/table.h"
#include "game/model/qel_center.h"
#include "game/net/qel_bridge.h"
#include "runtime/application.h"
#include "ui/alert.h"
#include "ui/lang.h"

void NetSystem::firstOpen(const Callback<>& onComplete, const OnFail& onFail) {
  auto screen = Application::getIns()->screenSize();
  auto system = MobiTools::getProtable();
  auto statistics = tjChannel().text();
  post(FIRST_OPEN,
       Body{{"os", system},
            {"osType", system},
            {"phoneScreen", numberText(screen.x) + "*" + numberText(screen.y)},
            {"phoneFactory", QelBridge->getPhoneBrand()},
            {"phoneModel", QelBridge->getPhoneModel()},
            {"channel", QelCenter::channel},
            {"isp", QelBridge->getIsp()},
            {"network", QelBridge->getNetwork()},
            {"deviceId", QelBridge->getDeviceId()},
            {"imei", QelBridge->getIMEI()}}
           .add("tjChannel", statistics.empty() ? Value() : statistics),
       give(onComplete), onFail, {.serverMode = NetCenter::SERVER_MODE_CENTER});
}

// Notice and configuration come as JSON inside the reply. A reply that was refused has none.
static Value inner(const Value& reply, const char* key, const std::string& mark) {
  auto value = reply["resCode"].flag() ? Value() : Json::decode(reply[key].text(), key);
  if (value.none()) Alert::showMsg(lang("无公告或公告解析出错！") + mark);
  return value;
}

void NetSystem::getNotice(const Callback<const Value&>& onComplete) {
  post(GET_NOTICE, {}, with([onComplete](const Value& re) { onComplete(inner(re, "gameNotice", "")); }), {},
       {.reads = NetCenter::ALL_CODES});
}

void NetSystem::getConfig(const Callback<>& onComplete) {
  auto read = [onComplete](const Value& re) {
    Table::game_config = inner(re, "config", "[configJsonErr]");
    onComplete();
  };
  post(GET_CONFIG, {}, with(read), {}, {.reads = NetCenter::ALL_CODES});
}
