#pragma once
// The walkers game: blue and red walkers come down to a junction. A tap on one half of the screen sends the next ones
// to that side. The game ends when a walker arrives at the wrong bath. Every five seconds the walkers come faster.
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
  double leveledAt_ = -1e9;  // time of the last increase in speed, in ms of the loop's clock
};
