/*
 * Checks the rules of five small arcade games by playing them from code. Each test creates a game
 * with begin, feeds it touches through press and release or calls its methods, and lets game time
 * pass with run or runUntil before it compares scores, states and positions. A predicate that
 * never holds makes runUntil go on to the end of the round. Tests that place geese or moles
 * themselves enter the game's loop first, because these objects belong to its time and not to the
 * program's.
 */
#include "arcade.h"
#include "minigames/merge/mini_game3_slim_combiner.h"
#include "minigames/moles/mini_game2_mole_hitter.h"
#include "minigames/rings/mini_game5_tao_da_e.h"
#include "minigames/runner/mini_game1_runner.h"
#include "minigames/walkers/mini_game4_wc_commander.h"
#include "runtime/core/random_source.h"
#include "runtime/display/clip.h"

TEST_F(Arcade, ARoundIsTheSameAtEveryFrameRate) {
  auto playAt = [](double frameMs) {
    // Seeding has to come before begin, so that both rounds start from the same random sequence.
    seedRandom(7);
    auto game = begin<MiniGame1_Runner>();
    game->loop->run();
    while (game->state() == State::PLAYING) {
      uniform();  // random numbers that other code uses must not change the round
      // A step takes about 41.7 ms at 24 frames per second and 8.3 ms at 120, so the second round
      // gets five times as many steps and stray random numbers. The outcomes are still compared
      // exactly, not within a tolerance.
      Loop::step(frameMs);
    }
    auto outcome = std::pair(game->score, game->blocks.front()->x);
    game->dispose();
    return outcome;
  };
  EXPECT_EQ(playAt(1000.0 / 24), playAt(1000.0 / 120));
}

// ---- hens ------------------------------------------------------------------------------------------------------

TEST_F(Arcade, TapsSelectTheFirstLaneInReach) {
  // The first hen stands at y 500 and reacts up to 84 away, from 416 to 584. One further down, 585
  // already belongs to the next lane. Lane -1 stands for a touch to which no hen reacts.
  for (auto [y, lane] : {std::pair{415, -1}, {416, 0}, {584, 0}, {585, 1}, {920, 2}, {921, -1}}) {
    auto game = begin<MiniGame1_Runner>();
    game->press({0, double(y)});
    for (int i = 0; i < 3; ++i) EXPECT_EQ(game->men[size_t(i)]->jumping(), i == lane) << y;
  }
}

TEST_F(Arcade, AHenInTheAirDoesNotJumpAgain) {
  auto game = begin<MiniGame1_Runner>();
  auto& hen = *game->men[0];
  game->press({0, 500});
  // After 400 ms the hen is 110 above its place, so the second press comes in mid-jump. 450 ms
  // later the first jump must be over; a jump restarted by that press would have had only these
  // 450 ms.
  run(*game, 400);
  EXPECT_NEAR(hen.mc_man->y, 390, 0.01);
  game->press({0, 500});
  run(*game, 450);
  EXPECT_FALSE(hen.jumping());
  EXPECT_NEAR(hen.mc_man->y, 500, 0.01);
}

TEST_F(Arcade, ARunEndsAtTheFirstHitOrAtTheGoal) {
  auto hit = begin<MiniGame1_Runner>();
  runUntil(*hit, [] { return false; });
  auto stood = std::pair(hit->score, hit->blocks.front()->x);
  EXPECT_NEAR(hit->score, seconds(*hit) / 0.15, 1);
  // Time goes on after the hit, but neither the score nor the blocks may move any more.
  run(*hit, 1400);
  EXPECT_EQ(std::pair(hit->score, hit->blocks.front()->x), stood);

  auto flown = begin<MiniGame1_Runner>();
  // Raised by 200, the hens are above the blocks, so the run ends at the goal: 1800 points at 0.15
  // s each take 270 s.
  for (auto& hen : flown->men) hen->mc_man->y -= 200;
  runUntil(*flown, [] { return false; });
  EXPECT_EQ(flown->score, 1800);
  EXPECT_NEAR(seconds(*flown), 270, 0.05);
}

