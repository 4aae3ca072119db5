#pragma once
// The field of one match: a hero keeps a ball in play against the pieces of a stage. It is won when only walls are
// left, and lost when the hero's life is gone; 500 ms later it broadcasts BrickEvent::HIDE_OUT.
//
// The match lives in an InnerLoop: with the same seed and the same keys it goes alike, drawn or not. Its timers belong
// to that loop and end with it; a pause holds only what moves. A screen calls `loop->run()`, a test `loop->step()`.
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
  static constexpr double BOTTOM = HEIGHT - 40;       // where things bounce
  static constexpr double BOTTOM_LINE = HEIGHT - 73;  // what bounces below it has got past the hero

  BrickGround(Ref<BrickStage> stage, Ref<BrickHeroVo> hero, uint64_t seed);

  // From outside the match.
  void startGame();   // with the tutorial of the first stages
  void startGame2();  // after it
  void gameRun();     // also beneath a tutorial that still shows
  void gamePause();   // holds the tutorial at its page, too
  void resume();      // what the pause held: before the match has begun, the tutorial alone
  void backGame();    // gives up
  void sendball();
  void castSkill();
  bool running() const { return running_; }
  bool paused() const { return paused_; }
  bool decided() const;        // over, or about to be: its last piece is still falling apart
  BrickResult result() const;  // but for its seconds
  void dispose() override;

  // For what is on the field.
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
  // What has left play stays in these, marked as gone, until the frame ends.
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
