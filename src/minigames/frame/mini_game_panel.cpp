/*
 * Puts a mini-game into a popup: the type selects the game, the game's score closes the panel, and
 * the score then goes to whoever started the round.
 */
#include "minigames/frame/mini_game_panel.h"

#include "game/centers/adventure/mini_game_center.h"
#include "minigames/frame/arcade_game.h"
#include "screens/shared/places/mini_game_hooks.h"
#include "screens/shared/when_closed.h"

static const bool playMiniGameHooked = playMiniGame.shownBy([](int type, const Callback<>& done) {
  auto panel = make<MiniGamePanel>(type);
  panel->popIn();
  // Registered before gameStart(), because without a game that call closes the panel at once.
  whenClosed(*panel, done);
  panel->gameStart();
});

void MiniGamePanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  game = MiniGameCenter::getMiniGame(gameType_);
  if (game) addChild(game);
}

void MiniGamePanel::init() {
  dim(0);
  closeOnBack();
}

void MiniGamePanel::closeHandler() {
  // Games that don't derive from ArcadeGame ignore the request.
  if (auto round = std::dynamic_pointer_cast<ArcadeGame>(game)) round->askToQuit();
}

void MiniGamePanel::gameStart(const Callback<int>& onComplete) {
  onComplete_ = onComplete;
  if (!game) return gameOverHandler(0);
  game->onComplete = on<&MiniGamePanel::gameOverHandler>(this);
  game->gamestart();
}

void MiniGamePanel::gameOverHandler(int score) {
  showOut();
  std::exchange(onComplete_, {})(score);
}