// ---- moles -----------------------------------------------------------------------------------------------------

struct Moles : Arcade {
  Ref<MiniGame2_MoleHitter> game = begin<MiniGame2_MoleHitter>();
  MiniGame2Hole& show(size_t hole, MiniGame2Hole::Kind kind, int ms = 5000) {
    InnerLoop::EnterLoop inside(game->loop);
    game->holes[hole]->showMon(kind, ms, 100);
    return *game->holes[hole];
  }
  // No time passes between the taps, so a creature can't hide or change in the middle of them.
  void tap(const Node& hole, int times = 1) {
    while (times--) game->press({hole.x, hole.y - 60});
  }
};

TEST_F(Moles, EachCanBeHitTwiceUntilItHides) {
  // The third tap on each creature earns nothing: two hits on a mole give 2, and two on a miner
  // add 6, which makes 8.
  tap(show(0, MiniGame2Hole::MOLE), 3);
  EXPECT_EQ(game->score, 2);
  tap(show(1, MiniGame2Hole::MINER), 3);
  EXPECT_EQ(game->score, 8);
  auto& brief = show(2, MiniGame2Hole::MINER, 100);
  run(*game, 250);
  // The miner is still in its hole but already hiding, so it is there to be tapped and yet gives
  // no points.
  ASSERT_TRUE(brief.hasMon());
  tap(brief);
  EXPECT_EQ(game->score, 8);
}

TEST_F(Moles, FiveTapsFreeAStuckHammer) {
  auto &sticky = show(0, MiniGame2Hole::STICKY, 100), &mole = show(1, MiniGame2Hole::MOLE);
  tap(sticky);
  tap(mole, 9);  // ignored until the hammer has come to rest
  run(*game, 1000);
  // The sticky one was shown for only 100 ms, but it stays as long as the hammer is stuck to it.
  EXPECT_EQ(sticky.curType, MiniGame2Hole::STICKY);
  tap(mole, 4);
  EXPECT_TRUE(game->nian());
  // The fifth tap frees the hammer and removes the sticky one, but doesn't count as a hit on the
  // mole. Only the next tap scores.
  tap(mole);
  EXPECT_FALSE(game->nian());
  EXPECT_EQ(sticky.curType, MiniGame2Hole::NOBODY);
  EXPECT_EQ(game->score, 0);
  tap(mole);
  EXPECT_EQ(game->score, 1);
}

TEST_F(Moles, ThoseStillVisibleAtTheEndCanBeHit) {
  runUntil(*game, [] { return false; });
  EXPECT_NEAR(seconds(*game), 30, 0.05);
  run(*game, 1500);
  tap(show(4, MiniGame2Hole::MINER));
  EXPECT_EQ(game->score, 3);
  run(*game, 800);
  // This would be the miner's second hit, which normally counts, so only the end of the round can
  // be the reason that the score stays 3.
  tap(*game->holes[4]);
  EXPECT_EQ(game->score, 3) << "hits don't count while the result is shown";
}

// ---- sweets ----------------------------------------------------------------------------------------------------

using Sweets = MiniGame3_SlimCombiner;

