#pragma once
// The brick game as the mini-game frame sees it. It loads the save, is the backdrop of the game's own screens, and
// reports the points of all stages when the player leaves. docs/brick-game.md shows the way round.
#include <optional>

#include "minigames/frame/base_mini_game.h"

class MiniGame6_BrickHero : public BaseMiniGame {
 public:
  void gamestart() override;
  void dispose() override;

 private:
  void realstart();
  void leave();
  void notSaved();
  void saved();

  struct Volumes {
    double music, effects;
  };
  std::optional<Volumes> volumes_;  // of the application, while the brick game's own switch rules
};
