#pragma once
// Twenty rings, thrown by a swipe from the counter at geese on the meadow. A golden goose gives the ring back.
#include "framework/drivers/jumper.h"
#include "minigames/frame/arcade_game.h"
#include "minigames/rings/mini_game5_dae.h"
#include "minigames/rings/mini_game5_hole.h"

struct MiniGame5GroundUI;

class MiniGame5_TaoDaE : public ArcadeGame {
 public:
  static constexpr Rect rec{0, 249, 640, 500};  // the meadow; throws begin below it
  MiniGame5_TaoDaE();
  int gametime = 20;                       // throws that are left
  std::vector<Ref<MiniGame5_Hole>> holes;  // in the air
  std::vector<Ref<MiniGame5_Dae>> es;

  void throwRing(Point ground, Point speed);  // from above that place, with the speed of a swipe

 protected:
  void created() override;
  void realStart() override;
  void touchDown(Point at) override;
  void touchUp(const Swipe& swipe) override;
  void touchLost() override;
  void playEnded() override;

 private:
  void enterHandler();
  void fly(const Ref<MiniGame5_Hole>& ring);
  void catchGoose(const Ref<MiniGame5_Dae>& goose);
  void addGoose();
  void updateTexts();
  Ref<MiniGame5GroundUI> ui_;
  std::optional<Point> held_;  // a ring, where it was taken; the next finger that lifts throws it
  Jumper sortJump_{3}, eJump_{20};
  int etype_ = 0;  // geese so far
};
