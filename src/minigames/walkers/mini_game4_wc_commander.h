#pragma once
// Blue and red walkers come down to a junction; a tap on a half of the screen sends the next ones to that side. One
// that arrives at the wrong bath ends the game. Every five seconds they come faster.
#include "framework/drivers/jumper.h"
#include "minigames/frame/arcade_game.h"
#include "minigames/walkers/mini_game4_ren.h"

struct MiniGame4GroundUI;

class MiniGame4_WCCommander : public ArcadeGame {
 public:
  MiniGame4_WCCommander();
  MiniGame4Ren::Side side = MiniGame4Ren::LEFT;
  int level = 1;
  std::vector<Ref<MiniGame4Ren>> rens;

 protected:
  void created() override;
  void realStart() override;
  void touchDown(Point at) override;
  void playEnded() override;

 private:
  void addOneTimerHandler();
  void levelUp();
  void step();
  void manInAtHome(const Ref<MiniGame4Ren>& ren);
  void endgame(const Ref<MiniGame4Ren>& ren);
  Ref<MiniGame4GroundUI> ui_;
  Jumper jummper_{4};
  double leveledAt_ = -1e9;  // on the clock
};
