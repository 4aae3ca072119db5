/*
 * Checks the rules of single matches of the brick game without showing them. Each test starts from
 * a fresh match, places balls, pieces and bullets at exact coordinates, steps the match frame by
 * frame and compares hit points, speeds and lists. The test stays inside the match's loop all the
 * time, so that what it creates runs in that match's time, and anew has to leave this loop before
 * it replaces the match.
 */
#include "brick_fixture.h"
#include "framework/frames/bit_movie_clip.h"
#include "runtime/core/lists.h"

namespace {
constexpr int BLUE_VIOLET = 3, WALL = 4, SLIME = 5, SPIDER = 10, LORD = 16, RED_CHEST = 20;

// Stage 1, whose bricks are out of the way at the top, with a hero who can take a few hits. The hero's plank reaches
// from x 258 to 382, at y 1058.
struct BrickMatch : BrickFixture {
  void SetUp() override { anew(); }
  // The level of the hit points is raised before begin, because the match is created from the
  // hero's values.
  void anew(int hero = 1) {
    inside.reset();
    save().heroData[hero].levels[BRICK_HP] = 9;
    begin(1, hero);
    inside.emplace(ground->loop);
  }
  Ref<BrickBallView> ball(Point place, Point velocity) {
    auto one = make<BrickBallView>(*ground, place);
    one->fly(velocity);
    ground->addBall(one);
    return one;
  }
  // Adds the new ball before the next step, so the match never notices that it was without balls
  // and takes no hit points. The loop relies on destroy leaving the list alone until then.
  Ref<BrickBallView> onlyBall(Point place, Point velocity) {
    for (auto& one : ground->balls) one->destroy();
    return ball(place, velocity);
  }
  Ref<BrickMonsterView> piece(int type, Point place) { return refTo(&ground->addMonster(type, place)); }
  Ref<BrickBulletView> bullet(int shooter, Point place, int buff = 0) {
    ground->addBullet(make<BrickBulletView>(*ground, BrickMonsterVo(shooter), place, false, buff));
    return ground->bullets.back();
  }
  // Each catch brings the skill one step closer, so this catches until it is ready.
  void cast() {
    while (ground->p1->cd() > 0) ground->p1->caught();
    ground->castSkill();
  }
  int lost() const { return ground->hpmax - ground->hp; }

  std::optional<InnerLoop::EnterLoop> inside;
};
}  // namespace

TEST_F(BrickMatch, PlankSteersTheBallAndCountsEachReturnOnce) {
  struct {
    double x, speedX, sideways;
  } cases[] = {{320, 0, 0}, {357.5, 0, 2.275}, {282.5, 0, -2.275}, {380, 4, 4.9}};
  // The ball's speed stays 7 in total, hence the 49: 2.275 to the side leaves about 6.62 upwards.
  // The sideways part ends at 4.9, which is 0.7 of 7.
  for (auto [x, speedX, sideways] : cases) {
    anew();
    auto one = onlyBall({x, 1062}, {speedX, 1});  // so deep in the plank that they touch for several frames
    step(3);
    EXPECT_NEAR(one->engine->speedX, sideways, 1e-9) << x;
    EXPECT_NEAR(one->engine->speedY, -std::sqrt(49 - sideways * sideways), 1e-9);
    // The first hero's skill needs 2 catches. One is left, so three frames of contact counted as
    // one catch.
    EXPECT_EQ(ground->p1->cd(), 1);
  }
}

TEST_F(BrickMatch, HeldBallsStartAutomaticallyExceptInPauses) {
  // A held ball starts in the 250th frame. The 100 frames of the pause don't count, so it is still
  // held after them and starts with the next step.
  step(249);
  ground->gamePause();
  step(100);
  ground->gameRun();
  EXPECT_TRUE(ground->balls[0]->held());
  step();
  EXPECT_FALSE(ground->balls[0]->held());
}

TEST_F(BrickMatch, OnlyLosingTheLastBallCostsHitPoints) {
  auto first = onlyBall({100, 1094}, {0, 7}), second = ball({500, 1094}, {0, 7});
  step();
  EXPECT_TRUE(first->gone);
  // When the first ball leaves, the second is still in play. The second is then the last one, so
  // it costs 13 hit points and is sent back up.
  EXPECT_LT(second->engine->speedY, 0);
  EXPECT_EQ(lost(), 13);

  // This ball reaches the side and the bottom near the corner, and must still cost 13 only once.
  onlyBall({8, 1070}, {-4.9, 5});
  step(20);
  EXPECT_EQ(lost(), 26);
}

