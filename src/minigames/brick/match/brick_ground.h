#pragma once
// The field of one match: a hero keeps a ball in play against the pieces of a stage. The match is won when only walls
// are left, and lost when the hero has no hit points left. BrickEvent::HIDE_OUT is broadcast 500 ms later.
//
// The match runs in an InnerLoop: the same seed and the same input always give the same match, whether it is drawn or
// not. Its timers belong to that loop and end with it. They continue during a pause, which only stops movements. A
// screen calls `loop->run()`, a test `loop->step()`.
#include "framework/data/base_pool.h"
#include "framework/drivers/scope.h"
#include "minigames/brick/brick_result.h"
#include "minigames/brick/brick_stage.h"
#include "minigames/brick/match/brick_ball_view.h"
#include "minigames/brick/match/brick_bullet_view.h"
#include "minigames/brick/match/brick_hero_view.h"
#include "minigames/brick/match/brick_monster_view.h"

class BitMovieClip;
class BrickControls;
class BrickGroundUI;
class InnerLoop;
class JumpNumber;
class LogoShow;

class BrickGround : public VuSprite {
 public:
  static constexpr double WIDTH = 640, HEIGHT = 1136;
  static constexpr double BOTTOM = HEIGHT - 40;       // balls and bullets bounce at this height
  static constexpr double BOTTOM_LINE = HEIGHT - 73;  // a ball that bounces below this height has passed the hero

  BrickGround(Ref<BrickStage> stage, Ref<BrickHeroVo> hero, uint64_t seed);

  // Called by the screen.
  void startGame();   // shows a tutorial first in the first stages
  void startGame2();  // starts the match without a tutorial
  void gameRun();     // starts all movements, also while the tutorial is still visible
  void gamePause();   // also pauses the tutorial at its current page
  void resume();      // ends a pause; if the match hasn't begun yet, only the tutorial continues
  void backGame();    // the player gives up
  void sendball();
  void castSkill();
  bool running() const { return running_; }
  bool paused() const { return paused_; }
  bool decided() const;        // true if the match is over, or if the last piece is just breaking
  BrickResult result() const;  // without `seconds`, which the screen adds
  void dispose() override;

  // Called by the objects on the field.
  void addBall(const Ref<BrickBallView>& ball);
  void addBullet(const Ref<BrickBulletView>& bullet);
  BrickMonsterView& addMonster(int type, Point place);
  void hurt(int attack, Point place);
  void heal(int points);
  void checkGameOver();
  Ref<BitMovieClip> playOnce(const std::string& movie, Point place, int fps = 0);
  void showNum(int number, Point place);

  const Ref<BrickStage> gs;
  const Ref<InnerLoop> loop;
  Ref<Container> layer_main, layer_top;
  Ref<BrickGroundUI> ui;
  Ref<BrickControls> controls;
  Ref<BrickHeroView> p1;
  // Objects that have left play are marked as `gone` and stay in these lists until the end of the frame.
  std::vector<Ref<BrickMonsterView>> monsters;
  std::vector<Ref<BrickBallView>> balls;
  std::vector<Ref<BrickBulletView>> bullets;
  int hp = 0, hpmax = 0, def = 0;
  bool gameOver = false;

 protected:
  void created() override;

 private:
  void prepareGame();
  void mainEnterHandler();
  void awaitSupply();
  void supTimerHandler();
  void finishGame(bool won);
  void realFinishGame();

  Ref<Scope> play_ = make<Scope>();
  Ref<BrickHeroVo> hero_;
  Ref<BasePool<JumpNumber>> numbers_;
  Weak<LogoShow> tutorial_;
  bool begun_ = false, paused_ = false, running_ = false;
  bool win_ = false, back_ = false;
};
