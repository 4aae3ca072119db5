/*
 * Holds the four skills, of which getSkill() picks one by its number. A skill's start() makes its
 * shots through the shared muzzle() and shoot(), which adds them to the ground as BrickBallView
 * objects like any ball. Skills 1 and 3 shoot at once, while 2 and 4 spread five shots over time
 * with Caller. The same skill object serves each cast, so those two reset their shot counter in
 * start().
 */
#include "minigames/brick/match/brick_skills.h"

#include "framework/drivers/caller.h"
#include "framework/frames/bit_movie_clip.h"
#include "framework/maths/angler.h"
#include "framework/maths/random.h"
#include "minigames/brick/brick_game_sound.h"
#include "minigames/brick/match/brick_ground.h"
#include "ui/popups/alert.h"

namespace {
// Shoots three blades at once in different directions.
class BrickSkill1 : public BrickBaseSkill {
 public:
  explicit BrickSkill1(BrickHeroView& hero) : BrickBaseSkill(hero, 2) {}

  void start() override {
    BrickGameSound::play(BrickGameSound::skill1_start);
    flash("ball.shoot1", -10);
    // One blade starts 10 px left of the middle, the other two 10 px right of it. All have the
    // same vertical speed, so the slanted ones are slightly faster: with a shotSpeed() of 20,
    // about 20.4 px per frame.
    for (double sideways : {-4, 4, 0}) shoot("ball.Type1_1", muzzle(sideways < 0 ? -10 : 10), {sideways, -shotSpeed()});
  }
};

// Shoots five arrows one after the other. The first one carries a blast.
class BrickSkill2 : public BrickBaseSkill {
 public:
  explicit BrickSkill2(BrickHeroView& hero) : BrickBaseSkill(hero, 3) {}

  void start() override {
    shots_ = 0;
    // The arrows leave 300 ms apart, the fifth one 1.5 s after the start.
    Caller::delayCall(on<&BrickSkill2::arrow>(this), 300, 5);
  }

 private:
  void arrow() {
    // The match can end between two arrows, and the timer would still call this.
    if (hero.ground.gameOver) return;
    BrickGameSound::play(BrickGameSound::skill2_start);
    flash("ball.shoot1", hero.rect.height / 2);
    shoot("ball.Type2", muzzle(), {0, -shotSpeed()},
          ++shots_ == 1 ? BrickBallView::BIG_BLAST : BrickBallView::NO_BLAST);
  }
  int shots_ = 0;
};

// Turns the bullets near the hero into blasts that fly away from the hero's centre. If there are none, shoots one blast
// straight up.
class BrickSkill3 : public BrickBaseSkill {
 public:
  explicit BrickSkill3(BrickHeroView& hero) : BrickBaseSkill(hero, 3) {}

  void start() override {
    constexpr Point REACH{225, 220};  // distance in px from the plank's right end
    auto swing = Alert::showOnceBMC("mov.hit14", muzzle().x, muzzle(0, -130).y, 30);
    swing->rotation = -100;
    swing->setScale(2.4);
    hero.ground.layer_top->addChild(swing);

    bool any = false;
    // destroy() marks a bullet but leaves it in the list until the end of the frame, so the loop
    // may go on. Bullets already marked must be skipped, or they would be countered although they
    // have left play.
    for (auto& bullet : hero.ground.bullets) {
      if (bullet->gone || std::abs(bullet->x - hero.hitrect.right()) >= REACH.x ||
          std::abs(bullet->y - hero.y) >= REACH.y)
        continue;
      // Keeps the bullet's horizontal speed but points it away from the hero's centre. A bullet
      // left of the centre with a speedX of 3 becomes a blast with the velocity {-3, -10}.
      counter({bullet->x, bullet->y}, std::abs(bullet->engine->speedX) * (bullet->x < hero.centre().x ? -1 : 1));
      bullet->destroy();
      any = true;
    }
    if (!any) counter(muzzle(), 0);
  }

 private:
  void counter(Point from, double sideways) { shoot("ball.Type3_1", from, {sideways, -10}, BrickBallView::BIG_BLAST); }
};

// Shoots five fireballs, each at a random piece. The first two carry large blasts, the others small ones.
class BrickSkill4 : public BrickBaseSkill {
 public:
  explicit BrickSkill4(BrickHeroView& hero) : BrickBaseSkill(hero, 8) {}

  void start() override {
    shots_ = 0;
    BrickGameSound::play(BrickGameSound::skill4_start);
    flash("ball.shoot4", hero.rect.height / 2 - 10);
    Caller::delayCall(on<&BrickSkill4::fireball>(this), 200, 5);
  }

 private:
  void fireball() {
    if (hero.ground.gameOver) return;
    auto target = Random::element(hero.ground.monsters);
    // Walls take no damage, so a wall is drawn again, but just once: the second draw may give a
    // wall too.
    if (target && target->vo.wall) target = Random::element(hero.ground.monsters);
    Point from = muzzle(0, -14);
    // Without a target, the angle of -90 degrees points straight up, as y grows downwards.
    double angle = target ? Angler::getP2P(target->centre().x, target->centre().y, from.x, from.y) : -90;
    shoot("ball.Type4_1", from, Angler::getPointByRotation(0, 0, angle, shotSpeed()),
          ++shots_ <= 2 ? BrickBallView::BIG_BLAST : BrickBallView::SMALL_BLAST);
  }
  int shots_ = 0;
};
}  // namespace

Ref<BrickBaseSkill> BrickBaseSkill::getSkill(int type, BrickHeroView& hero) {
  if (type == 1) return make<BrickSkill1>(hero);
  if (type == 2) return make<BrickSkill2>(hero);
  if (type == 3) return make<BrickSkill3>(hero);
  if (type == 4) return make<BrickSkill4>(hero);
  throw std::invalid_argument("the brick game has no skill " + std::to_string(type));
}

double BrickBaseSkill::shotSpeed() const { return 2 * hero.vo->ball_spd(); }
Point BrickBaseSkill::muzzle(double dx, double dy) const { return {hero.centre().x + dx, hero.hitrect.y + dy}; }

void BrickBaseSkill::flash(const std::string& movie, double dy) {
  // The movie becomes a child of the hero, so the field position from muzzle() is made relative:
  // with hero.x at 250 and the middle at 320, it is placed at 70.
  hero.addChild(Alert::showOnceBMC(movie, muzzle().x - hero.x, hero.rect.y + dy, 40));
}

void BrickBaseSkill::shoot(const std::string& picture, Point from, Point velocity, BrickBallView::Blast blast) {
  auto shot = make<BrickBallView>(hero.ground, from, picture);
  shot->fly(velocity);
  shot->installBoom(blast);
  hero.ground.addBall(shot);
}
