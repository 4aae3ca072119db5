#include "game/centers/session/game.h"

#include "framework/data/serializer.h"
#include "ui/io/saver.h"

static constexpr auto SETTING = "qelSetting";

Ref<Game> Game::getIns() { return getInstanceOrCreate<Game>(); }

void Game::created() {
  Singleton::created();
  Serializer::regist<SettingVo>();
  setting = VuObject::readVuObj(Saver::getAuto(SETTING)).as<SettingVo>();
  if (!setting) setting = make<SettingVo>();
}

void Game::saveSetting() const { Saver::saveAuto(SETTING, setting->toObject()); }
