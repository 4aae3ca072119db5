/*
 * Runs a sliding merge puzzle on a grid of sweets. Keys and swipes both end in moveAll(), which
 * changes the grid at once: it slides and merges the sweets and adds a new one. Only then does
 * startMove() animate them to their new cells, and startShow() plays the merges, adds the points
 * and allows the next move. Sweets that were merged away have left the grid, so eatBlock_ keeps
 * them for these animations. A move that changes nothing leads to the check for the end of the
 * game.
 */
#include "minigames/merge/mini_game3_slim_combiner.h"

#include "framework/data/array_2d.h"
#include "framework/display/stage_locator.h"
#include "framework/effects/shake_effect.h"
#include "framework/frames/ff.h"
#include "game/centers/adventure/mini_game_center.h"
#include "game/model/game_sound.h"
#include "runtime/display/bitmap_view.h"
#include "runtime/display/input.h"
#include "runtime/display/stage.h"
#include "runtime/text/text_field.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"

namespace {
constexpr double SWIPE = 60;  // px
constexpr int MERGE_REST_MS = 2200;

const bool slimCombinerKnown = Makers<BaseMiniGame, int>::add<MiniGame3_SlimCombiner>(MiniGameType::GAME_MERGE);
}  // namespace

struct MiniGame3GroundUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<TextField> text_point, text_maxlevel;
  Ref<VuImgContainer> container_img;
  Ref<VuLightButton> btn_close;
  FIELDS(UIComponent, text_point, text_maxlevel, container_img, btn_close)

  const Node& markerOf(const MergeBlock& block) const {
    // The markers are named by column and then row, so column 3, row 2 is block_32.
    return *childOfSkin("block_" + std::to_string(block.column) + std::to_string(block.row));
  }

  void onSkinComplete() override {
    container_img->setSize(101, 101);
    btn_close->x += StageLocator::stageLeft();
  }
};

MiniGame3_SlimCombiner::MiniGame3_SlimCombiner()
    : ArcadeGame({.type = MiniGameType::GAME_MERGE, .music = GameSound::bgm_funny, .countsDown = false}),
      arr2d_(make<Array2D>(SIZE, SIZE)) {}

void MiniGame3_SlimCombiner::created() {
  ArcadeGame::created();
  addChild(ui_ = make<MiniGame3GroundUI>("ui.MiniGame3UI"));
  ui_->btn_close->onClick(on<&MiniGame3_SlimCombiner::askToQuit>(this, MERGE_REST_MS));
}

void MiniGame3_SlimCombiner::prepare() {
  joinBlock(2, 2, 2);
  joinBlock(3, 2, 1);
  joinBlock(3, 3, 1);
  fillMaxStone();
  // The sweets get their pictures only in show(), so the first board must be shown here. No sweet
  // has n_up yet, so the score stays 0.
  startShow();
}

// ---- the board -------------------------------------------------------------------------------------------------

namespace {
bool onBoard(int x, int y) { return std::min(x, y) >= 1 && std::max(x, y) <= MiniGame3_SlimCombiner::SIZE; }
}  // namespace

Ref<MergeBlock> MiniGame3_SlimCombiner::at(int x, int y) const {
  // The check lets callers ask for neighbours beyond the edge; they get null.
  return onBoard(x, y) ? arr2d_->get(x, y).as<MergeBlock>() : nullptr;
}

std::vector<Ref<MergeBlock>> MiniGame3_SlimCombiner::blocks() const {
  std::vector<Ref<MergeBlock>> all;
  for (auto& cell : arr2d_->arr)
    if (!cell.none()) all.push_back(cell.as<MergeBlock>());
  return all;
}

void MiniGame3_SlimCombiner::joinBlock(int x, int y, int level) {
  auto block = make<MergeBlock>(x, y, level);
  arr2d_->set(x, y, block);
  auto& marker = ui_->markerOf(*block);
  block->moveTo(marker.x, marker.y);
  addChild(block);
}

void MiniGame3_SlimCombiner::joinRandomBlock() {
  // The first, fifth and ninth sweets added, and so on, have level 2, the others level 1. On a
  // full board nothing is added.
  if (auto cell = arr2d_->getRandomVoid()) joinBlock(int(cell->x), int(cell->y), dropped_++ % 4 == 0 ? 2 : 1);
}

bool MiniGame3_SlimCombiner::checkGameOver() const {
  auto all = blocks();
  // Looking right and down is enough, because each pair of neighbours is seen from its left or
  // upper sweet. One free cell already means that a move is possible.
  return all.size() == SIZE * SIZE && std::ranges::none_of(all, [&](auto& block) {
           auto right = at(block->column + 1, block->row), below = at(block->column, block->row + 1);
           return (right && right->level == block->level) || (below && below->level == block->level);
         });
}

// ---- a move ----------------------------------------------------------------------------------------------------

void MiniGame3_SlimCombiner::realStart() {
  Stage::getIns()->addEventListener(KeyEvent::KEY_DOWN, on<&MiniGame3_SlimCombiner::keyHandler>(this));
}

void MiniGame3_SlimCombiner::keyHandler(KeyEvent& event) {
  int key = event.keyCode;
  if (key == 'W' || key == Keys::UP) moveAll(UP);
  if (key == 'D' || key == Keys::RIGHT) moveAll(RIGHT);
  if (key == 'S' || key == Keys::DOWN) moveAll(DOWN);
  if (key == 'A' || key == Keys::LEFT) moveAll(LEFT);
}

