/*
 * Loads the player's settings when the singleton is created, applies them to sound and drawing
 * quality, and stores them again on request. It also runs the checks that are due before the first
 * screen and chooses how the app quits.
 */
#include "game/centers/session/game.h"

#include "framework/data/serializer.h"
#include "framework/device/mobi_tools.h"
#include "game/bridge/qel_bridge.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/session/mail_center.h"
#include "game/centers/session/master_center.h"
#include "runtime/display/stage.h"
#include "ui/io/saver.h"
#include "ui/sound/sound_center.h"

static constexpr auto SETTING = "qelSetting";

Ref<Game> Game::getIns() { return getInstanceOrCreate<Game>(); }

void Game::created() {
  Singleton::created();
  Serializer::regist<SettingVo>();
  setting = VuObject::readVuObj(Saver::getAuto(SETTING)).as<SettingVo>();
  // The cast gives null if no settings are stored, for example at the first start; the defaults of
  // SettingVo then apply, so `setting` is never null after this.
  if (!setting) setting = make<SettingVo>();
}

void Game::saveSetting() const { Saver::saveAuto(SETTING, setting->toObject()); }

void Game::initSetting() const {
  // These lines only switch sound off. Switching it on again later must be done at SoundCenter
  // directly, not by calling initSetting() again.
  if (!setting->openBgm) SoundCenter::getIns()->setBgmEnable(false);
  if (!setting->openEffect) SoundCenter::getIns()->setEffectEnable(false);
  if (!setting->openVocal) SoundCenter::getIns()->setVocalEnable(false);
  showQuality();
}

void Game::showQuality() const {
  if (LQ()) Stage::getIns()->quality = Stage::Quality::LOW;
}

void Game::beforeGroundCheck() {
  MasterCenter::getIns()->inJectFenPara();
  MonsterCenter::getIns()->secondHandler(false);
  MailCenter::getIns()->autoCheckMailDay();
}

void Game::exit() {
  bool sdkQuits = onPhoneOf(QelCenter::CHANNEL_HALVERN) || onPhoneOf(QelCenter::CHANNEL_TELMARK);
  // Only on iOS do these two channels quit through the bridge; on all other combinations the app
  // closes itself.
  if (sdkQuits && QelCenter::platform == QelCenter::PLATFORM_IOS)
    QelBridge->common("exit", "");
  else
    MobiTools::getIns()->exit();
}
