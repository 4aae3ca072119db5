// Simulates a child and an expert who each play a hundred complete rounds of each mini-game. The child must usually
// score, because the first record earns the best reward. The expert must do far better, and must either reach the goal
// or have a record left to beat.
#include <iostream>

#include "arcade.h"
#include "minigames/merge/mini_game3_slim_combiner.h"
#include "minigames/moles/mini_game2_mole_hitter.h"
#include "minigames/rings/mini_game5_tao_da_e.h"
#include "minigames/runner/mini_game1_runner.h"
#include "minigames/walkers/mini_game4_wc_commander.h"
#include "runtime/core/random_source.h"
#include "runtime/display/clip.h"

namespace {
struct Player {
  const char* name;
  int pace;            // frames between two touches
  double timingError;  // typical error of a timed touch, in frames
  double mistakes;     // share of wrong choices
  double aim;          // typical error of a swipe's speed, as a share
  bool plans;
};
constexpr Player CHILD{"child", 30, 7, 0.15, 0.3, false}, EXPERT{"expert", 9, 2.5, 0.01, 0.05, true};

double bell() { return (uniform() + uniform() + uniform() - 1.5) * 2; }  // mean 0, standard deviation 1

// Each playerOf() returns a function that is called every frame. It returns true if the player has touched the screen
// and needs a pause now.
auto playerOf(MiniGame1_Runner& game, Player player) {
  // SPEED is in px a frame. A jump is safest LEAD frames before the collision.
  constexpr double SPEED = 4.2, LEAD = 13;
  return [&game, player, off = std::map<Ref<MiniGame1Block>, double>()]() mutable {
    for (auto& block : game.blocks) {
      auto& hen = *game.men[size_t(block->team)];
      double frames = (block->area().x - hen.area().right()) / SPEED;
      if (hen.jumping() || frames < 0 ||
          frames > LEAD + off.try_emplace(block, bell() * player.timingError).first->second)
        continue;
      game.press({320, hen.mc_shadow->y});
      return !player.plans;  // the expert has a finger for each lane, and needs no pause
    }
    return false;
  };
}

auto playerOf(MiniGame2_MoleHitter& game, Player player) {
  return [&game, player, seen = std::array<int, 9>()]() mutable {
    MiniGame2Hole* best = nullptr;
    for (size_t i = 0; i < seen.size(); ++i) {
      auto& hole = *game.holes[i];
      bool up = hole.curType != MiniGame2Hole::NOBODY && hole.hitnum > 0;
      if (!up) seen[i] = game.loop->frame();
      if (game.loop->frame() - seen[i] < 2 * player.pace) continue;
      if (hole.curType == MiniGame2Hole::STICKY && uniform() > player.mistakes / player.pace) continue;
      if (!best || (player.plans && hole.curType > best->curType)) best = &hole;
    }
    if (best || game.nian()) game.press(best ? Point{best->x, best->y - 60} : Point{});
    return best || game.nian();
  };
}

auto playerOf(MiniGame3_SlimCombiner& game, Player player) {
  using Game = MiniGame3_SlimCombiner;
  game.joinBlock(2, 2, 2);  // adds the first sweet, because the board is empty in tests
  return [&game, player] {
    if (game.showing()) return false;
    if (!player.plans) game.moveAll(Game::Direction(1 + int(uniform() * 4)));
    // Collects the highest sweets in one corner.
    for (auto way : {Game::DOWN, Game::LEFT, Game::RIGHT, Game::UP}) game.moveAll(way);
    return true;
  };
}

auto playerOf(MiniGame4_WCCommander& game, Player player) {
  return [&game, player, served = Ref<MiniGame4Ren>(), due = 0.0]() mutable {
    Ref<MiniGame4Ren> next;
    for (auto& ren : game.rens)
      if (!ren->final && (!next || ren->y > next->y)) next = ren;
    if (!next || next == served) return false;
    if (due == 0) due = game.loop->frame() + player.pace + bell() * player.timingError;
    if (game.loop->frame() < due) return false;
    game.press({(next->sex == MiniGame4Ren::LEFT) != (uniform() < player.mistakes) ? 100.0 : 540.0, 900});
    served = next;
    due = 0;
    return false;
  };
}

auto playerOf(MiniGame5_TaoDaE& game, Player player) {
  constexpr double FLIGHT = 57, FROM_Y = 1000;  // FLIGHT: frames until a ring reaches the geese's necks
  return [&game, player, before = std::map<Ref<MiniGame5_Dae>, Point>()]() mutable {
    auto was = std::exchange(before, {});
    for (auto& goose : game.es) before[goose] = {goose->x, goose->y};
    if (game.gametime == 0 || !game.holes.empty() || was.size() < 5) return false;
    auto goose = game.es[size_t(uniform() * double(game.es.size()))];
    if (!was.contains(goose)) return false;
    Point step{goose->x - was[goose].x, goose->y - was[goose].y};
    // The expert waits for a goose that walks slowly.
    if (player.plans && std::hypot(step.x, step.y) > 1.3) return false;
    double lead = player.plans ? FLIGHT + 4 : 0;
    Point at{goose->x + step.x * lead, goose->y + step.y * lead};
    game.throwRing({at.x + bell() * player.aim * 150, FROM_Y},
                   {0, (at.y - FROM_Y) / 0.12 / FLIGHT * (1 + bell() * player.aim)});
    return false;
  };
}
}  // namespace

struct Players : Arcade {
  static constexpr size_t ROUNDS = 100;

  template <class Game>
  std::vector<int> scoresOf(Player player) {  // in ascending order
    std::vector<int> scores;
    double played = 0;
    for (size_t i = 0; i < ROUNDS; ++i) {
      auto game = begin<Game>();
      auto hand = playerOf(*game, player);
      int busy = 0;
      runUntil(*game, [&] {
        if (--busy <= 0 && hand()) busy = player.pace;
        return false;
      });
      scores.push_back(game->score);
      played += seconds(*game);
      game->dispose();
    }
    std::ranges::sort(scores);
    std::cout << player.name << ": " << scores.front() << " to " << scores.back() << ", median " << scores[ROUNDS / 2]
              << ", " << std::ranges::count(scores, 0) << " without a point, "
              << std::ranges::count(scores, scores.back()) << " at the top, " << int(played / double(ROUNDS))
              << " s a round\n";
    return scores;
  }

  template <class Game>
  void measure(int goal = 0) {
    auto child = scoresOf<Game>(CHILD), expert = scoresOf<Game>(EXPERT);
    EXPECT_GT(child[ROUNDS / 4], 0);
    EXPECT_GT(expert[ROUNDS / 2], child[ROUNDS / 2] * 1.3);
    if (goal)
      EXPECT_EQ(expert.back(), goal);
    else
      EXPECT_LT(expert[ROUNDS / 2], expert.back());
  }
};

TEST_F(Players, HensSuitChildrenAndExperts) { measure<MiniGame1_Runner>(MiniGame1_Runner::GOAL); }
TEST_F(Players, MolesSuitChildrenAndExperts) { measure<MiniGame2_MoleHitter>(); }
TEST_F(Players, SweetsSuitChildrenAndExperts) { measure<MiniGame3_SlimCombiner>(); }
TEST_F(Players, WalkersSuitChildrenAndExperts) { measure<MiniGame4_WCCommander>(); }
TEST_F(Players, RingsSuitChildrenAndExperts) { measure<MiniGame5_TaoDaE>(); }
