#pragma once
// Shows one round of a mini-game, and closes when the game reports its score:
//   auto panel = make<MiniGamePanel>(MiniGameType::GAME_MERGE);
//   panel->popIn();
//   panel->gameStart(on<&X::over>(this));
#include "game/net/background_request.h"
#include "ui/popups/trel_pop_panel.h"

class BaseMiniGame;

class MiniGamePanel : public TRELPopPanel, public BlocksBackgroundRequests {
 public:
  explicit MiniGamePanel(int gameType) : gameType_(gameType) {}
  Ref<BaseMiniGame> game;  // null if no game has this type; the round then ends at once with 0 points

  void gameStart(const Callback<int>& onComplete = {});
  void init() override;

 protected:
  void created() override;
  // Also called by the back key, because some games have no close button; asks whether to quit the game.
  void closeHandler() override;

 private:
  void gameOverHandler(int score);
  int gameType_;
  Callback<int> onComplete_;
};
