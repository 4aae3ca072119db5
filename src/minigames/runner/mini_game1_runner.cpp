/*
 * Runs the race with three timers on the clock: waves that schedule obstacles, metres that raise
 * the score, and a step per frame that looks for hits. A tap makes the hen of that lane jump. An
 * obstacle moves by its own tween and disposes of itself beyond the left edge, after which step
 * drops it from blocks. The run ends through finish, either at GOAL or in crash, which first
 * freezes hens, obstacles and scenery.
 */
#include "minigames/runner/mini_game1_runner.h"

#include "framework/display/stage_locator.h"
#include "framework/effects/tween_effects.h"
#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/ff.h"
#include "framework/maths/random.h"
#include "game/centers/adventure/mini_game_center.h"
#include "game/model/game_sound.h"
#include "runtime/core/random_source.h"
#include "runtime/display/clip.h"
#include "runtime/text/text_field.h"
#include "runtime/time/tween.h"
#include "ui/controls/ui_component.h"
#include "ui/popups/alert.h"

namespace {
constexpr int METRE_MS = 150, WAVE_MS = 1500, WAVES = 37;
// Obstacles in the same lane are therefore at least 1500 - 700 = 800 ms apart, which is the length
// of a jump.
constexpr int LATEST_MS = 700;       // an obstacle appears at most this long after the beginning of its wave
constexpr double BLOCK_SPEED = 210;  // px per second
constexpr double LANE_REACH = 85;    // a tap up to this many px above or below a lane counts for the lane
constexpr int CRASH_MS = 1500, GOAL_MS = 1000;

struct Stretch {
  int firstWave;
  double chance;  // probability of an obstacle in each lane
  int mostLanes;
};
// Ordered from late to early, because sendWave takes the first match: wave 25 gets the row that
// begins at 20. The row for wave 1 has to stay, or the early waves would find none.
constexpr Stretch STRETCHES[] = {{30, 0.85, 3}, {20, 0.6, 3}, {10, 0.5, 3}, {1, 0.4, 2}};

const bool runnerKnown = Makers<BaseMiniGame, int>::add<MiniGame1_Runner>(MiniGameType::GAME_RUNNER);
}  // namespace

struct MiniGame1ScoreUI : UIComponent {
  Ref<TextField> text_score;
  FIELDS(UIComponent, text_score)
};

struct MiniGame1GroundUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<Clip> mc_back, mc_front, mc_dcr1, mc_dcr2;
  Ref<MiniGame1ScoreUI> ui_score;
  FIELDS(UIComponent, mc_back, mc_front, mc_dcr1, mc_dcr2, ui_score)

  Ref<Clip> ofLane(const std::string& child, int lane) const {
    return std::dynamic_pointer_cast<Clip>(childOfSkin(child + std::to_string(lane + 1)));
  }

  void onSkinComplete() override {
    mc_front->y += StageLocator::stageBottom() - StageLocator::buildHeight;
    ui_score->y += StageLocator::stageTop() + 5;
    mc_dcr2->gotoAndPlay(10);
  }

  void stopScenery() {
    for (auto& scenery : {mc_back, mc_front, mc_dcr1, mc_dcr2}) scenery->stop();
  }
};

// ---- an obstacle -----------------------------------------------------------------------------------------------

void MiniGame1Block::start() {
  addChild(mc_ = FF::getBMC("mov.Game1Block" + std::to_string(level_)));
  size_ = bounds(this);
  double left = StageLocator::stageLeft(), right = StageLocator::stageRight();
  x = right + size_.width;
  // The time is that for the screen's width, but the path is two obstacle widths longer. A screen
  // of 630 px gives 3 s, in which an obstacle 60 px wide covers 750 px, so it moves at 250 px per
  // second.
  tween(refTo(this), (right - left) / BLOCK_SPEED, {To::x(left - size_.width)},
        {.ease = Ease::linear, .onComplete = on<&VuSprite::dispose>(this)});
}

void MiniGame1Block::stop() {
  killTweensOf(this);
  mc_->stop();
}

// Converted to the coordinates of the rail's parent, for comparison with the hens' areas. A
// disposed obstacle has no parent and gets an empty area, which hits nobody.
Rect MiniGame1Block::area() const { return parent() ? parent()->matrix() * matrix() * size_ : Rect{}; }

// ---- the run ---------------------------------------------------------------------------------------------------

MiniGame1_Runner::MiniGame1_Runner()
    : ArcadeGame({.type = MiniGameType::GAME_RUNNER, .music = GameSound::bgm_funny, .countsDown = true}) {}

void MiniGame1_Runner::created() {
  ArcadeGame::created();
  addChild(ui_ = make<MiniGame1GroundUI>("ui.MiniGame1UI"));
  // The order matters: step uses an obstacle's lane as its index in men.
  for (int lane = 0; lane < LANES; ++lane)
    men.push_back(make<MiniGame1JumpMan>(ui_->ofLane("mc_chara", lane), ui_->ofLane("mc_shadow", lane)));
}

void MiniGame1_Runner::realStart() {
  clock->every(WAVE_MS, on<&MiniGame1_Runner::sendWave>(this), WAVES);
  clock->every(METRE_MS, on<&MiniGame1_Runner::addMetre>(this));
  clock->eachFrame(on<&MiniGame1_Runner::step>(this));
}

void MiniGame1_Runner::touchDown(Point at) {
  // Measured from the shadow, whose y stays the same while the hen jumps.
  for (auto& man : men)
    if (std::abs(at.y - man->mc_shadow->y) < LANE_REACH) return man->jump();
}

void MiniGame1_Runner::sendWave() {
  ++waves_;
  auto& stretch = *std::ranges::find_if(STRETCHES, [&](auto& one) { return waves_ >= one.firstWave; });
  // `left` shrinks only when a lane draws an obstacle. With mostLanes 2, a third draw is dropped,
  // and as the lanes are tried in order, it is the later lane that stays free.
  for (int lane = 0, left = stretch.mostLanes; lane < LANES; ++lane)
    if (uniform() < stretch.chance && left-- > 0)
      clock->after(int(uniform() * LATEST_MS), on<&MiniGame1_Runner::addBlock>(this, lane));
}

void MiniGame1_Runner::addBlock(int lane) {
  auto block = blocks.emplace_back(make<MiniGame1Block>(lane, Random::integer(1, 3)));
  ui_->ofLane("mc_rail", lane)->addChild(block);
  block->start();
}

void MiniGame1_Runner::addMetre() {
  ui_->ui_score->text_score->text(std::to_string(++score) + "m");
  // The score grows by one at a time, so it can't skip GOAL.
  if (score == GOAL) finish(GOAL_MS);
}

void MiniGame1_Runner::step() {
  std::erase_if(blocks, [](auto& block) { return !block->parent(); });
  for (auto& block : blocks)
    if (auto& man = *men[size_t(block->team)]; !man.area().cut(block->area()).empty()) return crash(man);
}

void MiniGame1_Runner::crash(MiniGame1JumpMan& hitman) {
  sound(GameSound::effect_damutong1);
  for (auto& man : men) man->stop();
  for (auto& block : blocks) block->stop();
  ui_->stopScenery();
  addChild(Alert::showOnceBMC("ui.StarShow", hitman.area().x, hitman.area().bottom(), 30));
  make<FlashEffect>(CRASH_MS, 0xff0000, 0.8)->startEffect(hitman.mc_man);
  // The delay is as long as the flash on the hen.
  finish(CRASH_MS);
}
