/*
 * Runs the walkers game on one clock: one timer adds walkers, one raises the level, and a frame
 * handler moves the walkers. A tap only sets side, which step passes to each walker and which
 * counts at the moment the walker reaches the junction. A walker that arrives is either scored and
 * removed, or it ends the game.
 */
#include "minigames/walkers/mini_game4_wc_commander.h"

#include "framework/display/sorter.h"
#include "framework/display/stage_driver.h"
#include "framework/maths/random.h"
#include "game/centers/adventure/mini_game_center.h"
#include "game/model/game_sound.h"
#include "runtime/display/clip.h"
#include "runtime/time/tween.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_light_button.h"

namespace {
constexpr int LEVEL_MS = 5000, WALKERS_REST_MS = 1000;
constexpr int SLOWEST_MS = 1400, FASTEST_MS = 400;  // time between two walkers, at the lowest and at the highest speed
constexpr int CALM_MS = 400;                        // no new walker for this long after an increase in speed

const bool wcCommanderKnown = Makers<BaseMiniGame, int>::add<MiniGame4_WCCommander>(MiniGameType::GAME_BANYUN);
}  // namespace

struct MiniGame4GroundUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuBitTextField> text_point, text_stage;
  Ref<Clip> mc_hero, mc_lmv, mc_rmv, mc_roleContainer;
  Ref<VuLightButton> btn_close;
  FIELDS(UIComponent, text_point, text_stage, mc_hero, mc_lmv, mc_rmv, mc_roleContainer, btn_close)

  void onSkinComplete() override {
    // The arrows rest on their last frame until touchDown replays one of them from frame 1.
    for (auto& arrows : {mc_lmv, mc_rmv}) arrows->gotoAndStop(arrows->totalFrames());
  }
};

MiniGame4_WCCommander::MiniGame4_WCCommander()
    : ArcadeGame({.type = MiniGameType::GAME_BANYUN, .music = GameSound::bgm_funny, .countsDown = false}) {}

void MiniGame4_WCCommander::created() {
  ArcadeGame::created();
  addChild(ui_ = make<MiniGame4GroundUI>("ui.MiniGame4UI"));
  ui_->btn_close->onClick(on<&MiniGame4_WCCommander::askToQuit>(this, WALKERS_REST_MS));
}

void MiniGame4_WCCommander::realStart() {
  clock->every(SLOWEST_MS, on<&MiniGame4_WCCommander::addOneTimerHandler>(this));
  clock->every(LEVEL_MS, on<&MiniGame4_WCCommander::levelUp>(this));
  clock->eachFrame(on<&MiniGame4_WCCommander::step>(this));
}

void MiniGame4_WCCommander::touchDown(Point at) {
  sound(GameSound::soundName("hit_start1"));
  bool left = at.x < StageDriver::stageWidth() / 2.0;
  side = left ? MiniGame4Ren::LEFT : MiniGame4Ren::RIGHT;
  (left ? ui_->mc_lmv : ui_->mc_rmv)->gotoAndPlay(1);
  ui_->mc_hero->gotoAndStop(left ? 1 : 2);
}

void MiniGame4_WCCommander::addOneTimerHandler() {
  // A tick exactly 400 ms after an increase is still dropped. leveledAt_ starts far in the past,
  // so the first walkers aren't held back.
  if (clock->now() - leveledAt_ <= CALM_MS) return;
  auto sex = Random::direction() > 0 ? MiniGame4Ren::LEFT : MiniGame4Ren::RIGHT;
  ui_->mc_roleContainer->addChild(rens.emplace_back(make<MiniGame4Ren>(sex, 2 + level / 10.0)));
  sound(GameSound::effect_maochulai);
}

void MiniGame4_WCCommander::levelUp() {
  // The first call already makes the level 2, so the interval drops from 1400 to 1200 ms, then by
  // 100 ms per level until it stays at 400 from level 10.
  ui_->text_stage->text(std::to_string(++level));
  leveledAt_ = clock->now();
  auto addOne = on<&MiniGame4_WCCommander::addOneTimerHandler>(this);
  // Without this the old timer would go on adding walkers beside the new one.
  clock->stop(addOne);
  clock->every(std::max(SLOWEST_MS - 100 * level, FASTEST_MS), addOne);
}

void MiniGame4_WCCommander::step() {
  if (jummper_.jump()) Sorter::sortContainerByY(*ui_->mc_roleContainer);
  // Loops over a copy, because manInAtHome erases from rens during the loop.
  for (auto& ren : std::vector(rens)) {
    if (!ren->step(side)) continue;
    // Leaves at the first wrong arrival, so two of them in one frame can't end the game twice.
    if (ren->final != ren->sex) return endgame(ren);
    manInAtHome(ren);
  }
}

void MiniGame4_WCCommander::manInAtHome(const Ref<MiniGame4Ren>& ren) {
  sound(GameSound::effect_click_mon);
  // The points are cut to a whole number: a walker from level 1 has speed 2.1 and gives 10, not
  // 10.5.
  ui_->text_point->text(std::to_string(score += int(5 * ren->speed)));
  std::erase(rens, ren);
  ren->showOut();
}

void MiniGame4_WCCommander::endgame(const Ref<MiniGame4Ren>& ren) {
  sound(GameSound::effect_damutong1);
  sound(GameSound::soundName("juuuu"));
  tween(ren, 1, {To::scaleX(1.3), To::scaleY(1.3)}, {.ease = Ease::elasticOut});
  finish(WALKERS_REST_MS);
}

void MiniGame4_WCCommander::playEnded() {
  for (auto& ren : rens) ren->gameover();
}