TEST_F(BrickMatch, BallsHitTheNearerPieceAndBlastsSpareWalls) {
  auto left = piece(BLUE_VIOLET, {200, 500}), right = piece(BLUE_VIOLET, {269, 500});
  auto one = onlyBall({272, 560}, {0, -7});
  // The ball at x 272 is closer to the right piece, which loses 13 of its 34 hit points, while the
  // left one loses none.
  step(3);
  EXPECT_EQ(left->vo.hp, 34);
  EXPECT_EQ(right->vo.hp, 21);
  EXPECT_EQ(right->ui->currentFrame(), 2);
  EXPECT_GT(one->engine->speedY, 0);

  auto wall = piece(WALL, {234, 546});
  one = onlyBall({267, 604}, {0, -7});
  one->installBoom(BrickBallView::SMALL_BLAST);
  step(3);
  EXPECT_EQ(left->vo.hp, 34);  // out of reach of a small blast
  auto beside = piece(BLUE_VIOLET, {303, 546});
  // The big blast reaches the piece next to the wall, but leaves the wall itself intact. A blast
  // is used up by one hit.
  one = onlyBall({267, 604}, {0, -7});
  one->installBoom(BrickBallView::BIG_BLAST);
  step(3);
  EXPECT_EQ(beside->vo.hp, 21);
  EXPECT_EQ(wall->vo.hp, wall->vo.hpmax);
  EXPECT_EQ(one->blast(), BrickBallView::NO_BLAST);
}

TEST_F(BrickMatch, AChestHitByTwoBallsDropsOneGift) {
  piece(RED_CHEST, {20, 900});
  auto one = onlyBall({40, 960}, {0, -7}), other = ball({60, 960}, {0, -7});
  step();
  one->destroy();
  other->destroy();
  ASSERT_EQ(ground->bullets.size(), 1u);
  // Long enough for the gift to fall past the plank. Missing it costs nothing.
  step(80);
  EXPECT_TRUE(ground->bullets.empty());
  EXPECT_EQ(lost(), 0);
}

TEST_F(BrickMatch, UnblockedBulletsCostAtLeastOneHitPoint) {
  // Over the plank, a bullet is blocked and counts as a catch. At x 50 it gets past and costs 10.
  bullet(LORD, {320, 1050});
  step();
  EXPECT_EQ(ground->p1->cd(), 1);
  bullet(LORD, {50, 1095});
  step();
  EXPECT_EQ(lost(), 10);
  // The defence exceeds what the spider's bullet would cost, but 1 hit point is still lost. The
  // web missed the plank, so the speed stays 5.
  ground->def = 5;
  bullet(SPIDER, {50, 1095}, BrickBuffs::WEB);
  step();
  EXPECT_EQ(lost(), 11);
  EXPECT_EQ(ground->p1->speed(), 5);
}

TEST_F(BrickMatch, CreaturesShootOnlyOutsidePausesAndPreventSupplies) {
  ground->balls[0]->destroy();
  auto lord = piece(LORD, {200, 200});
  ground->gamePause();
  step(6 * 60);
  EXPECT_TRUE(ground->bullets.empty());
  ground->gameRun();
  while (ground->bullets.empty()) step();
  EXPECT_EQ(ground->bullets.size(), 5u);
  // Supplies carry a buff, and without creatures one comes after 601 frames, as shown below. Here
  // 660 frames pass without any. Healing in each frame keeps the lord from ending the match.
  for (int frame = 0; frame < 11 * 60; ++frame, step(), ground->heal(99))
    for (auto& one : ground->bullets) ASSERT_EQ(one->buffType, 0);

  anew();
  ground->balls[0]->destroy();
  step(601);
  ASSERT_EQ(ground->bullets.size(), 1u);
  EXPECT_GT(ground->bullets[0]->buffType, 0);
}

TEST_F(BrickMatch, SkillsFireTheirShotsAndThenNeedRecharging) {
  struct {
    int hero, cd;
    const char* blasts;  // blast of each shot: n for none, s for small, b for big
  } cases[] = {{1, 2, "nnn"}, {2, 3, "bnnnn"}, {3, 3, "b"}, {4, 8, "bbsss"}};
  for (auto [hero, cd, blasts] : cases) {
    anew(hero);
    ground->castSkill();  // ignored: the skill isn't ready
    cast();
    EXPECT_EQ(ground->p1->cd(), cd);
    std::string seen;
    std::vector<Ref<BrickBallView>> shots;
    // Shots may come one after another, so they are collected as they appear, each once. The 240
    // frames end before a held ball would start by itself.
    for (int frame = 0; frame < 240; ++frame, step())
      for (auto& one : ground->balls)
        if (one->isBullet && !holds(shots, one)) {
          shots.push_back(one);
          // The blast serves as an index, so this relies on the values 0, 1 and 2 for none, small
          // and big.
          seen += "nsb"[one->blast()];
        }
    EXPECT_EQ(seen, blasts);
    for (auto& shot : shots) EXPECT_TRUE(shot->gone);
    EXPECT_EQ(lost(), 0);
  }
}

