/*
 * Sets up the game to run against a server inside the same process. install() creates that server
 * first, because the game's addresses are built from its address, and launch() then puts a
 * container on the stage and hands it to the launcher. The platform, channel and bridge are global
 * and are cleared when the edition is destroyed.
 */
#include "launcher/home_edition.h"

#include "framework/device/mobi_tools.h"
#include "framework/device/platform.h"
#include "game/net/net_center.h"
#include "launcher/home_bridge.h"
#include "launcher/qel_loader_starter.h"
#include "launcher/qel_update_center.h"
#include "runtime/display/stage.h"

Ref<HomeEdition> HomeEdition::install(Device device, const LocalServer::Options& options) {
  auto edition = make<HomeEdition>(options);
  MobiTools::platformsString = device == PHONE ? Platform::ANDORID : Platform::PC;
  QelCenter::platform = device == PHONE ? QelCenter::PLATFORM_ANDROID : QelCenter::PLATFORM_PC;
  QelCenter::channel = QelCenter::CHANNEL_VOK;
  BaseQelBridge::bridge = make<HomeBridge>();
  NetCenter::CENTER_SERVER = edition->server.address();
  QelUpdateCenter::updateServer = edition->server.address() + "updateserver1/ver/";
  return edition;
}

void HomeEdition::launch(const std::string& language) {
  auto starter = QELLoaderStarter::getIns();
  // Must come before loaderStart(), which reads the language straight away. An empty argument
  // keeps the one from the installed settings.
  if (!language.empty()) starter->language = language;
  auto loaderMain = make<Container>();
  Stage::getIns()->addChild(loaderMain);
  starter->loaderStart(loaderMain);
}

HomeEdition::~HomeEdition() {
  BaseQelBridge::bridge = nullptr;
  QelCenter::platform = QelCenter::channel = MobiTools::platformsString = "";
}