void MiniGame3_SlimCombiner::touchUp(const Swipe& swipe) {
  double dx = swipe.to.x - swipe.from.x, dy = swipe.to.y - swipe.from.y;
  // Movements shorter than 60 px on both axes count as taps. Otherwise the longer axis decides: 70
  // px right and 65 px up is a move to the right.
  if (std::abs(dx) < SWIPE && std::abs(dy) < SWIPE) return;
  if (std::abs(dx) > std::abs(dy))
    moveAll(dx > 0 ? RIGHT : LEFT);
  else
    moveAll(dy > 0 ? DOWN : UP);
}

void MiniGame3_SlimCombiner::moveAll(Direction direct) {
  // Keys don't pass through takesTouches(), so the state has to be checked here too.
  if (showing_ || state() != State::PLAYING) return;
  // Key events come straight from the stage, so the loop of the round is entered here for the
  // tweens that the move starts.
  InnerLoop::EnterLoop inside(loop);
  // One step in the direction of the move: LEFT gives -1, 0 and DOWN gives 0, 1.
  int dx = (direct == RIGHT) - (direct == LEFT), dy = (direct == DOWN) - (direct == UP);
  auto all = blocks();
  // Flags from the previous move would block merges in slide() and score again in startShow().
  for (auto& block : all) block->n_up = false;
  eatBlock_.clear();
  // Starts with the sweets closest to the edge toward which they slide, so that each sweet merges at most once.
  std::ranges::stable_sort(all, std::greater(), [&](auto& block) { return block->column * dx + block->row * dy; });
  bool changed = false;
  // The operator |= calls slide() for every sweet; a short-circuiting || would stop at the first
  // one that moved.
  for (auto& block : all) changed |= slide(block, dx, dy);
  if (changed) {
    joinRandomBlock();
    startMove();
  } else if (checkGameOver()) {
    finish(MERGE_REST_MS);
  }
}

// Moves one sweet cell by cell until the edge, a different level or a sweet merged in this move
// stops it. A row of 2, 1, 1 and an empty cell, moved right, ends as two empty cells, 2, 2: the
// new 2 has n_up, so the old 2 stops beside it.
bool MiniGame3_SlimCombiner::slide(const Ref<MergeBlock>& block, int dx, int dy) {
  bool moved = false;
  arr2d_->set(block->column, block->row, {});
  while (!block->n_hide && onBoard(block->column + dx, block->row + dy)) {
    auto next = at(block->column + dx, block->row + dy);
    if (next && (next->level != block->level || next->n_up)) break;
    // The merged sweet still takes the step below, so that it is animated into the cell of the
    // other one. Its n_hide then ends the loop and keeps it out of the grid.
    if (next) merge(block, *next);
    block->column += dx;
    block->row += dy;
    moved = true;
  }
  if (!block->n_hide) arr2d_->set(block->column, block->row, block);
  return moved;
}

void MiniGame3_SlimCombiner::merge(const Ref<MergeBlock>& block, MergeBlock& into) {
  // Two sweets of the top level still merge, but the result stays at level 15.
  into.level = std::min(into.level + 1, MergeBlock::TOP_LEVEL);
  into.n_up = block->n_hide = true;
  eatBlock_.push_back(block);
  addChild(block);  // draws the moving sweet over the other one
  if (into.level <= maxLevel_) return;
  maxLevel_ = into.level;
  fillMaxStone();
}

// ---- animations ------------------------------------------------------------------------------------------------

void MiniGame3_SlimCombiner::startMove() {
  showing_ = true;
  Callback<> arrived = on<&MiniGame3_SlimCombiner::startShow>(this);
  // Only the first sweet gets the callback, since exchange leaves an empty one for the rest. All
  // these tweens last equally long, so startShow() runs once, when the sweets arrive.
  for (auto& block : blocks()) block->moveTarget(ui_->markerOf(*block), std::exchange(arrived, {}));
  for (auto& block : eatBlock_) block->moveTarget(ui_->markerOf(*block));
}

void MiniGame3_SlimCombiner::startShow() {
  for (auto& block : blocks()) {
    if (block->n_up) {
      auto points = make<MergeBlockPointShow>();
      addChild(points);
      points->start(block->points(), ui_->markerOf(*block));
      // Points are added when the merge is shown, by the level reached: two sweets of level 2 make
      // one of level 3, worth 4.
      score += block->points();
    }
    block->show();
  }
  for (auto& block : eatBlock_) block->show();
  ui_->text_point->text(std::to_string(score));
  showing_ = false;
}

void MiniGame3_SlimCombiner::fillMaxStone() {
  // The goal is one level above the best so far, up to the top level. It starts at LV:3, because
  // maxLevel_ starts at 2.
  int goal = std::min(maxLevel_ + 1, MergeBlock::TOP_LEVEL);
  ui_->container_img->loadImg(FF::getBM(MergeBlock::picture(goal), "auto", true));
  ui_->text_maxlevel->text("LV:" + std::to_string(goal));
}

void MiniGame3_SlimCombiner::playEnded() {
  make<ShakeEffect>(10, 0, 0.9)->startEffect(refTo(this));
  sound(GameSound::effect_damutong2);
}
