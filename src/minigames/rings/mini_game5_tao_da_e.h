#pragma once
// The ring game: the player throws twenty rings with swipes at the geese on a meadow. A golden goose returns the ring.
#include "framework/drivers/jumper.h"
#include "minigames/frame/arcade_game.h"
#include "minigames/rings/mini_game5_dae.h"
#include "minigames/rings/mini_game5_hole.h"

struct MiniGame5GroundUI;

class MiniGame5_TaoDaE : public ArcadeGame {
 public:
  static constexpr Rect rec{0, 249, 640, 500};  // the meadow; a swipe has to begin below it
  MiniGame5_TaoDaE();
  int gametime = 20;                       // rings left
  std::vector<Ref<MiniGame5_Hole>> holes;  // the rings in the air
  std::vector<Ref<MiniGame5_Dae>> es;

  void throwRing(Point ground, Point speed);  // ground: the place below the ring; speed: that of the swipe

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
  std::optional<Point> held_;  // where the player has picked up a ring; the next release throws it
  Jumper sortJump_{3}, eJump_{20};
  int etype_ = 0;  // number of geese that have appeared
};
