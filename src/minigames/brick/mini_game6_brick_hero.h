#pragma once
// The brick game as a mini-game. It loads the save, shows the background behind the brick game's own screens, and
// reports the points of all stages when the player leaves. docs/brick-game.md gives an overview.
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
  std::optional<Volumes> volumes_;  // the program's volumes, to be restored at the end; empty before the game starts
};
