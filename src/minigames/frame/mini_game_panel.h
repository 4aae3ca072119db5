#pragma once
// Hosts one play of one game, and closes when that reports its score:
//   auto panel = make<MiniGamePanel>(MiniGameType::GAME_MERGE);
//   panel->popIn();
//   panel->gameStart(on<&X::over>(this));
#include "game/net/own_question.h"
#include "ui/popups/trel_pop_panel.h"

class BaseMiniGame;

class MiniGamePanel : public TRELPopPanel, public Undisturbed {
 public:
  explicit MiniGamePanel(int gameType) : gameType_(gameType) {}
  Ref<BaseMiniGame> game;  // none for a type without a game: that play ends at once, with no points

  void gameStart(const Callback<int>& onComplete = {});
  void init() override;

 protected:
  void created() override;
  void closeHandler() override;  // by the back key: some games have no button for it

 private:
  void gameOverHandler(int score);
  int gameType_;
  Callback<int> onComplete_;
};