TEST_F(Arcade, SweetsMergeOnceFromTheLeadingEdge) {
  struct Case {
    std::vector<int> before, after;  // in the order from the edge to which they slide; 0: empty
    int score;
  };
  // Two sweets of level 1 earn 2, two of level 3 earn 8. A sweet made by a merge doesn't merge
  // again in the same move: 1, 1, 2 becomes 2, 2 and not 3. Level 15 is the highest, so two of
  // them become one 15.
  for (auto& one : std::vector<Case>{{{1, 1, 1, 1}, {2, 2}, 4},
                                     {{1, 1, 2, 0}, {2, 2}, 2},
                                     {{3, 0, 3, 3}, {4, 3}, 8},
                                     {{0, 2, 1, 2}, {2, 1, 2}, 0},
                                     {{11, 11, 15, 15}, {12, 15}, 4096}})
    for (auto way : {Sweets::UP, Sweets::RIGHT, Sweets::DOWN, Sweets::LEFT}) {
      // Translates a distance from the leading edge into a column and a row, both from 1 to 4. For
      // i = 0 that is (2, 1) when moving up and (4, 2) when moving right.
      auto cell = [&](size_t i) {
        int along = way == Sweets::UP || way == Sweets::LEFT ? int(i) + 1 : 4 - int(i);
        return way == Sweets::UP || way == Sweets::DOWN ? std::pair(2, along) : std::pair(along, 2);
      };
      auto game = begin<Sweets>();
      for (size_t i = 0; i < 4; ++i)
        if (one.before[i]) game->joinBlock(cell(i).first, cell(i).second, one.before[i]);
      game->moveAll(way);
      run(*game, 300);
      // Compares only the cells that must be filled, because a move may add a new sweet elsewhere.
      for (size_t i = 0; i < one.after.size(); ++i)
        EXPECT_EQ(game->at(cell(i).first, cell(i).second)->level, one.after[i]) << way;
      EXPECT_EQ(game->score, one.score) << way;
    }
}

TEST_F(Arcade, OnlySwipesThatChangeTheBoardAddSweets) {
  auto game = begin<Sweets>();
  game->joinBlock(1, 1, 9);
  auto swipe = [&](double dx, double dy) {
    game->press({300, 600});
    game->release({300 + dx, 600 + dy});
  };
  // A sweet of level n counts 2^(n-1), so two equal ones are worth as much as the one they become.
  // Growth of the sum therefore shows that a sweet was added. The sweet of level 9 is worth 256.
  auto worth = [&] {  // merging doesn't change this sum
    int sum = 0;
    for (int i = 0; i < 16; ++i)
      if (auto sweet = game->at(i % 4 + 1, i / 4 + 1)) sum += 1 << (sweet->level - 1);
    return sum;
  };
  // 59 is too short for a swipe, and the swipe to the left can't move a sweet that is already in
  // column 1.
  swipe(59, 59);
  swipe(-200, 0);
  EXPECT_EQ(worth(), 256);
  // 60 is just enough, and with equal distances the vertical direction wins: the sweet ends up in
  // row 4.
  swipe(60, 60);
  swipe(200, 0);  // ignored while the sweets slide
  EXPECT_EQ(game->at(1, 4)->level, 9);
  EXPECT_EQ(worth(), 258);
  for (auto [dx, dy, now] : {std::tuple{200, 0, 259}, {0, -200, 260}, {-200, 0, 261}, {0, 200, 263}}) {
    run(*game, 300);
    swipe(dx, dy);
    EXPECT_EQ(worth(), now);
  }
}

TEST_F(Arcade, AFullBoardEndsTheGameOnlyWithoutPairs) {
  for (bool pair : {true, false}) {
    auto game = begin<Sweets>();
    // Fills the board with the levels 1 to 15 and puts 1 or 12 into the last cell. The 12 has its
    // twin directly above it, so moving left changes nothing in either case, but a vertical move
    // is still possible.
    for (int i = 0; i < 16; ++i) game->joinBlock(i % 4 + 1, i / 4 + 1, pair && i == 15 ? 12 : i % 15 + 1);
    game->moveAll(Sweets::LEFT);
    EXPECT_EQ(game->state(), pair ? State::PLAYING : State::ENDING);
  }
}

// ---- walkers ---------------------------------------------------------------------------------------------------

