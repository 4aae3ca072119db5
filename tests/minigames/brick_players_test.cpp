// Simulated players play complete matches, to check that the stages can be won.
#include "brick_fixture.h"
#include "gallery/brick_player.h"

namespace {
constexpr int STAGES = 72, MINUTE = 60 * Loop::FRAME_RATE;

using Aptitude = BrickPlayer::Skill;

struct BrickPlayers : BrickFixture {
  BrickResult play(int stage, int hero, Aptitude skill, unsigned seed) {
    begin(stage, hero, seed);
    BrickPlayer::takeOver(*ground, skill, seed);
    while (!ground->gameOver && ground->loop->frame() < 10 * MINUTE) step();
    EXPECT_TRUE(ground->gameOver) << "stage " << stage << " doesn't end, with the seed " << seed;
    auto result = ground->result();
    result.seconds = ground->loop->frame() / Loop::FRAME_RATE;
    return result;
  }

  // Plays from a new save, always at the next stage, and spends all coins on the hero's cheapest upgrade. Returns the
  // number of stages won.
  int career(Aptitude skill, int matches) {
    BrickHeroVo hero(1);
    int stage = 1, played = 0, seconds = 0;
    for (; played < matches && stage <= STAGES; ++played) {
      while (hero.raise(std::ranges::min(BRICK_STATS, {}, [&](auto stat) { return hero.level(stat); }))) continue;
      auto result = play(stage, hero.type, skill, unsigned(played));
      result.book(BrickStage(stage));
      seconds += result.seconds;
      stage += result.win;
    }
    printf("%d stages in %d matches and %d minutes\n", stage - 1, played, seconds / 60);
    return stage - 1;
  }
};
}  // namespace

TEST_F(BrickPlayers, AChildWinsTwoThirdsOfTheStages) { EXPECT_GE(career(BrickPlayer::CHILD, 100), 48); }

TEST_F(BrickPlayers, AnExpertClearsEveryStage) { EXPECT_EQ(career(BrickPlayer::EXPERT, 100), STAGES); }

TEST_F(BrickPlayers, EveryHeroBeatsTheFirstBossInReproducibleMatches) {
  for (int hero = 1; hero <= 4; ++hero) {
    save().heroData[hero].levels.fill(3);
    auto first = play(12, hero, BrickPlayer::EXPERT, 7);
    int frames = ground->loop->frame();
    Tour::wait(100);
    EXPECT_TRUE(first.win) << hero;
    EXPECT_EQ(play(12, hero, BrickPlayer::EXPERT, 7).hp, first.hp);
    EXPECT_EQ(ground->loop->frame(), frames);
  }
}