TEST_F(BrickMatch, CounterSkillReflectsNearbyBulletsOutwards) {
  anew(3);
  bullet(SLIME, {250, 950})->fly({1, 1});
  bullet(SLIME, {450, 950})->fly({-1.5, 1});
  auto far = bullet(SLIME, {100, 950});
  cast();
  step();
  EXPECT_EQ(ground->bullets, std::vector{far});
  ASSERT_EQ(ground->balls.size(), 3u);
  // Bullets near the plank come back as balls with their sideways speed reversed, away from the
  // middle. The third ball is the one still held.
  EXPECT_EQ(ground->balls[1]->engine->speedX, -1);
  EXPECT_EQ(ground->balls[2]->engine->speedX, 1.5);
}

TEST_F(BrickMatch, BuffsReplaceEachOtherAndKeepRunningInPauses) {
  InnerLoop::EnterLoop inside(ground->loop);
  auto& buffs = *ground->p1->buffs;
  auto resting = onlyBall({100, 700}, {0, 0});
  buffs.start(BrickBuffs::SLOW);
  buffs.start(BrickBuffs::BIG_BLASTS);
  step(60);
  buffs.start(BrickBuffs::HASTE);
  buffs.start(BrickBuffs::SMALL_BLASTS);
  auto later = ball({500, 700}, {0, 0});
  step(2 * 60);
  ground->gamePause();
  step(3 * 60);  // longer than the rest of the slowdown, which passes in a pause, too
  ground->gameRun();
  // The slowdown has run out by now, but haste has replaced it, so its end must not reset the
  // speed.
  EXPECT_EQ(ground->p1->speed(), 7);
  // A ball keeps the stronger blast it already has; only the ball added later gets the small one.
  EXPECT_EQ(resting->blast(), BrickBallView::BIG_BLAST);
  EXPECT_EQ(later->blast(), BrickBallView::SMALL_BLAST);
  // 120, 180 and 302 frames make 602 since haste began, pause included, so haste and the small
  // blasts are over. A blast removed now must not come back.
  step(5 * 60 + 2);
  later->installBoom(BrickBallView::NO_BLAST);
  step(30);
  EXPECT_EQ(ground->p1->speed(), 5);
  EXPECT_EQ(later->blast(), BrickBallView::NO_BLAST);
}

TEST_F(BrickMatch, TwinHealAndCoinBuffsActImmediately) {
  auto& buffs = *ground->p1->buffs;
  onlyBall({100, 700}, {3, -4})->installBoom(BrickBallView::SMALL_BLAST);
  buffs.start(BrickBuffs::TWIN);
  auto& twin = *ground->balls.back();
  // The twin flies at the same speed, mirrored to the other side, and takes over the blast.
  EXPECT_EQ((Point{twin.engine->speedX, twin.engine->speedY}), (Point{-3, -4}));
  EXPECT_EQ(twin.blast(), BrickBallView::SMALL_BLAST);
  ground->hp -= 3;
  buffs.start(BrickBuffs::HEAL);
  EXPECT_EQ(lost(), 0);
  buffs.start(BrickBuffs::COINS);
  // Accepts 110 to 200 coins, because the amount varies.
  EXPECT_NEAR(save().money, 155, 45);
}

TEST_F(BrickMatch, WinsWhenOnlyWallsRemainUnlessThePlayerDies) {
  for (bool dies : {false, true}) {
    anew();
    piece(WALL, {200, 500});
    for (auto& one : ground->monsters) one->hit(*ground->balls[0]);
    step();
    // The creatures are already beaten, but the player dies before the match is over, and that
    // counts as a defeat.
    if (dies) ground->hurt(ground->hp, {});
    step(13);
    ASSERT_TRUE(ground->gameOver);
    // Once the match is over, neither resuming nor leaving may restart it or change its result.
    ground->gameRun();
    ground->backGame();
    EXPECT_FALSE(ground->running());
    EXPECT_EQ(ground->result().win, !dies);
    EXPECT_FALSE(ground->result().back);
  }
}
