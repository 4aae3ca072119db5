/*
 * Creates the shared Game object and gives it a new settings record.
 */
#include "game/centers/game.h"

Ref<Game> Game::getIns() { return getInstanceOrCreate<Game>(); }

void Game::created() {
  Singleton::created();
  setting = make<SettingVo>();
}