TEST_F(Arcade, WalkersKeepTheDirectionChosenAtTheJunction) {
  auto game = begin<MiniGame4_WCCommander>();
  // The screen is divided at x 320, which itself already counts as right.
  auto send = [&](bool left) { game->press({left ? 319.0 : 320.0, 0}); };
  ASSERT_TRUE(runUntil(*game, [&] { return !game->rens.empty(); }));
  EXPECT_NEAR(seconds(*game), 1.4, 0.05);
  auto first = game->rens[0];
  send(first->sex == MiniGame4Ren::LEFT);
  ASSERT_TRUE(runUntil(*game, [&] { return first->final.has_value(); }));
  auto second = game->rens[1];
  send(second->sex != MiniGame4Ren::LEFT);
  ASSERT_TRUE(runUntil(*game, [&] { return second->final.has_value(); }));
  // Steers against the first walker after its direction is fixed. If it still obeyed, it would
  // take the wrong exit and the 10 points would be missing.
  send(first->sex != MiniGame4Ren::LEFT);
  runUntil(*game, [] { return false; });
  EXPECT_EQ(game->score, 10);
  EXPECT_NEAR(second->y, 775, 10) << "the walker at the wrong exit ends the game";
  EXPECT_EQ(game->level, 1 + int(seconds(*game) / 5));
}

// ---- rings -----------------------------------------------------------------------------------------------------

TEST_F(Arcade, RingsCatchTheGooseBelowOnTheirWayDown) {
  struct Case {
    int type;
    double aside;
    int score, throwsLeft;
  };
  for (auto one : {Case{1, 14, 1, 0}, {2, 0, 2, 0}, {3, 0, 4, 1}, {3, 15, 0, 0}}) {
    auto game = begin<MiniGame5_TaoDaE>();
    // With a single throw left, this ring decides whether the round ends. A golden goose, type 3,
    // gives the throw back.
    game->gametime = 1;
    // A touch at y 748 is too high to take a ring; one at 1000 takes it.
    game->press({320, 748});
    game->release({320, 748});
    ASSERT_TRUE(game->holes.empty());
    game->press({320, 1000});
    // Without speed, the ring drops on the counter, where no other goose comes.
    game->release({320, 1000});
    auto ring = game->holes.at(0);
    InnerLoop::EnterLoop inside(game->loop);
    auto goose = game->es.emplace_back(make<MiniGame5_Dae>(one.type, MiniGame5_TaoDaE::rec));
    runUntil(*game, [&] {
      // Moves the goose along with the ring, so that only the distance to the side decides: 14 is
      // still a catch, 15 is a miss. Points may appear only while the ring is checking.
      goose->moveTo(ring->x + one.aside, ring->y);
      EXPECT_TRUE(game->score == 0 || ring->checking());
      return game->holes.empty();
    });
    run(*game, 50);
    EXPECT_EQ(game->score, one.score);
    EXPECT_EQ(game->gametime, one.throwsLeft);
    EXPECT_EQ(game->state(), one.throwsLeft ? State::PLAYING : State::ENDING);
  }
}

TEST_F(Arcade, OneRingIsThrownAtATime) {
  auto game = begin<MiniGame5_TaoDaE>();
  game->press({300, 500});  // a touch on the meadow doesn't take a ring
  game->press({200, 1000});
  game->press({400, 1000});  // ignored while the first ring is held
  // The first release throws the ring and the second finds none in the hand. No time has passed,
  // so the ring is still at x 200, where the first touch took it.
  for (double x : {500, 600}) game->release({x, 900});
  ASSERT_EQ(game->holes.size(), 1u);
  EXPECT_EQ(game->holes[0]->x, 200);
}

TEST_F(Arcade, TenGeeseAppearStartingWithAGoldenOne) {
  auto game = begin<MiniGame5_TaoDaE>();
  run(*game, 8000);
  std::vector<int> kinds;
  for (auto& goose : game->es) kinds.push_back(goose->type);
  EXPECT_EQ(kinds, (std::vector{3, 2, 1, 2, 1, 3, 1, 2, 1, 2}));
}
