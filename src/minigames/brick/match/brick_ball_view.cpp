/*
 * Moves a ball frame by frame and resolves what it meets. step() handles the edges first, then the
 * hero, then the nearest piece, which takes a direct hit unless the ball carries a blast that hits
 * the pieces in reach instead. A held ball skips all this and follows the hero, so p1 must exist
 * before hold() is called.
 */
#include "minigames/brick/match/brick_ball_view.h"

#include "framework/effects/shake_effect.h"
#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/ff.h"
#include "framework/maths/random.h"
#include "minigames/brick/brick_game_sound.h"
#include "minigames/brick/match/brick_ground.h"

namespace {
constexpr double BALL_SIZE = 26;
constexpr double RIGHT_MARGIN = 26;  // half of the width of the ball's picture
constexpr int HELD_FRAMES = 250, RETURN_FRAMES = 10;
// Shares of the ball's speed that are horizontal. START: the maximum at the start. DEFLECTION: added by a hit at the
// end of the plank. CAP: the maximum after a hit.
constexpr double START = 0.5, DEFLECTION = 0.65, CAP = 0.7;
constexpr double SMALL_BLAST_SIZE = 60, BIG_BLAST_SIZE = 100;
}  // namespace

// isBullet is declared before picture_ and so is initialized first; it has to read `picture`
// before the move empties it.
BrickBallView::BrickBallView(BrickGround& ground, Point place, std::string picture)
    : BrickMissile(ground, BALL_SIZE, place, ground.p1->vo->ball_spd()),
      isBullet(!picture.empty()),
      picture_(isBullet ? std::move(picture) : "ball.Type" + std::to_string(ground.p1->vo->type)) {}

void BrickBallView::created() {
  BrickMissile::created();
  auto ui = FF::getBS(picture_);
  ui->setScale(1.2);
  addChild(ui);
  engine->boardMaxX -= RIGHT_MARGIN;
  double speedX = Random::number(-START * speed, START * speed);
  fly({speedX, -getYSpeed(speedX)});
}

void BrickBallView::hold() {
  // waitInHand() counts down once right here, so the extra 1 leaves 250 full frames in the hand.
  maxlock_ = HELD_FRAMES + 1;
  visible = false;
  waitInHand();
}

void BrickBallView::release() {
  maxlock_ = 0;
  visible = true;
}

void BrickBallView::waitInHand() {
  if (--maxlock_ == 0) return release();
  moveTo(ground.p1->centre().x, ground.p1->y - 5);
}

void BrickBallView::step() {
  if (!ground.running()) return;
  if (held()) return waitInHand();
  // updateRect() replaces hitrect below, but bounceOff() needs the old position to tell from which
  // side the ball came.
  Rect before = hitrect;
  if (auto edge = advance(); edge != NO_EDGE) {
    sendHit();
    BrickGameSound::play(BrickGameSound::hitWall);
    if (edge == PAST_THE_HERO) missed();
    if (gone) return;
  }
  updateRect();
  // After a return, the ball can still overlap the plank for some frames. The lock keeps it from
  // bouncing again in that time.
  if (--hitherolock_ <= 0 && !isBullet && hittestObj(*ground.p1)) bounceOffHero();

  auto piece = target();
  if (piece) {
    bounceOff(piece->hitrect, before);
    if (blast_ != NO_BLAST)
      sendBoom();
    else
      piece->hit(*this);
    sendHit();
  }
  if (isBullet && (piece || engine->speedY > 0)) destroy();
}

// The count includes this ball, so more than 1 means that another main ball remains. The last one
// is not destroyed; it stays in play and hurts the hero with his own attack.
void BrickBallView::missed() {
  if (std::ranges::count_if(ground.balls, [](auto& ball) { return !ball->isBullet && !ball->gone; }) > 1)
    return destroy();
  ground.hurt(ground.p1->vo->all_atk(), {x, y});
}

void BrickBallView::bounceOffHero() {
  auto& hero = *ground.p1;
  hitherolock_ = RETURN_FRAMES;
  hero.caught();
  // 0 at the right end of the plank, 1 at the left end. With a speed of 10, a ball that arrives
  // with speedX 3 at the right end gets 3 + 6.5 = 9.5, which is clamped to 7.
  double fromRight = (hero.hitrect.right() - hitrect.x) / (hero.hitrect.width + hitrect.width);
  double speedX = std::clamp(engine->speedX + DEFLECTION * speed * (1 - 2 * fromRight), -CAP * speed, CAP * speed);
  fly({speedX, -getYSpeed(speedX)});
  ground.playOnce("mon.hitHero", centre(), 40);
  BrickGameSound::play(BrickGameSound::hitHero);
}

BrickMonsterView* BrickBallView::target() const {
  BrickMonsterView* nearest = nullptr;
  for (auto& piece : ground.monsters)
    if (hittestObj(*piece) && (!nearest || getCenterDis(*piece) < getCenterDis(*nearest))) nearest = piece.get();
  return nearest;
}

// The sides are tested first, so a ball that comes diagonally past a corner bounces sideways. A
// ball that already overlapped the piece is sent downwards.
void BrickBallView::bounceOff(const Rect& piece, const Rect& before) {
  if (before.right() < piece.x)
    engine->speedXDirection(-1);
  else if (before.x > piece.right())
    engine->speedXDirection(1);
  else
    engine->speedYDirection(before.bottom() < piece.y ? -1 : 1);
  faceAhead();
}

void BrickBallView::installBoom(Blast blast) {
  blast_ = blast;
  if (auto old = std::exchange(boomui_, nullptr)) old->dispose();
  if (blast == NO_BLAST) return;
  boomui_ = FF::getBMC("mov.boom", 30);
  boomui_->x = 10;
  boomui_->setScale(blast == BIG_BLAST ? 1.4 : 1);
  addChild(boomui_);
}

void BrickBallView::sendBoom() {
  // Must be read before installBoom(), which clears blast_.
  bool small = blast_ == SMALL_BLAST;
  installBoom(NO_BLAST);
  make<ShakeEffect>(0, 6)->startEffect(ground.layer_main);
  ground.playOnce("mov.boomboom", centre())->setScale(small ? 0.7 : 1);
  BrickGameSound::play(small ? BrickGameSound::small_boom : BrickGameSound::big_boom);
  // A small blast adds (60 - 26) / 2 = 17 px on each side, a big one 37 px.
  Rect reach = hitrect.grown(((small ? SMALL_BLAST_SIZE : BIG_BLAST_SIZE) - BALL_SIZE) / 2);
  for (auto& piece : ground.monsters)
    if (piece->hittestRect(reach)) piece->hit(*this);
}
