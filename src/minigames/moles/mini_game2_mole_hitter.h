#pragma once
// The mole game: for half a minute, animals look out of nine holes, faster in the second half. Each needs two hits. The
// sticky one catches the hammer, and the player pulls it free with five more taps.
#include "minigames/frame/arcade_game.h"
#include "minigames/moles/mini_game2_hole.h"

class Movier;
struct MiniGame2GroundUI;

class MiniGame2_MoleHitter : public ArcadeGame {
 public:
  MiniGame2_MoleHitter();
  std::vector<Ref<MiniGame2Hole>> holes;
  bool nian() const { return nianhole_ != nullptr; }  // true while the hammer is stuck

 protected:
  void created() override;
  void realStart() override;
  void touchDown(Point at) override;
  void playEnded() override;
  bool takesTouches() const override;

 private:
  void tick();
  void popUp();
  void strike(const Ref<MiniGame2Hole>& hole);
  void hitEnded();
  void pull();
  Ref<MiniGame2GroundUI> ui_;
  Ref<Movier> mc_ham_;
  Ref<MiniGame2Hole> nianhole_;
  int ticks_ = 0;
  int curniantime_ = 0;  // taps that are still needed to free the hammer; 0 until the hammer's blow has ended
};
