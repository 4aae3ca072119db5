/*
 * Sets the switches and the bridge of one edition as soon as its node is on the stage, then gives
 * this node to the launcher as its container. The settings come first because the launcher chooses
 * its steps by them.
 */
#include "launcher/qel_loader_vok.h"

#include "game/model/game_math.h"
#include "launcher/qel_loader_starter.h"
#include "launcher/qel_update_center.h"
#include "launcher/vok_qel_bridge.h"
#include "ui/resources/start_resources.h"

void QELLoader_vok::created() {
  Container::created();
  addEventListener(Event::ADDED_TO_STAGE, on<&QELLoader_vok::start>(this));
}

void QELLoader_vok::start() {
  // Otherwise, adding the node to the stage again would start the launcher a second time.
  removeEventListener(Event::ADDED_TO_STAGE, on<&QELLoader_vok::start>(this));
  QelUpdateCenter::updateServer = "https://" + installedSettings()["telmark"]["updateHost"].text() + "/res2/gp/";
  QelCenter::channel = QelCenter::CHANNEL_TELMARK;
  QelCenter::smallPackage = true;
  QelCenter::payMode = "google";
  QelCenter::platform = QelCenter::PLATFORM_ANDROID;
  GameMath::ModeCrypto = true;
  GameMath::ModeTrace = false;
  BaseQelBridge::bridge = make<VokQelBridge>();
  QELLoaderStarter::getIns()->loaderStart(refTo(this));
}
